/** Each letter with its forms: alone, and at the end, the start and the middle of a word. */
const forms = new Map<string, number[]>();
for (const [first, last] of [
  [0xfb50, 0xfbb1],
  [0xfbfc, 0xfbff],
  [0xfe80, 0xfefc],
]) {
  // In these Unicode blocks the forms of a letter follow each other in this order.
  for (let code = first; code <= last; code += 1) {
    const letter = String.fromCharCode(code).normalize('NFKC');
    forms.set(letter, [...(forms.get(letter) ?? []), code]);
  }
}

const joinsNext = (letter: string | undefined) => letter === 'ـ' || (forms.get(letter ?? '')?.length ?? 0) > 2;
const joinsBefore = (letter: string | undefined) => letter === 'ـ' || (forms.get(letter ?? '')?.length ?? 0) > 1;

/** A word with each letter in its joined form, in reading order. Other signs stay. */
export function joinLetters(word: string): number[] {
  // Two letters that are written as one.
  const letters = word.match(/ل[اآأإ]|[^]/g) ?? [];
  return letters.map((letter, place) => {
    const own = forms.get(letter);
    if (!own) return letter.charCodeAt(0);
    const isAfter = joinsNext(letters[place - 1]) && joinsBefore(letter);
    const isBefore = joinsNext(letter) && joinsBefore(letters[place + 1]);
    return own[Number(isAfter) + 2 * Number(isBefore)] ?? own[0];
  });
}
