import { apiRequest, path } from '@/core/request/apiRequest';

/** A campaign in which users earn prizes by inviting others. */
export interface ReferralCampaign {
  _id: string;
  /** One that isn't active counts as none. */
  isActive?: boolean;
  endDate?: number;
}

/** The campaign that runs at the moment. */
export const getCurrentCampaign = () =>
  apiRequest<{ itemInfo: ReferralCampaign }>('getCurrentCampaign', { path: '/referral/campaigns/current/active' });

/** Whether the user has named the one who invited them. */
export const getReferralInfo = () =>
  apiRequest<{ data: { isReferralSubmitted?: boolean } }>('getReferralInfo', {
    version: 'v2',
    path: '/users/referral/info',
  });

/** Whether the user may still do so. */
export const checkIfUserCanSubmitReferral = () =>
  apiRequest<{ data: { canSubmitReferral?: boolean } }>('checkIfUserCanSubmitReferral', {
    version: 'v2',
    path: '/users/referral/submit/check',
  });

/** Names the one who invited the user, by their code. This can be done once. */
export const submitReferralCode = (referralCode: string) =>
  apiRequest('submitReferralCode', {
    method: 'POST',
    version: 'v2',
    // The closing "/" belongs to it.
    path: '/users/referral/submit/',
    body: { referralCode },
  });

/** The campaign that a promotion code belongs to. A wrong code has none. */
export const validateCampaignCode = (code: string) =>
  apiRequest<{ itemInfo: { _id?: string } }>('validateCampaignCode', {
    path: path`/campaign/validate-campaign-code/${code}`,
  });
