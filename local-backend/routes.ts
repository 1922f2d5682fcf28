import { accountRoutes, sessionRoutes } from './account';
import { announcementRoutes } from './announcements';
import { appointmentRoutes } from './appointments';
import { appSettingRoutes } from './appSettings';
import { balanceRoutes } from './balances';
import { catalogueRoutes } from './catalogue';
import { chartOfAccountsRoutes } from './chartOfAccounts';
import { checkRoutes } from './checkRoutes';
import { companyRoutes } from './company';
import { customerRoutes } from './customers';
import { customerTotalRoutes } from './customerTotals';
import { customFieldRoutes } from './customFields';
import { deliveryNoteRoutes } from './deliveryNoteRoutes';
import { estimateRoutes } from './estimateRoutes';
import { expenseRoutes } from './expenses';
import { financialYearRoutes } from './financialYears';
import { homeRoutes } from './home';
import { invoiceRoutes } from './invoiceRoutes';
import { itemRoutes } from './items';
import { mediaRoutes } from './media';
import { paymentRoutes } from './paymentRoutes';
import { purchaseRoutes } from './purchaseRoutes';
import { registerRoutes } from './registers';
import { returnRoutes } from './returnRoutes';
import { open, type Route } from './server/router';
import { taskRoutes } from './tasks';
import { translationRoutes } from './translation';

/** One family of routes for each file of api/. An area adds its own here. */
const families = [
  accountRoutes,
  announcementRoutes,
  appointmentRoutes,
  appSettingRoutes,
  balanceRoutes,
  catalogueRoutes,
  chartOfAccountsRoutes,
  checkRoutes,
  companyRoutes,
  customerRoutes,
  customerTotalRoutes,
  customFieldRoutes,
  deliveryNoteRoutes,
  estimateRoutes,
  expenseRoutes,
  financialYearRoutes,
  homeRoutes,
  invoiceRoutes,
  itemRoutes,
  mediaRoutes,
  paymentRoutes,
  purchaseRoutes,
  registerRoutes,
  returnRoutes,
  taskRoutes,
];

export const routes: Route[] = [
  open.get('/', () => {}),
  ...sessionRoutes,
  ...translationRoutes,
  ...families.flatMap((family) => Object.values<Route>(family)),
];
