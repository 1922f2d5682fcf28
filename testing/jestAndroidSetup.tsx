import { NativeModules } from 'react-native';
import type { MMKV } from 'react-native-mmkv';

/** The phone under the tests of the Android app: what only a device can do, as thin as it can be. */
const phone = globalThis as unknown as {
  nodeFetch: typeof fetch;
  expo: { SharedObject: new () => object; modules: Record<string, object> };
};
// Expo's own `fetch` needs the phone's network code, so Node's takes its place.
jest.mock('expo/src/winter/fetch', () => ({ fetch: (globalThis as unknown as typeof phone).nodeFetch }));

// The native halves of packages, as the packages themselves stand in for them.
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/lib/module/mock'));
jest.mock('react-native-reanimated', () => jest.requireActual('react-native-reanimated/mock'));
jest.mock('react-native-keyboard-controller', () => jest.requireActual('react-native-keyboard-controller/jest'));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
require('react-native-gesture-handler/jestSetup');
require('../node_modules/@react-native-google-signin/google-signin/jest/build/jest/setup');
// Native animations ask for a view's number, which the tests' renderer doesn't have.
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual<object>('react-native/Libraries/ReactNative/RendererImplementation'),
  findNodeHandle: () => 1,
}));
// Only the key-value store uses this package, and it has a stand-in of its own.
jest.mock('react-native-nitro-modules', () => ({}));
// Expo's preset says that the app runs in Expo Go, where push doesn't work.
jest.mock('expo/src/environment/ExpoGo', () => ({ isRunningInExpoGo: () => false }));
// The viewer is the device's own. It says which file it got.
jest.mock('react-native-pdf-renderer', () => ({
  __esModule: true,
  default: ({ source }: { source: string }) => {
    const { Text } = jest.requireActual<typeof import('react-native')>('react-native');
    return <Text>{source}</Text>;
  },
}));

// A phone that lays out from right to left, as the Persian build does from its first start.
NativeModules.I18nManager = { getConstants: () => ({ isRTL: true, doLeftAndRightSwapInRTL: true }) };
NativeModules.RNCWebViewModule = {};
const entries = new Map<string, object>();
NativeModules.RNKeychainManager = {
  getSupportedBiometryType: async () => 'Fingerprint',
  getGenericPasswordForOptions: async ({ service }: { service: string }) => entries.get(service) ?? false,
  setGenericPasswordForOptions: async ({ service }: { service: string }, username: string, password: string) =>
    entries.set(service, { service, username, password }),
  resetGenericPasswordForOptions: async ({ service }: { service: string }) => entries.delete(service) || true,
};
NativeModules.OtpVerify = { getOtp: async () => true, addListener: () => undefined, removeListeners: () => undefined };

class VideoPlayer extends phone.expo.SharedObject {
  playing = false;
  currentTime = 0;
  duration = 0;
  play() {}
  pause() {}
}

// Stored values outlast a restart of the app.
const mockRecords = new Map<string, MMKV>();
jest.mock('react-native-mmkv', () => ({
  createMMKV({ id }: { id: string }) {
    const { createMMKV } = jest.requireActual<typeof import('react-native-mmkv')>('react-native-mmkv');
    const records = mockRecords.get(id) ?? createMMKV({ id });
    mockRecords.set(id, records);
    return records;
  },
}));
const secrets = new Map<string, string>();

Object.assign(phone.expo.modules, {
  ExpoApplication: { androidId: '9774d56d682e549c', nativeApplicationVersion: '1.0.0' },
  ExpoNetwork: {},
  ExpoPrint: { printToFileAsync: async () => ({ uri: 'file:///page.pdf' }) },
  ExpoSecureStore: {
    getValueWithKeySync: (name: string) => secrets.get(name) ?? null,
    setValueWithKeySync: (value: string, name: string) => void secrets.set(name, value),
  },
  ExpoVideo: { VideoPlayer },
  ExpoNotificationChannelGroupManager: {},
  ExpoNotificationChannelManager: { setNotificationChannelAsync: async () => null },
});
