import { getDeposits, getDepositStatement } from '@/api/bankDeposits';
import { openDeposit, type DepositOpeningRequest } from '@/api/bankServices';
import { getBusinessUserBanks, updateBusinessUserBankAccount } from '@/api/businessBankAccounts';
import { getCompanyList } from '@/api/company';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { sendOrLook } from '@/core/request/sendOrLook';
import { businessStore } from '@/core/stores/business';
import { logEvent, sendAttributionEvent } from '@/core/telemetry';
import type { Payment } from '@/features/banking/shared/orders/equalPayment';
import { answerOf } from '@/features/banking/shared/orders/reportBankFailure';
import { isOrderLookedFor, useOrderOnce } from '@/features/banking/shared/orders/useOrderOnce';
import type { DepositRoutes } from '@/features/deposits/depositRoutes';
import { selectedBankProperties } from '@/session/BankContext';
import { bankSession } from '@/session/bankSession';

const { id } = selectedBankProperties;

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

const SUBJECT = 'deposit';

/** What makes two openings equal. */
export const openingPayment = ({
  openingAmount,
  selectedBranch,
  selectedDepositToOpen,
}: DepositRoutes['VerificationScreen']): Payment => ({
  amount: Number(openingAmount),
  to: [`${selectedBranch.code}-${selectedDepositToOpen.depositType}-`],
  isLookedFor: () => isOrderLookedFor(SUBJECT),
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
  void refreshBusinesses();
  return true;
}

async function refreshBusinesses() {
  const companies = await getCompanyList();
  if (companies?.success && companies.items?.length) businessStore.refreshBusinessDataSilently(companies.items);
}

/**
 * Looks for the deposit that an order has opened. Another may have been opened meanwhile: branch and kind stand in a
 * deposit's number, and what it was opened with is the first line of its statement.
 */
async function findOpened(request: DepositOpeningRequest, known: Set<string>) {
  const reply = await getDeposits(id);
  // Without the list of earlier deposits a new one can't be recognised.
  if (!reply?.success || !known.has(request.withdrawableDeposit)) return reply && { success: reply.success };
  for (const { depositNumber } of reply.data?.result?.depositBeans ?? []) {
    const [branch, kind] = depositNumber.split('-').map(Number);
    if (known.has(depositNumber) || branch !== Number(request.branchCode) || kind !== request.depositType) continue;
    const statement = await getDepositStatement(id, depositNumber, 0, { order: 'ASC' });
    if (!statement?.success) return undefined;
    const firstAmount = statement.data?.result?.statementBeans?.at(0)?.transferAmount;
    if (firstAmount === Number(request.withdrawableAmount)) return { success: true, depositNumber };
  }
  return { success: true };
}

/**
 * Opens a deposit, and connects it with the business for which that was begun, whichever is selected by then. The reply is
 * the bank's; `isConnected` is false when the deposit is open and the business doesn't show it.
 */
export function useOpenDeposit() {
  const { selectedBusinessId, selectedBankDetailsObj } = businessStore;
  const orderOnce = useOrderOnce<Opened>(SUBJECT);
  return async (
    request: DepositOpeningRequest,
  ): Promise<ApiEnvelope<Opened & { isConnected?: boolean }> | undefined> => {
    const known = new Set(bankSession.state.allDeposits.map(({ depositNumber }) => depositNumber));
    const reply = await orderOnce(
      () => openDeposit(id, request),
      () => findOpened(request, known),
      ({ depositNumber }) => depositNumber !== undefined && { data: { result: depositNumber } },
      request,
    );
    if (!reply?.success) return reply;
    logEvent('pelora_deposit_opened');
    sendAttributionEvent('f6qz2k');
    const depositNumber = reply.data?.result;
    const isConnected =
      depositNumber !== undefined && (await connect(selectedBusinessId, selectedBankDetailsObj._id, depositNumber));
    return { ...reply, isConnected };
  };
}
