/** Invisible marks that keep numbers and addresses in order and on one line. */
const HIDDEN_MARKS = /[\u061c\u200e\u200f\u202a-\u202e\u2060\u2066-\u2069]/g;

/** Removes these marks from text that the user copies: an address that contains them wouldn't open elsewhere. */
export function copyWithoutMarks(): void {
  document.addEventListener('copy', (event) => {
    const marked = String(getSelection());
    const text = marked.replaceAll(HIDDEN_MARKS, '');
    if (text === marked || event.defaultPrevented) return;
    event.clipboardData?.setData('text/plain', text);
    event.preventDefault();
  });
}
