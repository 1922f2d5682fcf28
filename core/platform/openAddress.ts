import { Linking } from 'react-native';

/** A page of the web, as opposed to an address that starts an app or reads a file. */
export const isWebAddress = (address: string): boolean => /^https?:\/\//i.test(address);

const handedOver = /^(https?:\/\/|mailto:|tel:|sms:)/i;

/**
 * Hands an address to the browser or the app that deals with it, and tells whether one took it. Addresses come from
 * data: other kinds than pages, mail, calls and messages could run a script or start any app, and are refused.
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
export const openTypedAddress = (text: string): Promise<boolean> =>
  openAddress(text.startsWith('http') ? text : `https://${text}`);
