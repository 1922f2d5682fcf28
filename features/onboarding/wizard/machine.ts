import type { DocumentType, OnboardingRequest } from '@/api/onboarding';
import type { ApplicantName, OnboardingRoutes } from '@/features/onboarding/onboardingRoutes';
import { withMobile } from '@/features/onboarding/reEdit/withMobile';
import { markGroupCompleted, type RejectedStepGroup } from '@/features/onboarding/shared/rejectedGroups';

const EMBEDDED_STEP_ORDER = [
  'terms',
  'personal_info',
  'otp',
  'additional_info',
  'account_type',
  'documents',
  'signature',
  'video_instruction',
  'video_recording',
  'video_preview',
  'success',
] as const;

type OrderedStep = (typeof EMBEDDED_STEP_ORDER)[number];
type StepKey = OrderedStep | 'rejected_overview';

/** Which steps are done again together. Each belongs to one group. */
const EMBEDDED_GROUP_STEPS: Record<string, readonly OrderedStep[]> = {
  personal_info: ['personal_info', 'additional_info'],
  phone: ['otp'],
  documents: ['account_type', 'documents'],
  signature: ['signature'],
  video: ['video_instruction', 'video_recording', 'video_preview'],
};

/** What earlier steps hand on. */
interface Brought {
  requestId: string;
  personalInfo?: ApplicantName;
  /** "+98" and ten digits. */
  mobile: string;
  /** Until when the code counts. Whoever comes back to its step later can ask for another one at once. */
  codeEndsAt: number;
  documentType?: DocumentType;
  /** Is read aloud in the video. */
  verificationCode: string;
  videoUri: string;
}

export interface Wizard extends Brought {
  step: StepKey;
  /** Counts the steps shown, so that a late answer can tell whether its step is still open. */
  visit: number;
  /** Only what was rejected is done again. */
  isReEdit: boolean;
  rejectedGroups: RejectedStepGroup[];
  requestData?: OnboardingRequest;
}

export function begin(params: OnboardingRoutes['ManualOpenAccountScreen']): Wizard {
  const isReEdit = Boolean(params?.isReEdit);
  return {
    step: isReEdit ? 'rejected_overview' : params ? 'personal_info' : 'terms',
    visit: 0,
    isReEdit,
    rejectedGroups: params?.rejectedGroups ?? [],
    requestData: params?.rejectedRequestData,
    requestId: params?.requestId ?? '',
    mobile: '',
    codeEndsAt: 0,
    verificationCode: '',
    videoUri: '',
  };
}

const show = (now: Wizard, step: StepKey): Wizard => ({ ...now, step, visit: now.visit + 1 });

const groupOf = (step: StepKey) =>
  Object.entries(EMBEDDED_GROUP_STEPS).find(([, steps]) => steps.some((key) => key === step));

/**
 * What follows a step. `then` is the state when the step was sent. If the user has left the step before the answer, it
 * only marks the step as done and opens nothing, except that a first request is complete with its video.
 */
export function completeStep(now: Wizard, then: Wizard, brought: Partial<Brought> = {}): Wizard {
  const isShown = now.visit === then.visit;
  if (!now.isReEdit) {
    if (!isShown && then.step !== 'video_preview') return now;
    const index = EMBEDDED_STEP_ORDER.findIndex((step) => step === then.step);
    return show({ ...now, ...brought }, EMBEDDED_STEP_ORDER[index + 1] ?? 'success');
  }
  const [group, steps] = groupOf(then.step) ?? ['', []];
  const next = steps.at(steps.findIndex((step) => step === then.step) + 1);
  if (next) return isShown ? show({ ...now, ...brought }, next) : now;
  const { requestData } = now;
  const mended = {
    ...now,
    rejectedGroups: markGroupCompleted(now.rejectedGroups, group),
    // Later codes go to the new number.
    requestData:
      group === 'personal_info' && requestData && then.mobile ? withMobile(requestData, then.mobile) : requestData,
  };
  return isShown ? show(mended, 'rejected_overview') : mended;
}

/** The step before this one; nothing where the way back leaves the wizard. */
export function stepBack(now: Wizard): Wizard | undefined {
  const isEdge = now.isReEdit
    ? now.step === 'rejected_overview'
    : ['terms', 'personal_info', 'success'].includes(now.step);
  if (isEdge) return undefined;
  const steps = now.isReEdit ? (groupOf(now.step)?.[1] ?? []) : EMBEDDED_STEP_ORDER;
  const index = steps.findIndex((step) => step === now.step);
  return show(now, index > 0 ? steps[index - 1] : 'rejected_overview');
}

/** Opens a rejected group. For that of the number, a code has been sent before. */
export const openGroup = (now: Wizard, group: string, sentCode?: Pick<Brought, 'mobile' | 'codeEndsAt'>): Wizard =>
  show({ ...now, ...sentCode }, EMBEDDED_GROUP_STEPS[group][0]);

/** Another video, with another sentence. */
export const retryVideo = (now: Wizard): Wizard => show({ ...now, videoUri: '' }, 'video_instruction');

/**
 * What the user does in a step, as a change of the newest state: an answer may have come since the step was drawn. If it
 * has opened another step, nothing is changed any more.
 */
export const changeIn =
  (drawn: Wizard, change: (now: Wizard) => Wizard | undefined) =>
  (now: Wizard): Wizard =>
    (now.visit === drawn.visit && change(now)) || now;
