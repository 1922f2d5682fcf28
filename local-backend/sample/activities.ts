import { customers } from '@/local-backend/customers/customers';
import { estimates } from '@/local-backend/documents/estimates';
import { expenses } from '@/local-backend/expenses';
import { invoices } from '@/local-backend/documents/invoices';
import { items } from '@/local-backend/items';
import { logActivity, rowsOf, type ActivityKind } from '@/local-backend/server/businesses';
import { DAY, now } from '@/local-backend/server/clock';
import { at, type Sample, type Shop } from './shop';

/** What the records at hand have been through, and by whom. */
function addActivity({ business, authors, formerMember }: Shop) {
  const log = (kind: ActivityKind, references: Parameters<typeof logActivity>[4][]) => {
    for (const [index, reference] of references.entries()) {
      const action = index % 3 ? 'UPDATE' : 'CREATE';
      logActivity(business._id, kind, action, at(authors, index), reference, now() - index * 7 * 60 * 60_000);
    }
  };
  const numbers = rowsOf(business, invoices).map(({ invoiceNumber }) => invoiceNumber);
  log(
    'INVOICE',
    Array.from({ length: 20 }, (_, index) => ({ invoiceNumber: at(numbers, index) })),
  );
  logActivity(business._id, 'INVOICE', 'DELETE', authors[0], { invoiceNumber: numbers[0] }, now() - 3 * DAY);
  logActivity(business._id, 'INVOICE', 'CREATE', formerMember, { invoiceNumber: numbers[1] }, now() - 30 * DAY);
  const info = { creatorUserId: authors[0] };
  logActivity(business._id, 'INVOICE', 'CREATE', '', { invoiceNumber: numbers[2], info }, now() - 31 * DAY);
  log(
    'ESTIMATE',
    rowsOf(business, estimates).map(({ estimateNumber }) => ({ info: { estimateNumber } })),
  );
  log(
    'ITEM',
    rowsOf(business, items).map(({ name }) => ({ info: { name } })),
  );
  log(
    'CUSTOMER',
    rowsOf(business, customers).map(({ customerDisplayName }) => ({ info: { customerDisplayName } })),
  );
  const money = rowsOf(business, expenses);
  log(
    'EXPENSE',
    money.filter(({ isIncome }) => !isIncome).map(({ expenseNumber }) => ({ info: { expenseNumber } })),
  );
  log(
    'INCOME',
    money.filter(({ isIncome }) => isIncome).map(({ incomeNumber }) => ({ info: { incomeNumber } })),
  );
}

export const activitySample: Sample = { coffeeShop: addActivity, exportShop: addActivity };
