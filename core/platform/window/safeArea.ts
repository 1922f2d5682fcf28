import { initialWindowMetrics } from 'react-native-safe-area-context';

/** The window as it is at the start, so that the first drawing need not wait for a measurement. */
export const startMetrics = () => initialWindowMetrics;
