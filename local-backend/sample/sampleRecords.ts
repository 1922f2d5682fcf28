/*
 * Fills one business with repeatable records: customers and items go in at once, and the returned
 * functions add the other kinds on request. Those that need a customer or an item take it from
 * rows shared through the closure, by a running index rather than by chance, so the same calls in
 * the same order make the same picks. Invoices and estimates derive their index from what is
 * already stored. The activity log is built from stored documents, so `addActivity` belongs after
 * the other calls.
 */
import { appointments } from '@/local-backend/appointments';
import { checks } from '@/local-backend/checks';
import { customers } from '@/local-backend/customers';
import { estimates } from '@/local-backend/estimates';
import { expenses } from '@/local-backend/expenses';
import { invoices } from '@/local-backend/invoices';
import { items } from '@/local-backend/items';
import { paymentGateways } from '@/local-backend/payments';
import { logActivity, type Business } from '@/local-backend/server/businesses';
import { DAY, dayStart, now } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';
import { taskLabels, tasks } from '@/local-backend/tasks';

/** What a sample business deals in, and with whom. */
export interface Trade {
  /**
   * Must not be empty: each document and check takes a customer from here.
   */
  customers: string[];
  /**
   * Must not be empty either, since each document has at least one line.
   */
  goods: [name: string, unit: string, price: number][];
  /**
   * Read by `addMoney` alone, for the expenses.
   */
  costs: [name: string, amount: number][];
  /**
   * Likewise for the incomes. An empty list makes `addMoney` throw as soon as its count is above
   * zero.
   */
  incomes: [name: string, amount: number][];
}

/** Half of the day is a due time as date pickers deliver it. */
const noon = (days: number) => dayStart(days) + DAY / 2;

/**
 * Starts again at the end of the list: index 7 of five entries gives entry 2. An empty list gives
 * undefined.
 */
const at = <Value>(list: Value[], index: number) => list[index % list.length];

