import { keyOfText } from '@/core/translations/keyOfText';

const kinds = ['OFFLINE', 'ONLINE', 'OFFLINE_N_ONLINE'] as const;

/** Which kind of event a link has stored by its text. */
export const eventKindOf = (text: string | undefined) => keyOfText(text, kinds);
