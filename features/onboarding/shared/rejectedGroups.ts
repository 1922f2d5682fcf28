import type { OnboardingRequest } from '@/api/onboarding';
import type { TextKey } from '@/core/texts/tables';

/** Steps that are done again together. */
interface StepGroup {
  id: string;
  labelKey: TextKey;
  stepKeys: readonly string[];
  /** The step whose reasons stand for the whole group's. */
  representative?: string;
}

/** A group in which the reviewer has rejected something. */
export interface RejectedStepGroup extends Pick<StepGroup, 'id' | 'labelKey' | 'stepKeys'> {
  /** By step. */
  rejectReasons: Record<string, string[]>;
  /** Whether it has been sent again. */
  completed: boolean;
}

export const STEP_GROUPS: readonly StepGroup[] = [
  { id: 'personal_info', labelKey: 'PERSONAL_INFORMATION', stepKeys: ['submit_personal_info'] },
  {
    id: 'phone',
    labelKey: 'MOBILE_VERIFICATION',
    stepKeys: ['send_phone_otp', 'verify_phone_number'],
    representative: 'verify_phone_number',
  },
  { id: 'documents', labelKey: 'ACCOUNT_TYPE_AND_DOCUMENTS', stepKeys: ['submit_documents'] },
  { id: 'signature', labelKey: 'SIGNATURE', stepKeys: ['submit_signature'] },
  {
    id: 'video',
    labelKey: 'VIDEO_VERIFICATION',
    stepKeys: ['generate_video_instruction', 'verify_video_identity'],
    representative: 'generate_video_instruction',
  },
];

/** The next group after `start` that is still to be done again; -1 when there is none. */
export const getNextGroupIndex = (groups: readonly RejectedStepGroup[], start = -1) =>
  groups.findIndex(({ completed }, index) => index > start && !completed);

/** The groups, with this one as sent again. */
export const markGroupCompleted = (groups: readonly RejectedStepGroup[], id: string): RejectedStepGroup[] =>
  groups.map((group) => (group.id === id ? { ...group, completed: true } : group));

/** What has to be done again of a reviewed request. */
export function buildRejectedGroups(steps: OnboardingRequest['steps'] = {}): RejectedStepGroup[] {
  return STEP_GROUPS.flatMap(({ id, labelKey, stepKeys, representative }) => {
    const reasonsOf = (step: string) => steps[step]?.rejectReasons ?? [];
    const shown = representative && reasonsOf(representative).length ? [representative] : stepKeys;
    const rejected = shown.filter((step) => reasonsOf(step).length);
    const rejectReasons = Object.fromEntries(rejected.map((step) => [step, reasonsOf(step)]));
    return rejected.length ? [{ id, labelKey, stepKeys, rejectReasons, completed: false }] : [];
  });
}
