/** A browser has no notice of its own, and only the user closes its pages. */
export function showSystemToast(_text: string): void {}

export function leaveApp(): void {}
