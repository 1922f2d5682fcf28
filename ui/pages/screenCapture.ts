import { allowScreenCapture, preventScreenCapture } from '@/core/platform/window/screenCapture';

// Runs one order after the other: a screen that forbids pictures and closes must not undo the order of the next one.
let last: Promise<void> = Promise.resolve();
const after = (order: () => Promise<void>) => {
  last = last.then(order).catch(() => undefined);
};

/** Lets the user take pictures and recordings of the app's window. Never raises. */
export function allowAndroidShare(): void {
  after(allowScreenCapture);
}

/** Keeps pictures and recordings of the app's window from being taken. Never raises. */
export function forbidAndroidShare(): void {
  after(preventScreenCapture);
}
