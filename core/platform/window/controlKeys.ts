/** Android itself leads the keys of a keyboard from control to control. */
export function answerControlKeys(): void {}
