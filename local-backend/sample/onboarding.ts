import type { OnboardingRequest } from '@/api/onboarding';
import { STEP_GROUPS } from '@/features/onboarding/shared/rejectedGroups';
import { onboardingRequests } from '@/local-backend/onboarding';
import { users } from '@/local-backend/server/users';

function add(ownerId: string, status: OnboardingRequest['status'], review: Partial<OnboardingRequest> = {}) {
  const { firstname: firstName, lastname: lastName, mobile } = users.get(ownerId)!;
  const hasBegun = status !== 'PENDING';
  onboardingRequests.put({
    _id: `onboarding-${ownerId.replace('user-', '')}`,
    ownerId,
    status,
    sentGroups: status === 'IN_PROGRESS' ? ['phone'] : hasBegun ? STEP_GROUPS.map(({ id }) => id) : [],
    provenMobiles: hasBegun ? [mobile] : [],
    ...(hasBegun && {
      personalInfo: {
        firstName,
        lastName,
        nationalCode: '0131234560',
        mobileNumber: mobile.replace('0', '+98'),
      },
    }),
    ...review,
  });
}

/** One request in each state. Whoever isn't here has none. */
export function addOnboardingRequests() {
  add('user-ali', 'PENDING');
  add('user-kaveh', 'IN_PROGRESS');
  add('user-reza', 'COMPLETED');
  add('user-sara', 'REJECTED', { adminReason: 'در حال حاضر برای ساکنان خارج از کشور حساب باز نمی‌کنیم.' });
  add('user-daniel', 'REJECTED', {
    adminReason: 'لطفاً موارد زیر را اصلاح کنید.',
    steps: {
      verify_phone_number: { rejectReasons: ['شماره موبایل به نام متقاضی نیست.'] },
      submit_documents: { rejectReasons: ['پشت کارت ملی خوانا نیست.', 'شماره سریال با تصویر کارت نمی‌خواند.'] },
      verify_video_identity: { rejectReasons: ['صدا شنیده نمی‌شود.'] },
    },
  });
}
