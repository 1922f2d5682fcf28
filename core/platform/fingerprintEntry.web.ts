import type { OpenedEntry, PromptTexts } from './fingerprintEntry';

// A browser has no place that only a fingerprint opens.
export const takesFingerprints = async (): Promise<boolean> => false;

export async function saveEntry(
  _service: string,
  _userName: string,
  _value: string,
  _prompt: PromptTexts,
): Promise<void> {
  throw new Error('There is no keychain');
}

export const openEntry = async (_service: string, _prompt: PromptTexts): Promise<OpenedEntry | null> => null;
export const removeEntry = async (_service: string): Promise<void> => {};
