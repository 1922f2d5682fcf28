import { sendAttributionEvent } from '@/core/telemetry';

/** Tells the install-attribution service that the user has come one step further in signing in. */
export const sendSignInStep = () => sendAttributionEvent(process.env.EXPO_PUBLIC_SIGN_IN_STEP_EVENT ?? '');
