import { preferencesStore } from '@/core/stores/preferences';

/** The address of a file that the server names by a whole address, or by a path below `base`. Empty without either. */
export function resolvePaymentAttachmentUri(reference: unknown, base?: string): string {
  const path = typeof reference === 'string' ? reference.trim() : '';
  if (!path || !base || /^https?:\/\//i.test(path)) return path;
  return `${base.replace(/\/$/, '')}/${path.replace(/^\//, '')}`;
}

/** Where a stored file can be seen. The server lists files as full addresses or as paths of the object store. */
export const storedFileAddress = (reference: string): string =>
  resolvePaymentAttachmentUri(reference, preferencesStore.minioUrl);

/** What a payment refers to as its files: texts, or records that hold one. */
export function paymentAttachmentUrls(attachments: unknown): string[] {
  if (!Array.isArray(attachments)) return [];
  return attachments
    .map((entry: string | { url?: unknown } | null) => (typeof entry === 'string' ? entry : entry?.url))
    .flatMap((url) => (typeof url === 'string' && url.trim() ? [url.trim()] : []));
}

/** The media id of a stored file of which only the address is known. */
export function mediaIdFromAddress(address: string): string {
  return address.replace(/\?.*$/s, '').split('/').pop()!.split('.')[0];
}

/**
 * A record's files, by their ids or addresses, and the ids of new ones. What an earlier press has stored, although its
 * answer got lost, stands among both.
 */
export const withNewFiles = (stored: readonly string[], ids: readonly string[]): string[] => [
  ...stored,
  ...ids.filter((id) => !stored.some((one) => mediaIdFromAddress(one) === id)),
];
