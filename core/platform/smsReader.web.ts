import type { SmsMessage } from './smsReader';

interface OneTimeCodeRequest extends CredentialRequestOptions {
  otp: { transport: ['sms'] };
}

/** A browser on a phone hands over the code of a message that names this site; others have nothing to read. */
export function startSmsReader(onMessage: (message: SmsMessage) => void): () => void {
  const cancellation = new AbortController();
  const request: OneTimeCodeRequest = { otp: { transport: ['sms'] }, signal: cancellation.signal };
  const listen = async () => {
    while (!cancellation.signal.aborted) {
      const credential: (Credential & { code?: string }) | null = await navigator.credentials.get(request);
      if (!credential?.code) return;
      onMessage({ sms: credential.code });
    }
  };
  if ('OTPCredential' in window) void listen().catch(() => undefined);
  return () => cancellation.abort();
}
