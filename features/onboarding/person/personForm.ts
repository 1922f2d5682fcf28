import { isMobile } from '@/features/account/shared/contact';

export interface PersonForm {
  firstName: string;
  lastName: string;
  nationalCode: string;
  /** Ten digits. */
  mobile: string;
  lastOtpRequest?: LastOtpRequest;
}

/** The last code that was asked for. It isn't asked for again as long as it counts. */
interface LastOtpRequest {
  /** "+98" and ten digits. */
  mobile: string;
  otpRequestedAt: number;
  /** Minutes. */
  duration: number;
}

export type PersonField = Exclude<keyof PersonForm, 'lastOtpRequest'>;

export const emptyPerson: PersonForm = { firstName: '', lastName: '', nationalCode: '', mobile: '' };

export const isFilled: Record<PersonField, (text: string) => boolean> = {
  firstName: Boolean,
  lastName: Boolean,
  nationalCode: (text) => /^\d{10}$/.test(text),
  mobile: isMobile,
};

/** For how many milliseconds the last code still counts for this number. */
export function timeLeft(last: LastOtpRequest | undefined, mobile: string): number {
  if (last?.mobile !== mobile) return 0;
  return Math.max(0, last.duration * 60_000 - (Date.now() - last.otpRequestedAt));
}
