import type { SmsMessage } from '@/core/platform/smsReader';

/** Hands on the six-digit code of an incoming message, if a line of it holds one and no other number. */
export function handleSms({ sms }: SmsMessage, setCode: (code: string) => void): void {
  for (const line of sms?.split('\n') ?? []) {
    const code = /^\D*(\d{6})\D*$/.exec(line)?.[1];
    if (code && !/[*/]/.test(line)) {
      setCode(code);
      return;
    }
  }
}
