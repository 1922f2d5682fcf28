import { activitySample } from './activities';
import { bookSample } from './books';
import { checkSample } from './checks';
import { customerSample } from './customers';
import { estimateSample } from './estimates';
import { expenseSample } from './expenses';
import { grantSample } from './grants';
import { invoiceSample } from './invoices';
import { itemSample } from './items';
import { journalSample } from './journal';
import { paymentSample } from './payments';
import { purchaseSample } from './purchases';
import type { Sample } from './shop';
import { taskSample } from './tasks';

/** An area adds its sample here, after those whose records it uses. What happened to them all comes last. */
export const samples: Sample[] = [
  customerSample,
  itemSample,
  bookSample,
  journalSample,
  invoiceSample,
  estimateSample,
  checkSample,
  purchaseSample,
  taskSample,
  expenseSample,
  grantSample,
  paymentSample,
  activitySample,
];
