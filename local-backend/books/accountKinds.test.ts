import {
  createAccountSlugFourthLevel,
  getQuickExpenseFrom,
  updateDefaultAccountMappings,
  type PostingRole,
} from '@/api/chartOfAccounts';
import { createCheck, getCheckList, updateCheckStatus } from '@/api/checks';
import { getVatReport } from '@/api/ledger';
import { getCreditorsPaginated, getDebitorsPaginated } from '@/api/payments';
import type { AccountSide } from '@/core/stores/types';
import { findNode } from '@/features/accounting/shared/coaTree';
import { customers } from '@/local-backend/customers/customers';
import { businesses, rowsOf } from '@/local-backend/server/businesses';
import { transaction } from '@/local-backend/server/records';
import { logIn, testBackend } from '@/testing/testSession';
import { chartOf, storedChart, toPath, yearsOf } from './charts';
import { companyOwners, vatAccounts } from './registers';
import { linesOf, postVoucher, roleLine } from './vouchers';

const backend = testBackend();
const shop = 'business-toranj';
const business = () => businesses.get(shop)!;

beforeEach(async () => {
  backend.reset();
  await logIn('maryam@pelora.example');
});

/** What people owe and are owed, what VAT has come and gone, and the cheques. */
async function standingIn(yearId: string) {
  const people = await Promise.all(
    [getDebitorsPaginated, getCreditorsPaginated].map(
      async (load) => (await load(shop, yearId, 0, 1000))!.itemInfo!.items,
    ),
  );
  const received = (await getCheckList(shop))!.itemInfo!.accountingReceivedNotesTotal;
  const issued = (await getCheckList(shop, 0, 'ISSUED'))!.itemInfo!.accountingIssuedNotesPayableTotal;
  return { people, received, issued, vat: (await getVatReport(shop, yearId))!.itemInfo!.items };
}

/** Adds an account for each of these roles, and has it lead there. */
async function leadElsewhere(yearId: string, roles: readonly PostingRole[]) {
  for (const role of roles) {
    const { generalType, subsidiaryType, detailedType, accountSlug } = storedChart(shop, yearId).paths[role];
    const parent = `${generalType}/${subsidiaryType}/${detailedType}`;
    const { accountType, debitCredit } = findNode(chartOf(shop, yearId), [...parent.split('/'), accountSlug])!;
    const slug = `${accountSlug}9`;
    await createAccountSlugFourthLevel(shop, yearId, parent, slug, debitCredit, accountType!, slug);
    const reply = await updateDefaultAccountMappings(shop, yearId, { [role]: toPath(`${parent}/${slug}`) });
    expect(reply?.message).toBe('COA_POSTING_DEFAULT_SAVED');
  }
}

/** Enters an amount for a record where a role leads. */
const enter = (yearId: string, role: PostingRole, amount: number, code: number) =>
  transaction(() =>
    postVoucher(business(), {
      ...{ createDate: 1, companyFinancialYearId: yearId },
      voucherItems: [
        roleLine(shop, yearId, role, 'DEBIT', amount, code),
        roleLine(shop, yearId, 'CLOSING_PNL_DEPOSITED', 'CREDIT', amount),
      ],
    }),
  );

test('another default account changes nothing that stands in the books, and what comes there later joins it', async () => {
  const [past, current] = yearsOf(business())
    .slice(-2)
    .map(({ _id }) => _id);
  const before = await standingIn(current);
  expect([before.people[0], before.people[1], before.vat].every((list) => list.length > 1)).toBe(true);
  expect([before.received, before.issued]).not.toContain(0);
  await leadElsewhere(current, [
    ...(['INVOICE_ACCOUNTS_RECEIVABLE', 'PURCHASE_INVOICE_PAYMENT_ACCOUNT_PAYABLE'] as const),
    ...(['PAYMENT_CHECK', 'OPENING_CHECK_ISSUED', 'INVOICE_OUTPUT_VAT', 'PURCHASE_INPUT_VAT'] as const),
  ]);
  expect(await standingIn(current)).toEqual(before);

  const owner = customers.get(rowsOf(business(), companyOwners)[0].customerId)!;
  const owed = async () =>
    (await standingIn(current)).people[0].find(({ customerId }) => customerId === owner._id)?.currentBalance ?? 0;
  const owedBefore = await owed();
  enter(current, 'INVOICE_ACCOUNTS_RECEIVABLE', 1_000_000, owner.accCode);
  // What an owner has put in stands under the same code, and is no debt.
  enter(current, 'OPENING_OWNER_EQUITY', 5_000_000, owner.accCode);
  expect(await owed()).toBe(owedBefore + 1_000_000);

  // The year before may have accounts that this one hasn't.
  await leadElsewhere(past, ['RETURN_ACCOUNTS_RECEIVABLE']);
  enter(past, 'RETURN_ACCOUNTS_RECEIVABLE', 2_000_000, owner.accCode);
  expect(await owed()).toBe(owedBefore + 3_000_000);
});

