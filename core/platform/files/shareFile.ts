import { shareAsync } from 'expo-sharing';

/**
 * Hands a local file to the share sheet, and resolves when that has closed. `name` is for platforms whose files have
 * none.
 */
export function shareFile(address: string, _name: string): Promise<void> {
  return shareAsync(address);
}
