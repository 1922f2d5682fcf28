/** What keeps numbers and addresses in their order and on one line, and can’t be seen. */
const HIDDEN_MARKS = /[\u061c\u200e\u200f\u202a-\u202e\u2060\u2066-\u2069]/g;

/** What is marked and copied by hand goes elsewhere, where an address with such marks opens nothing. */
export function copyWithoutMarks(): void {
  document.addEventListener('copy', (event) => {
    const marked = String(getSelection());
    const text = marked.replaceAll(HIDDEN_MARKS, '');
    if (text === marked || event.defaultPrevented) return;
    event.clipboardData?.setData('text/plain', text);
    event.preventDefault();
  });
}
