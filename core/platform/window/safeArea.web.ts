import type { Metrics } from 'react-native-safe-area-context';

/** Most windows have no insets; a browser that has some reports them once the page is measured. */
export const startMetrics = (): Metrics => ({
  frame: { x: 0, y: 0, width: document.body.clientWidth, height: window.innerHeight },
  // oxlint-disable-next-line house/sides -- the window's own sides
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
});
