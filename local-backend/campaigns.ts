import type { PublicCampaign } from '@/api/home';
import type * as api from '@/api/referral';
import { filled, read } from './server/input';
import { now } from './server/clock';
import { collection } from './server/records';
import { refuse } from './server/refusal';
import { get, own, type Answers } from './server/router';
import { backendSettings } from './server/settings';
import { users } from './server/users';

const { post } = own;

/** What a code promises: shown on the home screen, and taken at the bank. */
export const promotions: (PublicCampaign & { campaignCode: string })[] = [
  {
    _id: 'norooz',
    active: true,
    title: 'CAMPAIGN_SAMPLE_TITLE',
    description: 'CAMPAIGN_SAMPLE_DESCRIPTION',
    campaignCode: 'NOROOZ20',
  },
];

export const findPromotion = (code: string) =>
  promotions.find(({ active, campaignCode }) => active && campaignCode === code.trim().toUpperCase());

/** In which the bank pays prizes for invitations. */
export const referralCampaigns = collection<{ _id: string; endDate: number }>('referralCampaigns');

export const runningCampaign = () =>
  backendSettings().isReferralEnabled ? referralCampaigns.find(({ endDate }) => endDate > now()) : undefined;

export const referralRoutes: Answers<typeof api> = {
  getCurrentCampaign: get('/referral/campaigns/current/active', () => {
    const campaign = runningCampaign();
    return campaign && { itemInfo: { ...campaign, isActive: true } };
  }),
  getReferralInfo: get('/v2/users/referral/info', ({ user }) => ({ data: { isReferralSubmitted: !!user.invitedBy } })),
  checkIfUserCanSubmitReferral: get('/v2/users/referral/submit/check', ({ user }) => ({
    data: { canSubmitReferral: !user.invitedBy },
  })),
  submitReferralCode: post('/v2/users/referral/submit/', ({ user, body }) => {
    const code = read(body, { referralCode: filled }).referralCode.trim().toUpperCase();
    if (user.invitedBy) refuse('SERVER_REFERRAL_SUBMITTED');
    const inviter = users.find(({ referralCode }) => referralCode === code) ?? refuse('SERVER_REFERRAL_CODE_UNKNOWN');
    if (inviter._id === user._id) refuse('SERVER_REFERRAL_CODE_OWN');
    users.put(user, { invitedBy: inviter._id });
  }),
  validateCampaignCode: get('/campaign/validate-campaign-code/:code', ({ params }) => {
    const { _id } = findPromotion(params.code) ?? refuse('CAMPAIGN_CODE_INVALID');
    return { itemInfo: { _id } };
  }),
};
