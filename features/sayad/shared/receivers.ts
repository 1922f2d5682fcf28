import type { SayadReceiver } from '@/api/sayad';

/** A receiver as the form keeps it. Only the id that belongs to the nationality is filled. */
export interface SayadReceiverEntry {
  name: string;
  personalityType: 'ACTUAL' | 'LEGAL';
  nationality: 'PERSIAN' | 'FOREIGN_NATIONALITY';
  nationalId: string;
  /** Of foreigners. */
  pervasiveId: string;
}

export const emptyReceiver: SayadReceiverEntry = {
  name: '',
  personalityType: 'ACTUAL',
  nationality: 'PERSIAN',
  nationalId: '',
  pervasiveId: '',
};

/** Persons have a national code of 10 digits, companies a national ID of 11; some older companies have 10. */
const idLengths = { ACTUAL: [10], LEGAL: [10, 11] };

/** The first field that an entry still needs. */
export function missingInReceiver(entry: SayadReceiverEntry): 'name' | 'nationalId' | 'pervasiveId' | undefined {
  const { name, personalityType, nationality, nationalId, pervasiveId } = entry;
  if (name === '') return 'name';
  if (nationality !== 'PERSIAN') return pervasiveId === '' ? 'pervasiveId' : undefined;
  return idLengths[personalityType].includes(nationalId.length) ? undefined : 'nationalId';
}

/** Whether the visible fields are empty. */
export function isReceiverEmpty(entry: SayadReceiverEntry): boolean {
  const { name, nationalId, pervasiveId } = withoutHiddenId(entry);
  return !name && !nationalId && !pervasiveId;
}

/**
 * Empties the id that doesn't fit the nationality: it was typed before the nationality changed, and its field is
 * hidden.
 */
export const withoutHiddenId = (receiver: SayadReceiverEntry): SayadReceiverEntry =>
  receiver.nationality === 'PERSIAN' ? { ...receiver, pervasiveId: '' } : { ...receiver, nationalId: '' };

/** As the registry is told of them. */
export const toReceivers = (entries: readonly SayadReceiverEntry[]): SayadReceiver[] =>
  entries.map(({ name, personalityType, nationalId, pervasiveId }) => ({
    name,
    personalityType,
    ...(nationalId && { nationalId }),
    ...(pervasiveId && { pervasiveId }),
  }));
