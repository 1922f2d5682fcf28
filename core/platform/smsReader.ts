import { addListener, getOtp } from 'react-native-otp-verify';
import { logCrashLine } from '@/core/telemetry';

export interface SmsMessage {
  sms?: string;
}

const TIME_IS_OVER = 'Timeout Error.';

/**
 * Hands over the messages that the system lets this app read: those that end with the app's own hash. It asks for no
 * permission to read any other. Returns a function that stops it.
 */
export function startSmsReader(onMessage: (message: SmsMessage) => void): () => void {
  const listen = () =>
    void getOtp().catch((error: unknown) => logCrashLine(`Error in SMS handler setup: ${String(error)}`));
  const subscription = addListener((sms) => {
    // The system's watch ends with each message, and after five minutes without one.
    listen();
    if (sms !== TIME_IS_OVER) onMessage({ sms });
  });
  listen();
  return () => subscription.remove();
}
