import type { OnboardingPersonalInfo } from '@/api/onboarding';

/** What the applicant says in the video. The bank's staff hear it: it is Persian in every language of the app. */
export const sentenceToRead = (
  { firstName = '', lastName = '', nationalCode = '' }: Partial<OnboardingPersonalInfo> = {},
  verificationCode = '',
) =>
  `اینجانب ${firstName} ${lastName} با شماره ملی ${nationalCode} و کد افتتاح حساب ${verificationCode} ` +
  'درخواست افتتاح حساب در بانک و ایجاد سپرده\u200Cی پلورایی را دارم';
