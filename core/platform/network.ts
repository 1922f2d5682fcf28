import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';

/**
 * Calls back with whether the device is online, now and at each change. An app that was started without a network would
 * not notice otherwise that it has one. Returns a function that stops it.
 */
export function onNetworkChange(callback: (isOnline: boolean) => void): () => void {
  const tell = ({ isConnected }: { isConnected?: boolean }) => callback(isConnected ?? true);
  void getNetworkStateAsync().then(tell, () => undefined);
  const subscription = addNetworkStateListener(tell);
  return () => subscription.remove();
}
