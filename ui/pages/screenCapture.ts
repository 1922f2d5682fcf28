import { allowScreenCapture, preventScreenCapture } from '@/core/platform/window/screenCapture';

// The device takes one order at a time, in the order given: a screen that blocks as it leaves must not undo the next.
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
