import type {
  AuthenticationInfo,
  CommissionPreviewRequest,
  DefineCustomerRequest,
  FirstDeposit,
} from '@/api/accountOpening';
import type { ChangeFact } from '@/core/request/openChanges';
import { t } from '@/core/translations/LanguageProvider';
import type { NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { joinAddress } from '@/features/banking/shared/cards/cardAddress';
import { leftToRightText } from '@/ui/look/leftToRight';

/** All that the steps have gathered. */
export type Gathered = NewAccountRoutes['NewAccountVerificationScreen'];

/** What the account is opened with, beside what the bank asks about the person. */
export const choicesOf = ({ selectedBranch, interestDay, registerCardInfo }: Gathered): ChangeFact[] => [
  { label: t('BRANCH'), value: `${selectedBranch.name} (${selectedBranch.code})` },
  { label: t('INTEREST_SETTLEMENT_DAY'), value: String(interestDay) },
  { label: t('CARD_RECEIVE_ADDRESS'), value: joinAddress(registerCardInfo), isBelow: true },
  { label: t('postalCode'), value: leftToRightText(registerCardInfo.postalCode) },
];

const firstDepositOf = ({ selectedDepositToOpen, selectedBranch, interestDay }: Gathered): FirstDeposit => ({
  currency: selectedDepositToOpen.currency,
  depositBranchCode: String(selectedBranch.code),
  depositType: selectedDepositToOpen.depositType,
  investmentDepositDto: { interestSettlementDay: interestDay },
});

/** The order that makes somebody a customer, without the fields that depend on the payment. */
export const definitionOf = (
  gathered: Gathered,
  authenticationInfo: AuthenticationInfo,
  {
    activateContactInfo,
    ...cards
  }: Pick<DefineCustomerRequest, 'activateContactInfo' | 'processPaymentCardInfo' | 'registerCardInfo'>,
): DefineCustomerRequest => {
  const { birthLocationCode, issueLocationCode, religionCode, jobTitleId } = gathered.customerInfo;
  return {
    activateContactInfo,
    authenticationInfo,
    createCustomerInfo: { birthLocationCode, issueLocationCode, jobCode: jobTitleId, religionCode },
    inaugurateDepositInfo: firstDepositOf(gathered),
    ...cards,
    trackingCode: authenticationInfo.rawData,
  };
};

/** The request for the price of that order. */
export const commissionRequestOf = (gathered: Gathered): CommissionPreviewRequest => ({
  activateContactBean: { activate: true },
  customerState: 'CREATE_CUSTOMER',
  inaugurateDepositBean: firstDepositOf(gathered),
  registerCardBean: gathered.registerCardInfo,
});
