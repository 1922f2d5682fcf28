import { useQuery } from '@tanstack/react-query';
import { checkRefereeStatus, checkReferrerStatus } from '@/api/bankServices';
import { checkIfUserCanSubmitReferral, getCurrentCampaign } from '@/api/referral';
import { appQueryClient, readAtOpening } from '@/core/queryClient';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { bankKey, bankQuery, bankReadRules } from '@/features/banking/shared/connection/bankQuery';

/** Always loaded anew, as prizes may have been claimed since. */
const freshRules = { ...bankReadRules, ...readAtOpening, gcTime: 0 };

const statusReads = { referrer: checkReferrerStatus, referee: checkRefereeStatus };

/** Keeps the last status when the new one can't be loaded. */
const statusQuery = (side: keyof typeof statusReads, campaignId = '') => ({
  queryKey: bankKey('referral', side, campaignId),
  queryFn: async () => {
    const { bankId } = businessStore.selectedBankDetailsObj;
    const { referralStatus } = await expectSuccess(statusReads[side](bankId, campaignId));
    if (!referralStatus) throw new Error('problem');
    return referralStatus;
  },
  ...freshRules,
});

/**
 * The campaign that runs, and where the customer stands in it. All of it is read again whenever the bank has done
 * something, or may have. For observers.
 */
export function useReferralCampaign() {
  const campaign = useQuery({
    ...bankQuery(['referralCampaign'], getCurrentCampaign),
    ...freshRules,
    select: ({ itemInfo }) => (itemInfo?.isActive ? itemInfo : undefined),
  });
  const id = campaign.data?._id;
  const referrer = useQuery({ ...statusQuery('referrer', id), enabled: Boolean(id) });
  // One after the other, as each request may have to renew the bank session.
  const referee = useQuery({ ...statusQuery('referee', id), enabled: Boolean(id) && !referrer.isPending });
  // Optional: without an answer the button is left out.
  const canSubmit = useQuery({
    ...bankQuery(['referral', 'canSubmit'], checkIfUserCanSubmitReferral),
    ...freshRules,
    enabled: Boolean(id) && !referee.isPending,
    select: ({ data }) => Boolean(data?.canSubmitReferral),
  });
  const failed = [campaign, referrer, referee].find(({ isLoadingError }) => isLoadingError);
  return {
    campaign: campaign.data,
    referrer,
    referee,
    /** Whether the user may still name the one who invited them. */
    canSubmitReferral: canSubmit.data ?? false,
    /** Reads anew where the customer stands. */
    refresh: () => appQueryClient.invalidateQueries({ queryKey: bankKey('referral') }),
    isLoading: campaign.isLoading || referrer.isLoading || referee.isLoading,
    failure: failed?.error?.message,
    retry: () => void failed?.refetch(),
  };
}
