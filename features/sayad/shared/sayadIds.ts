const SAYAD_ID_LENGTH = 16;

export const isWholeSayadId = (sayadId: string) => sayadId.length === SAYAD_ID_LENGTH;

/** The Sayad ID in what a cheque's code holds: the first 16 digits in a row, no more and no less. */
export const sayadIdIn = (code: string): string | undefined => /(?<!\d)\d{16}(?!\d)/.exec(code)?.[0];

/** An ID as it was typed or pasted: it may come in groups. */
export const withoutGroups = (id: string) => id.replaceAll(/[\s-]/g, '');