test('what shares an account is still told apart, and expenses are offered the account once', async () => {
  const { _id: yearId } = yearsOf(business()).at(-1)!;
  const before = await standingIn(yearId);
  const output = toPath('2/3000/3300/3301');
  const cheques = toPath('2/3000/3100/3102');
  await updateDefaultAccountMappings(shop, yearId, { PURCHASE_INPUT_VAT: output, PAYMENT_CHECK: cheques });
  const vat = rowsOf(business(), vatAccounts).find(({ vatRate }) => vatRate === 10)!;
  const enterVat = (module: string, side: AccountSide, amount: number) =>
    transaction(() =>
      postVoucher(business(), {
        ...{ createDate: 1, companyFinancialYearId: yearId, autoOptions: { module } },
        voucherItems: [
          roleLine(shop, yearId, 'PURCHASE_INPUT_VAT', side, amount, vat.accCode),
          roleLine(shop, yearId, 'CLOSING_PNL_DEPOSITED', side === 'DEBIT' ? 'CREDIT' : 'DEBIT', amount),
        ],
      }),
    );
  enterVat('INVOICE', 'CREDIT', 700);
  enterVat('INVOICE_PURCHASE', 'DEBIT', 300);
  const [{ _id: customerId }] = rowsOf(business(), customers);
  const facts = { type: 'RECEIVED', status: 'RECEIVED', number: '1', amount: 5_000_000, dueDate: Date.now() } as const;
  const { accCode } = (await createCheck({ ...facts, companyId: shop, customerId }))!.itemInfo!;
  enter(yearId, 'PAYMENT_CHECK', facts.amount, accCode!);

  const after = await standingIn(yearId);
  const totals = ({ vat: rows }: typeof before) => rows.map(({ totalAmount }) => totalAmount);
  const [received, paid, difference] = totals(before);
  expect(totals(after)).toEqual([received + 700, paid + 300, difference + 400]);
  expect([after.received, after.issued]).toEqual([before.received! + facts.amount, before.issued]);
  const offered = (await getQuickExpenseFrom(shop, yearId))!.itemInfo!.map(({ accountSlug }) => accountSlug);
  expect(offered).toEqual(['1101', '1102', '1103', '3102', '1201', '3101', '5101']);
});

test('a cheque of the year before can bounce though its account is missing in this one', async () => {
  const [past, current] = yearsOf(business())
    .slice(-2)
    .map(({ _id }) => _id);
  const total = async () => (await getCheckList(shop))!.itemInfo!.accountingReceivedNotesTotal;
  const before = await total();
  await leadElsewhere(past, ['PAYMENT_CHECK']);
  const [{ _id: customerId }] = rowsOf(business(), customers);
  const facts = { type: 'RECEIVED', status: 'RECEIVED', number: '1', amount: 5_000_000, dueDate: Date.now() } as const;
  const { _id, accCode } = (await createCheck({ ...facts, companyId: shop, customerId }))!.itemInfo!;
  enter(past, 'PAYMENT_CHECK', facts.amount, accCode!);
  expect(await total()).toBe(before! + facts.amount);
  expect((await updateCheckStatus(shop, _id, 'BOUNCED'))?.success).toBe(true);
  expect(await total()).toBe(before);
  expect(linesOf(shop, current).at(-1)).toMatchObject({ accountSlug: '1202', accountSlug2: String(accCode) });
});
