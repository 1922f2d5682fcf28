import type { TextKey } from '@/core/texts/tables';
import type { AdditionalInfo } from '@/features/onboarding/onboardingRoutes';
import { gregorian, jalali } from '@/ui/dates/calendars';
import { isTypedDate } from '@/ui/dates/DateInput';
import { dayOfInstant } from '@/ui/dates/dates';

export interface AdditionalForm {
  info: AdditionalInfo;
  hasAcceptedVerification: boolean;
}

export const emptyForm: AdditionalForm = {
  info: {
    birthDate: '',
    phoneNumber: '',
    firstNameEn: '',
    lastNameEn: '',
    fatherNameEn: '',
    maritalStatus: '',
    email: '',
    province: '',
    city: '',
    address: '',
    postalCode: '',
  },
  hasAcceptedVerification: false,
};

export type TextField = Exclude<keyof AdditionalInfo, 'birthDate' | 'maritalStatus' | 'province' | 'city'>;

interface FieldRule {
  check: RegExp;
  error: TextKey;
  /** The length of a number, which isn't checked before it is complete. */
  length?: number;
  /** What a field keeps of a typed text; nothing leaves it as it was. */
  read?: (typed: string) => string | undefined;
}

const digitsUpTo = (length: number, start: RegExp) => (typed: string) => {
  const digits = typed.replace(/\D/g, '');
  return digits.length <= length && start.test(digits) ? digits : undefined;
};
const latin = { check: /^[A-Za-z\s]+$/, read: (typed: string) => typed.replace(/[^A-Za-z\s]/g, '') };

export const rules: Record<TextField, FieldRule> = {
  phoneNumber: {
    check: /^0\d{10}$/,
    error: 'ENTER_VALID_PHONE_NUMBER',
    length: 11,
    read: digitsUpTo(11, /^(0|$)/),
  },
  firstNameEn: { ...latin, error: 'ENTER_FIRST_NAME_EN' },
  lastNameEn: { ...latin, error: 'ENTER_LAST_NAME_EN' },
  fatherNameEn: { ...latin, error: 'ENTER_FATHER_NAME_EN' },
  email: { check: /^[^\s@]+@[^\s@]+\.[^\s@]+$/, error: 'ENTER_VALID_EMAIL' },
  postalCode: { check: /^\d{10}$/, error: 'ENTER_VALID_POSTAL_CODE', length: 10, read: digitsUpTo(10, /^/) },
  address: { check: /^.+$/, error: 'ENTER_ADDRESS' },
};

/** Whether a text is wrong. An unfinished one isn't yet. */
export function isWrong(field: TextField, text: string, isBeingTyped = false): boolean {
  const { check, length = 0 } = rules[field];
  return text !== '' && !check.test(text) && !(isBeingTyped && text.length < length);
}

/** The day of a whole Jalali date such as 1370-05-09, if the date field has nothing to say against it. */
function dayOfBirth(date: string): number | undefined {
  if (!isTypedDate(date)) return undefined;
  const [year, month, day] = date.split('-').map(Number);
  return jalali.dayOf(year, month - 1, day);
}

/** Whether somebody born on this day is 18 by now, as the calendar on the wall says. */
function isOfAge(birth: number): boolean {
  const { year, month, day } = gregorian.read(birth);
  return gregorian.dayOf(year + 18, month, day) <= dayOfInstant(Date.now());
}

/** What the date field tells of a whole date. It finds out itself when there is no such day. */
export function validateAge(date: string): { error?: TextKey } {
  const birth = dayOfBirth(date);
  return birth === undefined || isOfAge(birth) ? {} : { error: 'USER_MUST_BE_18_OR_OLDER' };
}

export function isComplete({ info, hasAcceptedVerification }: AdditionalForm): boolean {
  const hasRightTexts = (Object.keys(rules) as TextField[]).every((field) => rules[field].check.test(info[field]));
  const birth = dayOfBirth(info.birthDate);
  const hasChoices = Boolean(info.maritalStatus && info.province && info.city);
  return hasAcceptedVerification && hasRightTexts && hasChoices && birth !== undefined && isOfAge(birth);
}
