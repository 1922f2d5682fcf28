import type { BankCustomerDetail } from '@/api/bankCustomer';
import type { DepositBean } from '@/api/bankDeposits';
import type { IpgBankInfo, IpgRequestType, LatestIpgRequest } from '@/api/gatewayRequests';
import { bankDateOffset, convertBankDateToMiliseconds } from '@/ui/dates/bankDates';
import { formatDate } from '@/ui/dates/dates';
import { findBranchNameByCode } from './branches';
import { emptyDraft, REQUEST_TYPES, type IpgRequestDraft } from './ipgRequestDraft';

/*
 * What an application begins with: the business's earlier one, or what the bank knows of its customer.
 */

/** As the bank's contract names it. */
const BANK_TITLE = 'اورسانا تاول';

/** Where the money goes. The number of a deposit begins with its branch. */
const accountOf = ({ depositNumber, ibanNumber }: DepositBean) => ({
  title: BANK_TITLE,
  ibanNumber: ibanNumber ?? '',
  accountNumber: depositNumber,
  branchCode: depositNumber.split('-')[0],
});

/** The earlier application of the same type. Money goes to the deposit that the business has now. */
export function restoredParts(requestType: IpgRequestType, latest: LatestIpgRequest, deposit: DepositBean) {
  const empty = emptyDraft();
  const { transactionFeePercent, transactionFeeMaxAmount, transactionMaxAmount, branchTitle } =
    latest.bankInformation ?? {};
  const account = accountOf(deposit);
  const isIndividual = requestType === REQUEST_TYPES.INDIVIDUAL;
  return {
    requestType,
    storeInfo: { ...empty.storeInfo, ...latest.storeInfo },
    contactPersonInfo: { ...empty.contactPersonInfo, ...latest.contactPersonInformation },
    ipgInfo: { ...empty.ipgInfo, ...latest.ipgInformation },
    taxInfo: { ...empty.taxInfo, ...latest.taxInformation },
    personalInfo: { ...empty.personalInfo, ...(isIndividual && latest.personalInfo) },
    businessInfo: { ...empty.businessInfo, ...(!isIndividual && latest.businessInfo) },
    bankInfo: {
      ...account,
      branchCode: Number(account.branchCode) || account.branchCode,
      transactionFeePercent: transactionFeePercent ?? '',
      transactionFeeMaxAmount: transactionFeeMaxAmount ?? '',
      transactionMaxAmount: transactionMaxAmount ?? '',
      branchTitle: branchTitle ?? '',
    },
    documents: {},
    hasRequestedBefore: true,
  };
}

/** An earlier application without what the user has saved since, unless that is of another deposit or another person. */
export function besideOwnParts(
  earlier: ReturnType<typeof restoredParts>,
  draft: IpgRequestDraft,
  ownParts: readonly string[],
): Partial<IpgRequestDraft> {
  const { nationalCode } = earlier.personalInfo;
  const others = [
    earlier.bankInfo.accountNumber !== draft.bankInfo.accountNumber && 'bankInfo',
    nationalCode && nationalCode !== draft.personalInfo.nationalCode && 'personalInfo',
  ];
  return Object.fromEntries(
    Object.entries(earlier).filter(([name]) => !ownParts.includes(name) || others.includes(name)),
  );
}

/** Fills in what is still empty. */
export function mergePersonalInfo<Part extends object>(written: Part, known: Partial<Part>): Part {
  const filled = Object.entries(known).filter(([name, value]) => value && !written[name as keyof Part]);
  return { ...written, ...Object.fromEntries(filled) };
}

const birthDateOf = ({ birthDate }: BankCustomerDetail) =>
  formatDate(convertBankDateToMiliseconds(birthDate), 'jYYYY-jMM-jDD', {
    language: 'fa',
    utcOffset: bankDateOffset(birthDate),
  });

/** A new application, which goes on from whatever the draft holds. Of companies the bank tells nothing. */
export function prefilledParts(
  requestType: IpgRequestType,
  draft: IpgRequestDraft,
  deposit: DepositBean,
  email: string,
  customer?: BankCustomerDetail,
): Partial<IpgRequestDraft> {
  const empty = emptyDraft();
  const account: Partial<IpgBankInfo> = accountOf(deposit);
  // Users can't type account numbers, so those of another account are dropped.
  const isSameAccount = draft.bankInfo.accountNumber === deposit.depositNumber;
  const parts = {
    requestType,
    storeInfo: mergePersonalInfo(draft.storeInfo, { email }),
    bankInfo: mergePersonalInfo(isSameAccount ? draft.bankInfo : empty.bankInfo, {
      ...account,
      branchTitle: findBranchNameByCode(account.branchCode ?? ''),
    }),
  };
  if (!customer) return parts;

  const { firstName, lastName, code, mobile, certificateSeries, certificateSerial = '' } = customer;
  const address = customer.addresses?.at(0);
  const phoneNumber = (address?.phoneNumber ?? '').slice(-8);
  const isSamePerson = draft.personalInfo.nationalCode === code;
  return {
    ...parts,
    personalInfo: mergePersonalInfo(isSamePerson ? draft.personalInfo : empty.personalInfo, {
      firstName,
      lastName,
      fatherName: customer.fatherName,
      birthDate: birthDateOf(customer),
      nationalCode: code,
      birthIssueCity: customer.birthLocation,
      identityNumber: customer.ssn,
      identitySerialNumber: certificateSeries ? `${certificateSeries}-${certificateSerial}` : certificateSerial,
      homeAddress: address?.postalAddress,
      phoneNumber,
      mobileNumber: mobile,
      postalCode: address?.postalCode,
    }),
    contactPersonInfo: mergePersonalInfo(draft.contactPersonInfo, {
      firstName,
      lastName,
      nationalId: code,
      mobileNumber: mobile,
      phoneNumber,
      email,
    }),
  };
}
