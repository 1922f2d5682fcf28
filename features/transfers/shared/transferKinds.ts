import type { CardBean } from '@/api/bankCards';
import type { DepositBean } from '@/api/bankDeposits';
import type { DestinationType, NewDestination } from '@/api/bankTransfers';
import type { TextKey } from '@/core/texts/tables';
import { newestDeposit } from '@/features/banking/shared/deposits/chosenDeposit';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { bankSession, type BankState } from '@/session/bankSession';
import { bareNumber, canPayFrom, isPartnerIban, isSameNumber } from './transferRules';
import type { Owner } from './useOwner';

export type TransferField =
  | 'amount'
  | 'save'
  | 'reason'
  | 'transferDescription'
  | 'sourceComment'
  | 'destinationComment';

type DraftName = 'cardToCardData' | 'externalTransferData' | 'internalTransferData';

/** Where the money goes, as the form shows it. */
interface ChosenDestination {
  number: string;
  ownerName: string;
}

/** What the forms, the choosers of a source and those of a destination differ in. */
interface TransferKind {
  title: TextKey;
  form: keyof TransferRoutes;
  draft: DraftName;
  /** Emptied when the form is left, however that happens. */
  drafts: readonly DraftName[];
  sourceTitle: TextKey;
  sourceScreen: keyof TransferRoutes;
  destinationTitle: TextKey;
  destinationHint: TextKey;
  destinationType: DestinationType;
  destinationScreen: keyof TransferRoutes;
  /** Below source and destination, in this order. */
  fields: readonly TransferField[];
  /** The chosen source, if money can be sent from it. */
  source: () => CardBean | DepositBean | undefined;
  destination: () => ChosenDestination;
  chooseDestination: (number: string, owner: Owner) => void;
  /** Why the transfer can't go on with this source and this destination. */
  fault: () => TextKey | undefined;
  /** The destination in the form in which it is saved. */
  toSave: () => NewDestination;
  /** Gives the next screen, and fills the draft that it works on. */
  next: () => keyof TransferRoutes;
}

/** Changes some fields of a draft. */
export const write = <Name extends DraftName>(name: Name, changes: Partial<BankState[Name]>) =>
  bankSession.set(name, (draft) => ({ ...draft, ...changes }));

const cardDraft = () => bankSession.state.cardToCardData;
const externalDraft = () => bankSession.state.externalTransferData;
const internalDraft = () => bankSession.state.internalTransferData;

function openDeposit(chosen: Partial<DepositBean>) {
  const deposit = newestDeposit(chosen);
  return canPayFrom(deposit) ? deposit : undefined;
}

/** The third group of a deposit's number is its holder's. */
const holderOf = (depositNumber = '') => depositNumber.split('-')[2];

/** A destination in the partner bank is paid by a transfer inside it, which takes over all but the reason. */
function handOver() {
  const draft = externalDraft();
  bankSession.reset('internalTransferData');
  write('internalTransferData', {
    amount: draft.amount,
    sourceComment: draft.transferDescription,
    destinationDeposit: draft.destinationDeposit ?? '',
    ownerName: draft.ownerName,
    ownerFirstName: draft.receiverName,
    ownerLastName: draft.receiverFamily,
    sourceDeposit: draft.sourceDeposit,
  });
}

