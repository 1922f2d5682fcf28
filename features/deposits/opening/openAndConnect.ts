import { getBusinessUserBanks, updateBusinessUserBankAccount } from '@/api/businessBankAccounts';
import { openDeposit, type DepositOpeningRequest } from '@/api/bankServices';
import { sendOrLook } from '@/core/request/sendOrLook';
import { businessStore } from '@/core/stores/business';
import type { BusinessUserBankAccount } from '@/core/stores/types';
import { answerOf } from '@/features/banking/shared/reportBankFailure';
import type { DepositRoutes } from '@/features/deposits/depositRoutes';
import { selectedBankProperties } from '@/session/BankContext';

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
  withdrawableAmount: openingAmount,
  withdrawableDeposit: depositToPayFrom.depositNumber,
  branchCode: String(selectedBranch.code),
  investmentDeposit: {
    interestSettlementDay: interestDay,
    interestToDepositNumber: depositToTransferInterestTo.depositNumber,
  },
  ...(campaignCode && { campaignCode }),
});

/** Has the business show a deposit that its bank account didn't have before. Tells whether it does. */
async function connect(businessId: string, account: Partial<BusinessUserBankAccount>, depositNumber: string) {
  const { _id, accountTitle, accountDepositNumbers: before = [] } = account;
  if (!_id) return false;
  const accountDepositNumbers = [...before, depositNumber];
  const reply = await sendOrLook(
    () => answerOf(updateBusinessUserBankAccount(_id, { accountTitle, accountDepositNumbers })),
    () => getBusinessUserBanks(businessId),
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
export async function openAndConnect(request: DepositOpeningRequest) {
  const { selectedBusinessId, selectedBankDetailsObj } = businessStore;
  const reply = await openDeposit(selectedBankProperties.id, request);
  const depositNumber = reply?.success ? reply.data?.result : undefined;
  if (!reply || !depositNumber) return reply;
  return { ...reply, isConnected: await connect(selectedBusinessId, selectedBankDetailsObj, depositNumber) };
}
