import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

export const allowScreenCapture = (): Promise<void> => allowScreenCaptureAsync();
export const preventScreenCapture = (): Promise<void> => preventScreenCaptureAsync();
