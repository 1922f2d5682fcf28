/** On Android every part of the app lies on the device. */
export function loadPartsPatiently(): void {}
