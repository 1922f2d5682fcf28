import { feeOf } from '@/features/transfers/shared/transferMethods';
import type { Kept } from '@/local-backend/server/records';
import type { BankCustomer } from './customers';
import { bankDeposits, moveMoney } from './ledger';
import { nameOf, type Payee } from './owners';

/** The name of each way of transfer on statements. */
const names = { SATNA: 'ساتنا', PAYA: 'پایا', POL: 'پل', INTERNAL: 'سپرده به سپرده', CARD: 'کارت به کارت' };

type Way = keyof typeof names;

interface Payment {
  way: Way;
  from: {
    customer: Kept<BankCustomer>;
    depositNumber: string;
    /** What the other side sees of it. */ shownAs?: string;
  };
  to: Payee;
  /** The destination as it was asked for. */
  number: string;
  amount: number;
  comment?: string;
  /** For the statement of the destination. */
  toComment?: string;
}

/** The bank's fee, as the app has shown it. Transfers between deposits of one customer are free. */
export function feeFor({ way, from, to, amount }: Pick<Payment, 'way' | 'from' | 'to' | 'amount'>): number {
  if (way === 'CARD') return 0;
  if (way !== 'INTERNAL') return feeOf(way, amount);
  return bankDeposits.get(to.account)?.cif === from.customer._id ? 0 : 1000;
}

/** Moves the money, and names each side and the way on the other's statement. The order's code has been used up before. */
export function pay(payment: Payment) {
  const { way, from, to, number, amount, comment, toComment } = payment;
  const fee = feeFor(payment);
  const line = (direction: string, name: string, account: string, note = '') =>
    [`انتقال ${names[way]} ${direction} ${name}`, account, note].filter(Boolean).join('، ');
  const { referenceNumber } = moveMoney({
    from: from.depositNumber,
    to: to.account,
    amount,
    fee,
    description: line('به', nameOf(to), number, comment),
    toDescription: line('از', nameOf(from.customer), from.shownAs ?? from.depositNumber, toComment),
    feeDescription: `کارمزد انتقال ${names[way]}`,
  });
  return { referenceNumber, fee };
}
