import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { getCalendars, getLocales } from 'expo-localization';

export async function getUniqueDeviceId(): Promise<string> {
  return Application.getAndroidId();
}

export function getAppVersion(): string {
  return Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '';
}

export interface DeviceFacts {
  deviceBrand: string;
  deviceYearClass: string;
  isDevice: boolean;
  isRooted: boolean;
  deviceManufacturer: string;
  deviceType: string;
  deviceModel: string;
  operatingSystemVersion: string;
  appVersion: string;
  deviceName: string;
  osName: string;
  deviceLocale: string;
  deviceTimezone: string;
}

export async function readDeviceFacts(): Promise<DeviceFacts> {
  const [type, isRooted] = await Promise.all([
    Device.getDeviceTypeAsync(),
    Device.isRootedExperimentalAsync().catch(() => false),
  ]);
  return {
    deviceBrand: Device.brand ?? '',
    deviceYearClass: Device.deviceYearClass?.toString() ?? '',
    isDevice: Device.isDevice,
    isRooted,
    deviceManufacturer: Device.manufacturer ?? '',
    deviceType: Device.DeviceType[type] ?? '',
    deviceModel: Device.modelName ?? '',
    operatingSystemVersion: Device.osVersion ?? '',
    appVersion: getAppVersion(),
    deviceName: Device.modelName ?? '',
    osName: Device.osName ?? '',
    deviceLocale: getLocales()[0]?.languageTag ?? '',
    deviceTimezone: getCalendars()[0]?.timeZone ?? '',
  };
}
