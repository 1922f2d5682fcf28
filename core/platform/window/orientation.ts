/** Turns the screen, as far as the device and the browser allow it. Never raises. */
export async function lockOrientation(orientation: 'landscape' | 'portrait'): Promise<void> {
  try {
    const { lockAsync, OrientationLock } = await import('expo-screen-orientation');
    await lockAsync(orientation === 'landscape' ? OrientationLock.LANDSCAPE : OrientationLock.PORTRAIT_UP);
  } catch {
    // A browser turns only pages that fill the whole screen.
  }
}
