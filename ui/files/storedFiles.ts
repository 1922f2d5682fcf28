import { preferencesStore } from '@/core/stores/preferences';

/** Where a stored file can be seen. The server lists files as full addresses or as paths of the object store. */
export function storedFileAddress(reference: string): string {
  return reference.includes('http') ? reference : `${preferencesStore.minioUrl}/${reference.replace(/^\//, '')}`;
}

/** The media id of a stored file of which only the address is known. */
export function mediaIdFromAddress(address: string): string {
  return address.replace(/\?.*$/s, '').split('/').pop()!.split('.')[0];
}
