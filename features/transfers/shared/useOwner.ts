import { useEffect, useState } from 'react';
import { useQuery } from '@tanstack/react-query';
import { getIbanInfo, getOwner, type DestinationType, type OwnerInquiryRequest } from '@/api/bankTransfers';
import { appQueryClient } from '@/core/queryClient';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { bankKey, bankReadRules } from '@/features/banking/shared/connection/bankQuery';
import { isKnown } from '@/features/banking/shared/deposits/isKnown';
import { bankSession } from '@/session/bankSession';
import { isWholeCardNumber, isWholeIban } from '@/ui/fields/accountNumbers';
import { ToastItAlert, toastStore } from '@/ui/toasts/toasts';
import { fullName } from './receiptTexts';
import { isDepositNumber, isPartnerIban } from './transferRules';

export interface Owner {
  /** One of them may be empty: companies have one name only. */
  firstName: string;
  lastName: string;
  /** Both. */
  name: string;
  /** Of a card: what the bank calls this look-up. */
  twoPhaseReferenceCode?: string;
  /** Of an IBAN. */
  bankName?: string;
  /** Of an IBAN of the partner bank: the number of its deposit. */
  destinationDeposit?: string;
}

/** Waits, as a deposit's number can be valid before it is typed to its end. */
const WAIT_MS = { CARD: 0, IBAN: 0, DEPOSIT: 700 };

const isWhole = { CARD: isWholeCardNumber, IBAN: isWholeIban, DEPOSIT: isDepositNumber };

function toOwner(
  { firstName = '', lastName = '' }: { firstName?: string; lastName?: string } = {},
  type?: DestinationType,
): Owner {
  const name = fullName(firstName, lastName);
  if (!name) throw new Error(type === 'DEPOSIT' ? 'NO_DEPOSIT_FOUND' : 'problem');
  return { firstName, lastName, name };
}

async function findByIban(iban: string): Promise<Owner> {
  const { data } = await expectSuccess(getIbanInfo(businessStore.selectedBankDetailsObj.bankId, iban));
  const { ownersInfo, bankName, traditionalNumber } = data?.result ?? {};
  // A transfer inside the bank needs the deposit's number.
  if (isPartnerIban(iban) && !traditionalNumber) throw new Error('IBAN_NOT_VALID');
  return { ...toOwner(ownersInfo?.[0]), bankName, destinationDeposit: traditionalNumber };
}

const inquiries: Record<DestinationType, (number: string) => OwnerInquiryRequest> = {
  CARD: (number) => ({ destinationPan: number.replaceAll('-', '') }),
  IBAN: (ibanNumber) => ({ ibanNumber }),
  DEPOSIT: (depositNumber) => ({ depositNumber }),
};

async function findOwner(type: DestinationType, number: string, isNameOnly: boolean): Promise<Owner> {
  if (type === 'IBAN' && !isNameOnly) return findByIban(number);
  let request = inquiries[type](number);
  if (type === 'CARD' && !isNameOnly) {
    const pan = bankSession.state.allCards[0]?.pan;
    if (!pan) throw new Error('YOU_HAVE_NO_ACTIVE_CARD');
    request = { ...request, pan };
  }
  const { data } = await expectSuccess(getOwner(businessStore.selectedBankDetailsObj.bankId, request));
  return { ...toOwner(data?.result, type), twoPhaseReferenceCode: data?.result?.twoPhaseReferenceCode };
}

const failureText = ({ message }: Error) =>
  t(message.includes('ValidatorWSException') ? 'IBAN_NOT_VALID' : message || 'problem');

interface OwnerOptions {
  /** Shows why nobody was found in a toast as well. */
  isTold?: boolean;
  /** Looks up only the name, which works without a card of one's own. */
  isNameOnly?: boolean;
}

/**
 * Whose card, deposit or IBAN a number is, asked for once it is whole: `useOwner('IBAN', iban)`. The owner always belongs
 * to this very number. One that wasn't found is asked for again after another number, after `forget`, which the field's
 * clear button calls, or when the screen opens anew, but not when its last digit is typed again. The screen has one's own
 * cards loaded. For observers.
 */
export function useOwner(
  type: DestinationType,
  number: string,
  { isTold = false, isNameOnly = false }: OwnerOptions = {},
) {
  const isComplete = isWhole[type](number);
  /** The bank wants to know one of the user's own cards, and nobody knows yet whether there are any. */
  const isWaiting = type === 'CARD' && !isNameOnly && !bankSession.state.allCards.length && !isKnown('cards');
  const wait = WAIT_MS[type];
  const [asked, setAsked] = useState({ type, number: '' });
  const isAsked = asked.type === type && asked.number === number;
  if (isComplete && !isAsked && !wait) setAsked({ type, number });
  useEffect(() => {
    if (!isComplete || isAsked || !wait) return undefined;
    const timer = setTimeout(() => setAsked({ type, number }), wait);
    return () => clearTimeout(timer);
  }, [isComplete, isAsked, wait, type, number]);

  const { data, error } = useQuery({
    queryKey: bankKey('owner', asked.type, asked.number, isNameOnly),
    queryFn: () => findOwner(asked.type, asked.number, isNameOnly),
    ...bankReadRules,
    enabled: asked.number !== '' && !isWaiting,
    staleTime: Infinity,
    retryOnMount: false,
  });
  useEffect(() => removeAnswers, []);
  const forget = () => {
    removeAnswers();
    setAsked({ type, number: '' });
  };
  const failure = isAsked && error ? failureText(error) : '';
  useEffect(() => {
    if (!isTold || !failure) return undefined;
    ToastItAlert(failure);
    // It says nothing of the number that is typed next.
    return () => toastStore.removeMessage(failure);
  }, [isTold, failure]);

  const owner = isAsked ? data : undefined;
  return { owner, isLoading: isComplete && !isWaiting && !owner && !failure, failure, forget };
}

const removeAnswers = () => appQueryClient.removeQueries({ queryKey: bankKey('owner') });
