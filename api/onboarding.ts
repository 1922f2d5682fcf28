import { apiRequest } from '@/core/request/apiRequest';

/** What the reviewer said about one step. */
interface StepVerdict {
  /** Shown as they are; none when the step isn't rejected. */
  rejectReasons?: string[];
}

/** A request to become a customer of the partner bank. */
export interface OnboardingRequest {
  _id: string;
  status: 'PENDING' | 'IN_PROGRESS' | 'REJECTED' | 'COMPLETED';
  /** By the last part of the path that submits the step. */
  steps?: Record<string, StepVerdict | undefined>;
  personalInfo?: { mobileNumber?: string; firstName?: string; lastName?: string; nationalCode?: string };
  /** The reviewer's remark, shown as it is. */
  adminReason?: string;
}

const TIMEOUT_MS = 20_000;

export const createOnboardinRequest = (type: string) =>
  apiRequest<{ data: { _id: string } }>('createOnboardinRequest', {
    method: 'POST',
    path: '/neobank/onboarding',
    body: { type },
    timeout: TIMEOUT_MS,
  });

export const getAllOnboardingRequests = () =>
  apiRequest<{ data: OnboardingRequest[] }>('getAllOnboardingRequests', {
    path: '/neobank/onboarding/',
    timeout: TIMEOUT_MS,
    timeoutText: 'getAllOnboardingRequests fetch aborted',
  });