/** Puts customers, items and documents into a business. Nobody finds two runs of it different, but for the dates. */
export function addSampleRecords(business: Business, trade: Trade, authors: string[]) {
  const companyId = business._id;
  const { settings } = business;
  // The mobile numbers step by 37, from 09125551000 to 09125551037 and on. The slice keeps the
  // last part at four digits, so the length stays right however many customers there are.
  const customerRows = trade.customers.map((customerDisplayName, index) => ({
    _id: newId(),
    companyId,
    customerDisplayName,
    mobile: `0912555${String(1000 + index * 37).slice(0, 4)}`,
  }));
  customers.push(...customerRows);
  const itemRows = trade.goods.map(([name, unit, unitPrice]) => ({ _id: newId(), companyId, name, unit, unitPrice }));
  items.push(...itemRows);

  // Quantities run 1, 2, 3, 4 and start again, independent of how many goods there are. Index 5
  // gives a quantity of 2.
  const lineOf = (index: number) => {
    const { _id, name, unit, unitPrice } = at(itemRows, index);
    const quantity = (index % 4) + 1;
    return { _id, name, unit, unitPrice, quantity, totalPrice: unitPrice * quantity };
  };
  // Shared by invoices and estimates. A document is created one to nine days before today, or
  // before its due day if that has passed: index 4 due in 10 days is created 5 days ago, and the
  // same one due 10 days ago is created 15 days ago.
  const documentOf = (index: number, dueInDays: number) => {
    // `_id` and `companyId` are taken out so that `customerInfo` holds only what describes the
    // customer.
    const { _id, companyId: _owner, ...customerInfo } = at(customerRows, index);
    // Indexes 0, 3, 6 and so on get a second line with the next item; the others have one.
    const lines = [lineOf(index), ...(index % 3 ? [] : [lineOf(index + 1)])];
    return {
      _id: newId(),
      companyId,
      customerId: _id,
      customerInfo,
      items: lines,
      createDate: noon(Math.min(dueInDays, 0) - (index % 9) - 1),
      dueDate: noon(dueInDays),
      total: lines.reduce((sum, { totalPrice }) => sum + totalPrice, 0),
    };
  };

  return {
    /** `paidShare` of the total is paid, `deliveredShare` of the goods delivered. */
    addInvoice(
      dueInDays: number,
      state: string,
      {
        paidShare = 0,
        deliveredShare = 0,
        deleted = false,
      }: Partial<Record<'paidShare' | 'deliveredShare', number>> & {
        /**
         * Written to the invoice only when true; otherwise the row has no such key.
         */
        deleted?: boolean;
      } = {},
    ) {
      // Counted before the push, deleted invoices included, so numbers run on from 1001 without
      // gaps or repeats within the business.
      const index = invoices.filter((invoice) => invoice.companyId === companyId).length;
      const { total, ...document } = documentOf(index, dueInDays);
      const ordered = document.items.reduce((sum, { quantity }) => sum + quantity, 0);
      // Rounded down to whole pieces. The first invoice orders 1 + 2 = 3, so a share of 0.5
      // delivers 1. A share too small for one piece leaves the invoice without a delivery note.
      const submittedQuantity = Math.floor(ordered * deliveredShare);
      invoices.push({
        ...document,
        invoiceNumber: `${settings.invoiceNumberPrefix}${1001 + index}`,
        state,
        totalInvoicePrice: total,
        payments: total * paidShare,
        deliveryNotes: submittedQuantity ? [{ submittedItems: [{ submittedQuantity }] }] : [],
        ...(deleted && { deleted }),
      });
    },
    addEstimate(dueInDays: number, state: string) {
      const index = estimates.filter((estimate) => estimate.companyId === companyId).length;
      // Shifted by two, so that the first estimate doesn't repeat the customer and lines of the
      // first invoice.
      const { total, ...document } = documentOf(index + 2, dueInDays);
      estimates.push({
        ...document,
        estimateNumber: `${settings.estimateNumberPrefix}${501 + index}`,
        state,
        totalEstimatePrice: total,
      });
    },
    addCheck(dueInDays: number, type: 'RECEIVED' | 'ISSUED', amount: number, issuerBank: string, issuerBranch: string) {
      // Counts the checks of all businesses, unlike invoices and estimates. Numbers therefore stay
      // distinct across businesses (482310, 482327, ...), but the customer picked depends on which
      // business was filled first.
      const index = checks.length;
      const { _id, customerDisplayName } = at(customerRows, index);
      checks.push({
        _id: newId(),
        companyId,
        type,
        status: type,
        customerId: _id,
        customerDisplayName,
        number: String(482_310 + index * 17),
        amount,
        issuerBank,
        issuerBranch,
        receivedDate: noon(dueInDays - 45),
        dueDate: noon(dueInDays),
        sendToBankDate: null,
      });
    },
    // Needs at least one label if there are titles, as each task reads the id of one. Authors and
    // labels are dealt out in turn, only the first task is bookmarked, and each next task is a day
    // older.
    addTasks(labels: string[], titles: [title: string, dueInDays: number][]) {
      const labelRows = labels.map((title) => ({ _id: newId(), companyId, title }));
      taskLabels.push(...labelRows);
      for (const [index, [title, days]] of titles.entries()) {
        tasks.push({
          _id: newId(),
          companyId,
          title,
          description: '',
          dueDate: noon(days),
          assignedUserId: [at(authors, index)],
          taskLabel: at(labelRows, index)._id,
          bookMarked: index === 0,
          completed: false,
          createDate: now() - (index + 1) * DAY,
        });
      }
    },
    /** Bookable in the morning and in the afternoon of each named day. */
    addAppointment(name: string, price: number, days: number[]) {
      // Each day yields one plan for each of these times, so three days make six plans.
      const times = [
        { startTime: '10:00', endTime: '11:30' },
        { startTime: '16:00', endTime: '17:30' },
      ];
      appointments.push({
        _id: newId(),
        companyId,
        name,
        appointmentPlans: days.flatMap((inDays) =>
          times.map((time) => ({ day: dayStart(inDays), ...time, price, capacity: 2, sessionDuration: 90 })),
        ),
      });
    },
    // Adds `count` expenses and then as many incomes, three days apart going back from today. Both
    // series start at 201 on each call, so a second call for the same business would repeat the
    // numbers.
    addMoney(count: number) {
      for (const isIncome of [false, true]) {
        for (let index = 0; index < count; index += 1) {
          const [name, amount] = at(isIncome ? trade.incomes : trade.costs, index);
          const prefix = isIncome ? settings.incomeNumberPrefix : settings.expenseNumberPrefix;
          expenses.push({
            _id: newId(),
            companyId,
            name,
            description: name,
            [isIncome ? 'incomeNumber' : 'expenseNumber']: `${prefix}${201 + index}`,
            date: noon(-index * 3),
            createDate: noon(-index * 3),
            amount,
            tax: 0,
            currency: settings.currencyCode,
            isIncome,
          });
        }
      }
    },
    addPaymentMethod(title: string, cardNumber: string, iban: string) {
      paymentGateways.push({
        _id: newId(),
        companyId,
        title,
        active: true,
        type: 'OFFLINE_PAYMENT',
        cardNumber,
        accountNumber: '',
        iban,
        limited: false,
        limitedValue: null,
      });
    },
    /** What the documents at hand have been through, and by whom. `formerMember` is no longer in the business. */
    addActivity(formerMember: string) {
      const ofBusiness = (row: { companyId: string }) => row.companyId === companyId;
      // Entries lie seven hours apart, going back from now, with authors in turn. The first and
      // every third after it is a CREATE, the others are UPDATEs.
      const log = (kind: Parameters<typeof logActivity>[1], references: Parameters<typeof logActivity>[4][]) => {
        for (const [index, reference] of references.entries()) {
          const action = index % 3 ? 'UPDATE' : 'CREATE';
          logActivity(companyId, kind, action, at(authors, index), reference, now() - index * 7 * 60 * 60_000);
        }
      };
      // In the order they were added. The entries below name the first three, so the business
      // needs at least three invoices.
      const numbers = invoices.filter(ofBusiness).map(({ invoiceNumber }) => invoiceNumber);
      // Twenty entries whatever the number of invoices: with eight, the ninth entry names the
      // first invoice again.
      log(
        'INVOICE',
        Array.from({ length: 20 }, (_, index) => ({ invoiceNumber: at(numbers, index) })),
      );
      logActivity(companyId, 'INVOICE', 'DELETE', authors[0], { invoiceNumber: numbers[0] }, now() - 3 * DAY);
      logActivity(companyId, 'INVOICE', 'CREATE', formerMember, { invoiceNumber: numbers[1] }, now() - 30 * DAY);
      const info = { creatorUserId: authors[0] };
      // Here the creator's id is empty, and `info` names the user instead.
      logActivity(companyId, 'INVOICE', 'CREATE', '', { invoiceNumber: numbers[2], info }, now() - 31 * DAY);
      // Only invoices have a field of their own in a log entry; the other kinds carry their number
      // or name inside `info`.
      log(
        'ESTIMATE',
        estimates.filter(ofBusiness).map(({ estimateNumber }) => ({ info: { estimateNumber } })),
      );
      log(
        'ITEM',
        itemRows.map(({ name }) => ({ info: { name } })),
      );
      log(
        'CUSTOMER',
        customerRows.map(({ customerDisplayName }) => ({ info: { customerDisplayName } })),
      );
      const money = expenses.filter(ofBusiness);
      log(
        'EXPENSE',
        money.filter(({ isIncome }) => !isIncome).map(({ expenseNumber }) => ({ info: { expenseNumber } })),
      );
      log(
        'INCOME',
        money.filter(({ isIncome }) => isIncome).map(({ incomeNumber }) => ({ info: { incomeNumber } })),
      );
    },
  };
}
