import { getDeposits } from '@/api/bankDeposits';
import { openDeposit, type DepositOpeningRequest } from '@/api/bankServices';
import { getBusinessUserBanks, updateBusinessUserBankAccount } from '@/api/businessBankAccounts';
import { sendOrLook } from '@/core/request/sendOrLook';
import { businessStore } from '@/core/stores/business';
import { answerOf } from '@/features/banking/shared/orders/reportBankFailure';
import { useOrderOnce } from '@/features/banking/shared/orders/useOrderOnce';
import type { DepositRoutes } from '@/features/deposits/depositRoutes';
import { selectedBankProperties } from '@/session/BankContext';
import { bankSession } from '@/session/bankSession';

/** What the steps have gathered, as the bank wants it. */
export const openingRequest = (
  {
    selectedCurrency,
    selectedDepositToOpen,
    selectedBranch,
    openingAmount,
    depositToPayFrom,
    signatureDeposit,
    depositToTransferInterestTo,
    interestDay,
  }: DepositRoutes['VerificationScreen'],
  campaignCode?: string,
): DepositOpeningRequest => ({
  currency: selectedCurrency.symbol,
  depositType: selectedDepositToOpen.depositType,
  sameSignatureDepositNumber: signatureDeposit.depositNumber,
  withdrawableAmount: String(Number(openingAmount)),
  withdrawableDeposit: depositToPayFrom.depositNumber,
  branchCode: String(selectedBranch.code),
  investmentDeposit: {
    interestSettlementDay: interestDay,
    interestToDepositNumber: depositToTransferInterestTo.depositNumber,
  },
  ...(campaignCode && { campaignCode }),
});

type Opened = Pick<NonNullable<Awaited<ReturnType<typeof openDeposit>>>, 'data'>;

/**
 * Has the business show a deposit that its bank account didn't have before. Tells whether it does. What the account shows is
 * read anew first: it may have been changed on another phone since.
 */
async function connect(businessId: string, accountId: string | undefined, depositNumber: string) {
  const load = () => getBusinessUserBanks(businessId);
  const account = (await load())?.itemInfo?.find(({ _id }) => _id === accountId);
  if (!account?._id) return false;
  const { _id, accountTitle, accountDepositNumbers: before } = account;
  const accountDepositNumbers = [...new Set([...before, depositNumber])];
  const reply = await sendOrLook(
    () => answerOf(updateBusinessUserBankAccount(_id, { accountTitle, accountDepositNumbers })),
    load,
    ({ itemInfo }) => itemInfo?.some((one) => one._id === _id && one.accountDepositNumbers?.includes(depositNumber)),
  );
  if (!reply?.success) return false;
  const selected = businessStore.selectedBankDetailsObj;
  if (businessStore.selectedBusinessId === businessId && selected._id === _id) {
    businessStore.updateSelectedBankDetailsObj({ ...selected, accountDepositNumbers });
  }
  return true;
}

/**
 * Opens a deposit, and connects it with the business for which that was begun, whichever is selected by then. The reply is
 * the bank's; `isConnected` is false when the deposit is open and the business doesn't show it.
 */
export function useOpenDeposit() {
  const { selectedBusinessId, selectedBankDetailsObj } = businessStore;
  const orderOnce = useOrderOnce<Opened>('deposit');
  return async (request: DepositOpeningRequest) => {
    const { id } = selectedBankProperties;
    const known = new Set(bankSession.state.allDeposits.map(({ depositNumber }) => depositNumber));
    const kind = `-${request.depositType}-`;
    const reply = await orderOnce(
      () => openDeposit(id, request),
      () => getDeposits(id),
      ({ data }) => {
        // Only who knows the earlier ones can tell a new one.
        if (!known.has(request.withdrawableDeposit)) return undefined;
        const opened = data?.result?.depositBeans?.find(
          ({ depositNumber }) => depositNumber.includes(kind) && !known.has(depositNumber),
        );
        return opened && { data: { result: opened.depositNumber } };
      },
      request,
    );
    const depositNumber = reply?.success ? reply.data?.result : undefined;
    if (!reply || !depositNumber) return reply;
    return { ...reply, isConnected: await connect(selectedBusinessId, selectedBankDetailsObj._id, depositNumber) };
  };
}
