import Constants from 'expo-constants';
import { openKeyValueStore } from './keyValueStore';
import { randomBytes } from './randomBytes';
import type { DeviceFacts } from './deviceFacts';

const storage = openKeyValueStore('pelora-device');

/** A browser has no id of its own: one is made at first use and kept. */
export async function getUniqueDeviceId(): Promise<string> {
  const kept = storage.get('id');
  if (kept) return kept;
  // Not randomUUID: it is missing on pages served without https.
  const id = Array.from(randomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
  try {
    storage.set('id', id);
  } catch {
    // A full storage must not keep anybody from signing in: the id then lasts as long as the page.
  }
  return id;
}

export function getAppVersion(): string {
  return Constants.expoConfig?.version ?? '';
}

export async function readDeviceFacts(): Promise<DeviceFacts> {
  const browser = /(Firefox|Edg|Chrome|Safari)\/([\d.]+)/.exec(navigator.userAgent);
  const name = browser?.[1] ?? '';
  // Two browsers of one user are told apart by the system that they run on. Android's also names Linux.
  const systems = ['Android', 'iPhone', 'iPad', 'Windows', 'Mac', 'Linux'];
  const system = systems.find((one) => navigator.userAgent.includes(one)) ?? '';
  return {
    deviceBrand: name,
    deviceYearClass: '',
    isDevice: true,
    isRooted: false,
    deviceManufacturer: '',
    deviceType: 'DESKTOP',
    deviceModel: system,
    operatingSystemVersion: browser?.[2] ?? '',
    appVersion: getAppVersion(),
    deviceName: name,
    osName: 'web',
    deviceLocale: navigator.language,
    deviceTimezone: Intl.DateTimeFormat().resolvedOptions().timeZone,
  };
}
