import { addNetworkStateListener } from 'expo-network';

/** Calls back with whether the device is online, at each change. Returns what ends it. */
export function onNetworkChange(callback: (isOnline: boolean) => void): () => void {
  const subscription = addNetworkStateListener(({ isConnected }) => callback(isConnected ?? true));
  return () => subscription.remove();
}
