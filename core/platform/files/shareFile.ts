import { shareAsync } from 'expo-sharing';

/** Hands a local file to the share sheet; ends when the sheet has closed. The name is for platforms whose files have none. */
export function shareFile(address: string, _name: string): Promise<void> {
  return shareAsync(address);
}
