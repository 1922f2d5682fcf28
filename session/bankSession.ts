import { makeAutoObservable, observableRef } from 'mobx';
import type { CardBean } from '@/api/bankCards';
import type { DepositBean } from '@/api/bankDeposits';
import type { BillKind, BusinessUserBankAccount } from '@/core/stores/types';
import type { TextKey } from '@/core/texts/tables';

/** One bill that is about to be paid: a whole one, or the chosen term of a phone bill. */
export interface BillToPay {
  type: BillKind;
  billName?: string;
  BillID?: string;
  PaymentID?: string;
  /** Rials. */
  Amount?: number;
  /** Of bills of no special kind. */
  billId?: string;
  payId?: string;
  /** The bank knows it as paid: by an order whose answer got lost, or by somebody else. */
  wasPaid?: boolean;
}

/** Screens add fields of their own to a draft; a reset drops them. */
type Draft<T> = T & Record<string, unknown>;

const cardToCardDefault = {
  /** As typed. */
  amount: '',
  /** The destination card's 16 digits. */
  destination: '',
  destinationType: 'PAN',
  pinType: 'EPAY',
  /** What the destination inquiry returns, carried into the transfer. */
  twoPhaseReferenceCode: '',
  sourceCard: {} as Partial<CardBean>,
  ownerName: '',
  ownerFirstName: '',
  ownerLastName: '',
};

const externalTransferDefault = {
  destinationDepositOwner: '',
  amount: '',
  description: '',
  transferDescription: '',
  destinationIban: '',
  receiverName: '',
  receiverFamily: '',
  reasonCode: '',
  ownerName: '',
  sourceDeposit: {} as Partial<DepositBean>,
  reasonTitle: '',
  /** The number of a destination in the partner bank. */
  destinationDeposit: undefined as string | undefined,
  isInternal: undefined as boolean | undefined,
};

const internalTransferDefault = {
  amount: '',
  sourceComment: '',
  destinationComment: '',
  destinationDeposit: '',
  ownerName: '',
  ownerFirstName: '',
  ownerLastName: '',
  sourceDeposit: {} as Partial<DepositBean>,
  reasonCode: '',
  reasonTitle: '',
};

export type CardToCardData = Draft<typeof cardToCardDefault>;
export type ExternalTransferData = Draft<typeof externalTransferDefault>;
export type InternalTransferData = Draft<typeof internalTransferDefault>;

/** The title of a wizard, or of a page with what tells it from others of its kind, such as the line of a statement. */
export type PageAtBank = TextKey | `${TextKey} ${string}`;

const emptyState = () => ({
  bankAccounts: [] as BusinessUserBankAccount[],
  selectedAccountCards: [] as CardBean[],
  selectedAccountDeposits: [] as DepositBean[],
  allDeposits: [] as DepositBean[],
  allCards: [] as CardBean[],
  /** The deposits were read, but the cards couldn't be. */
  haveCardsFailed: false,
  cardToCardData: { ...cardToCardDefault } as CardToCardData,
  externalTransferData: { ...externalTransferDefault } as ExternalTransferData,
  internalTransferData: { ...internalTransferDefault } as InternalTransferData,
  billsToPay: [] as BillToPay[],
  /** The input at the steps of other wizards, by the wizard's title and the step's number. Pages without steps use 0. */
  wizards: {} as Partial<Record<PageAtBank, readonly unknown[]>>,
  /** The transfer may have been sent. The session's end then drops it, as the user could otherwise send it twice. */
  isPerhapsSent: false,
});

export type BankState = ReturnType<typeof emptyState>;

const customersOwn = [
  'selectedAccountCards',
  'selectedAccountDeposits',
  'allDeposits',
  'allCards',
  'haveCardsFailed',
] as const;
const singleTransfers = ['cardToCardData', 'externalTransferData', 'internalTransferData'] as const;

/** What the bank screens share, in memory only. It lies outside the view tree so that signing out can empty it. */
class ObservableBankSession {
  state: BankState = emptyState();
  /** What is still to be sent in other businesses, by their ids. */
  private laidAside: Record<string, BankState> = {};

  constructor() {
    makeAutoObservable<this, 'laidAside'>(this, { state: observableRef, laidAside: false });
  }

  /** Takes the new value, or a function that makes it of the current one. */
  set<K extends keyof BankState>(field: K, value: BankState[K] | ((current: BankState[K]) => BankState[K])) {
    this.state = { ...this.state, [field]: typeof value === 'function' ? value(this.state[field]) : value };
  }

  reset(...fields: (keyof BankState)[]) {
    const empty = emptyState();
    this.state = { ...this.state, ...Object.fromEntries(fields.map((field) => [field, empty[field]])) };
  }

  /**
   * Empties all drafts that mustn't be sent twice. The pages beside the wizards, such as notes, stay, and so do the bills to
   * pay: the bank takes money for each of them once.
   */
  resetDrafts() {
    // What was sent may have been written in a business that isn't open any more.
    this.laidAside = {};
    const pages = Object.entries(this.state.wizards).filter(([, steps]) => steps?.[0] !== undefined);
    this.reset(...singleTransfers, 'isPerhapsSent');
    this.set('wizards', Object.fromEntries(pages));
  }

  /**
   * Empties the customer's bank data and the drafts. The connections stay, as their own screens remove them. So do a
   * group of transfers, the bills to pay and other wizards: users who look something up elsewhere would have to type
   * them again.
   */
  resetBankContext() {
    if (this.state.isPerhapsSent) this.resetDrafts();
    this.reset(...customersOwn, ...singleTransfers);
  }

  /**
   * Empties what was read for this customer. Drafts and the bills to pay stay, so that the user can go on with them
   * after signing in again. Of the accounts that pay only the numbers are kept: see `findSources`.
   */
  forgetCustomer() {
    if (this.state.isPerhapsSent) this.resetDrafts();
    this.reset(...customersOwn);
    this.set('cardToCardData', ({ sourceCard: { pan }, ...draft }) => ({ ...draft, sourceCard: { pan } }));
    for (const name of ['externalTransferData', 'internalTransferData'] as const) {
      this.set(name, ({ sourceDeposit: { depositNumber }, ...draft }) => ({
        ...draft,
        sourceDeposit: { depositNumber },
      }));
    }
  }

  /** Gives a transfer back the account that it was to be paid from, if whoever has signed in since has it too. */
  findSources() {
    const { selectedAccountCards, selectedAccountDeposits, cardToCardData } = this.state;
    const { pan, cardStatus } = cardToCardData.sourceCard;
    const sourceCard = selectedAccountCards.find((card) => card.pan === pan);
    if (sourceCard && !cardStatus) this.set('cardToCardData', (draft) => ({ ...draft, sourceCard }));
    for (const name of ['externalTransferData', 'internalTransferData'] as const) {
      const { depositNumber, depositStatus } = this.state[name].sourceDeposit;
      const sourceDeposit = selectedAccountDeposits.find((deposit) => deposit.depositNumber === depositNumber);
      if (sourceDeposit && !depositStatus) this.set(name, (draft) => ({ ...draft, sourceDeposit }));
    }
  }

  /** Goes over to another business. What was being written in the first is there again after the way back. */
  changeBusiness(from: string, to: string) {
    this.forgetCustomer();
    this.laidAside[from] = { ...this.state, bankAccounts: [] };
    this.state = this.laidAside[to] ?? emptyState();
  }

  clear() {
    this.laidAside = {};
    this.state = emptyState();
  }
}

export const bankSession = new ObservableBankSession();
