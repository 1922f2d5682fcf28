import { accountTexts } from './account';
import { accountOpeningTexts } from './accountOpening';
import { accountingTexts } from './accounting';
import { accountNamesTexts } from './accountNames';
import { balancesTexts } from './balances';
import { bankAccountTexts } from './bankAccount';
import { bankCardsTexts } from './bankCards';
import { bankingTexts } from './banking';
import { analyticalTagsTexts } from './analyticalTags';
import { bankSignInTexts } from './bankSignIn';
import { bankStatementsTexts } from './bankStatements';
import { banksTexts } from './banks';
import { billsTexts } from './bills';
import { businessTexts } from './business';
import { catalogueTexts } from './catalogue';
import { customerDetailsTexts } from './customerDetails';
import { customerFormTexts } from './customerForm';
import { customersTexts } from './customers';
import { deliveriesTexts } from './deliveries';
import { depositsTexts } from './deposits';
import { estimatesTexts } from './estimates';
import { expensesTexts } from './expenses';
import { gatewayTexts } from './gateway';
import { gatewayLinksTexts } from './gatewayLinks';
import { gatewayReportsTexts } from './gatewayReports';
import { gatewayRequestTexts } from './gatewayRequest';
import { homeTexts } from './home';
import { integrationsTexts } from './integrations';
import { invoiceDetailsTexts } from './invoiceDetails';
import { invoiceEditorTexts } from './invoiceEditor';
import { invoiceSharingTexts } from './invoiceSharing';
import { invoicesTexts } from './invoices';
import { itemsTexts } from './items';
import { journalTexts } from './journal';
import { journalEditorTexts } from './journalEditor';
import { kitTexts } from './kit';
import { ledgersTexts } from './ledgers';
import { onboardingTexts } from './onboarding';
import { paymentMethodsTexts } from './paymentMethods';
import { paymentsTexts } from './payments';
import { purchasesTexts } from './purchases';
import { reportsTexts } from './reports';
import { rolesTexts } from './roles';
import { sayadTexts } from './sayad';
import { serverTexts } from './server';
import { settingsTexts } from './settings';
import { sharedTexts } from './shared';
import { supportTexts } from './support';
import { tasksTexts } from './tasks';
import { transfersTexts } from './transfers';
import { treasuryTexts } from './treasury';

/** The texts of all areas, in one part that is fetched once the first screen stands. */
export const laterTexts = {
  ...accountTexts,
  ...accountOpeningTexts,
  ...accountingTexts,
  ...accountNamesTexts,
  ...balancesTexts,
  ...bankAccountTexts,
  ...bankCardsTexts,
  ...bankingTexts,
  ...analyticalTagsTexts,
  ...bankSignInTexts,
  ...bankStatementsTexts,
  ...banksTexts,
  ...billsTexts,
  ...businessTexts,
  ...catalogueTexts,
  ...customerDetailsTexts,
  ...customerFormTexts,
  ...customersTexts,
  ...deliveriesTexts,
  ...depositsTexts,
  ...estimatesTexts,
  ...expensesTexts,
  ...gatewayTexts,
  ...gatewayLinksTexts,
  ...gatewayReportsTexts,
  ...gatewayRequestTexts,
  ...homeTexts,
  ...integrationsTexts,
  ...invoiceDetailsTexts,
  ...invoiceEditorTexts,
  ...invoiceSharingTexts,
  ...invoicesTexts,
  ...itemsTexts,
  ...journalTexts,
  ...journalEditorTexts,
  ...ledgersTexts,
  ...kitTexts,
  ...onboardingTexts,
  ...paymentMethodsTexts,
  ...paymentsTexts,
  ...purchasesTexts,
  ...reportsTexts,
  ...rolesTexts,
  ...sayadTexts,
  ...serverTexts,
  ...settingsTexts,
  ...sharedTexts,
  ...supportTexts,
  ...tasksTexts,
  ...transfersTexts,
  ...treasuryTexts,
};
