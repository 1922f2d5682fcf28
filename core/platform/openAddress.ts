import { Linking } from 'react-native';
import { withScheme } from '@/core/webAddress';

/** A page of the web, as opposed to an address that starts an app or reads a file. */
export const isWebAddress = (address: string): boolean => /^https?:\/\//i.test(address);

const handedOver = /^(https?:\/\/|mailto:|tel:|sms:)/i;

/**
 * Opens an address in the browser or the app for it, and tells whether that worked. Addresses come from data, so only
 * pages, mail, calls and messages are opened: other kinds could run a script or start any app.
 */
export async function openAddress(address: string): Promise<boolean> {
  if (!handedOver.test(address)) return false;
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}

/** The same for an address as people type it, which may lack the scheme. */
export const openTypedAddress = (text: string): Promise<boolean> => openAddress(withScheme(text));
