import type { CardBean, CardStatus } from '@/api/bankCards';
import type { DepositBean } from '@/api/bankDeposits';
import { isPeloraDeposit, toDepositForm } from '@/features/banking/shared/numbers/bankNumbers';
import { forState } from '@/core/forState';

/** Stands among the cards for a deposit that may have one. */
export type RequestableCard = DepositBean & { requestable: true };
export type CardItem = CardBean | RequestableCard;

export const isRequestable = (item: CardItem): item is RequestableCard => 'requestable' in item;

/** The app's own deposits and their cards first, otherwise in the bank's order. */
export function ownKindFirst<T extends { depositNumber: string }>(items: readonly T[]): T[] {
  const isOwn = ({ depositNumber }: T) => isPeloraDeposit(depositNumber);
  return [...items.filter(isOwn), ...items.filter((item) => !isOwn(item))];
}

const isShown: Record<CardStatus, boolean> = { OK: true, BLOCKED: true, DISABLE: true, HOT: false, CLOSED: false };

/** The cards of connected deposits that are still good for something, each with what its deposit holds. */
export function cardsToShow(cards: readonly CardBean[], deposits: readonly DepositBean[]): CardBean[] {
  const shown = cards.flatMap((card) => {
    const deposit = deposits.find(({ depositNumber }) => depositNumber === toDepositForm(card.depositNumber));
    if (!deposit || !forState(isShown, card.cardStatus)) return [];
    return { ...card, balance: deposit.balance, availableBalance: deposit.availableBalance };
  });
  return ownKindFirst(shown);
}

/** The cards, then the app's own deposits without a card. A card that is blocked for good doesn't count. */
export function cardItems(
  cards: readonly CardBean[],
  deposits: readonly DepositBean[],
  allCards: readonly CardBean[],
): CardItem[] {
  const hasCard = (number: string) =>
    allCards.some(({ depositNumber, cardStatus }) => cardStatus !== 'HOT' && toDepositForm(depositNumber) === number);
  const missing = deposits.filter(({ depositNumber }) => isPeloraDeposit(depositNumber) && !hasCard(depositNumber));
  return [...ownKindFirst(cards), ...missing.map((deposit) => ({ ...deposit, requestable: true as const }))];
}