export const transferKinds = {
  card: {
    title: 'CARD_TO_CARD',
    form: 'CardToCardMainScreen',
    draft: 'cardToCardData',
    drafts: ['cardToCardData'],
    sourceTitle: 'SOURCE_CARD',
    sourceScreen: 'CardToCardSourceScreen',
    destinationTitle: 'DESTINATION_CARD',
    destinationHint: 'DESTINATION_CARD_SELECT_DESCRIPTION',
    destinationType: 'CARD',
    destinationScreen: 'CardToCardDestinationScreen',
    fields: ['amount', 'save'],
    source: () => {
      const { sourceCard: chosen } = cardDraft();
      const card = bankSession.state.selectedAccountCards.find(({ pan }) => pan === chosen.pan) ?? chosen;
      return card.pan && card.cardStatus === 'OK' ? (card as CardBean) : undefined;
    },
    destination: () => ({ number: cardDraft().destination, ownerName: cardDraft().ownerName }),
    chooseDestination: (number, { name, firstName, lastName, twoPhaseReferenceCode = '' }) =>
      write('cardToCardData', {
        destination: bareNumber(number),
        ownerName: name,
        ownerFirstName: firstName,
        ownerLastName: lastName,
        twoPhaseReferenceCode,
      }),
    fault: () => {
      const { destination, sourceCard } = cardDraft();
      return isSameNumber(destination, sourceCard.pan) ? 'CANT_TRANSFER_TO_SAME_CARD' : undefined;
    },
    toSave: () => {
      const { destination, ownerName, ownerFirstName, ownerLastName } = cardDraft();
      return { type: 'CARD', accountNumber: bareNumber(destination), ownerName, ownerFirstName, ownerLastName };
    },
    next: () => 'CardToCardPinScreen',
  },
  external: {
    title: 'INTER_BANK_TRANSFER',
    form: 'ExternalTransferMainScreen',
    draft: 'externalTransferData',
    drafts: ['externalTransferData', 'internalTransferData'],
    sourceTitle: 'SOURCE_DEPOSIT',
    sourceScreen: 'ExternalTransferSourceScreen',
    destinationTitle: 'DESTINATION_IBAN',
    destinationHint: 'DESTINATION_IBAN_SELECT_DESCRIPTION',
    destinationType: 'IBAN',
    destinationScreen: 'ExternalTransferDestinationScreen',
    fields: ['amount', 'save', 'reason', 'transferDescription'],
    source: () => openDeposit(externalDraft().sourceDeposit),
    destination: () => ({
      number: externalDraft().destinationIban,
      ownerName: externalDraft().destinationDepositOwner,
    }),
    chooseDestination: (number, { name, firstName, lastName, destinationDeposit }) => {
      const destinationIban = `IR${bareNumber(number)}`;
      write('externalTransferData', {
        destinationIban,
        ownerName: name,
        destinationDepositOwner: name,
        receiverName: firstName,
        receiverFamily: lastName,
        destinationDeposit,
        isInternal: isPartnerIban(destinationIban),
      });
    },
    fault: () => {
      const { destinationIban, sourceDeposit } = externalDraft();
      return isSameNumber(destinationIban, sourceDeposit.ibanNumber) ? 'CANT_TRANSFER_TO_SAME_DEPOSIT' : undefined;
    },
    toSave: () => {
      const { destinationIban, ownerName, receiverName, receiverFamily } = externalDraft();
      return {
        type: 'IBAN',
        accountNumber: bareNumber(destinationIban),
        ownerName,
        ownerFirstName: receiverName,
        ownerLastName: receiverFamily,
      };
    },
    next: () => {
      if (!externalDraft().isInternal) return 'ExternalTransferMethodScreen';
      handOver();
      return 'InternalTransferVerifyScreen';
    },
  },
  internal: {
    title: 'DEPOSIT_TRANSFER',
    form: 'InternalTransferMainScreen',
    draft: 'internalTransferData',
    drafts: ['externalTransferData', 'internalTransferData'],
    sourceTitle: 'SOURCE_DEPOSIT',
    sourceScreen: 'InternalTransferSourceScreen',
    destinationTitle: 'DESTINATION_DEPOSIT',
    destinationHint: 'DESTINATION_DEPOSIT_SELECT_DESCRIPTION',
    destinationType: 'DEPOSIT',
    destinationScreen: 'InternalTransferDestinationScreen',
    fields: ['amount', 'reason', 'save', 'sourceComment', 'destinationComment'],
    source: () => openDeposit(internalDraft().sourceDeposit),
    destination: () => ({ number: internalDraft().destinationDeposit, ownerName: internalDraft().ownerName }),
    chooseDestination: (number, { name, firstName, lastName }) =>
      write('internalTransferData', {
        destinationDeposit: number,
        ownerName: name,
        ownerFirstName: firstName,
        ownerLastName: lastName,
      }),
    fault: () => {
      const { destinationDeposit, sourceDeposit, reasonCode } = internalDraft();
      if (destinationDeposit === sourceDeposit.depositNumber) return 'CANT_TRANSFER_TO_SAME_DEPOSIT';
      const holder = holderOf(destinationDeposit);
      // The bank allows transfers between deposits of one customer only for this reason.
      return reasonCode !== 'LMAP' && holder && holder === holderOf(sourceDeposit.depositNumber)
        ? 'SELECT_FINANCIAL_MANAGEMENT_FOR_REASON'
        : undefined;
    },
    toSave: () => {
      const { destinationDeposit, ownerName, ownerFirstName, ownerLastName } = internalDraft();
      return { type: 'DEPOSIT', accountNumber: destinationDeposit, ownerName, ownerFirstName, ownerLastName };
    },
    next: () => 'InternalTransferVerifyScreen',
  },
} as const satisfies Record<string, TransferKind>;

export type TransferKindName = keyof typeof transferKinds;
