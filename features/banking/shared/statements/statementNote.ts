/** Stands in a line's description between the bank's text and the user's note. */
export const NOTE_MARK = ' +++ ';

/** Takes a line's description apart. Without a note, `note` is undefined. */
export function splitDescription(description = ''): { bankText: string; note?: string } {
  const [bankText, note] = description.split(NOTE_MARK);
  return { bankText, note };
}

/** A note as the bank takes it; an empty one removes the note that is there. */
export const writeNote = (note: string) => (note ? NOTE_MARK + note : '');

/** In letters. */
export const LONGEST_NOTE = 140;
