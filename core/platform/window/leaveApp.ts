import { BackHandler, ToastAndroid } from 'react-native';

/** The system's own short notice, which stays in view while the app leaves. */
export const showSystemToast = (text: string): void => ToastAndroid.show(text, ToastAndroid.SHORT);

export const leaveApp = (): void => BackHandler.exitApp();
