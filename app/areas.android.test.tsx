import { AppState } from 'react-native';
import { act } from 'react-test-renderer';
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { QueryClientProvider } from '@tanstack/react-query';
import { openAuthSession } from '@/core/platform/authSession';
import { appQueryClient } from '@/core/queryClient';
import { preferencesStore } from '@/core/stores/preferences';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { BankContenxtProvider } from '@/session/BankContext';
import { AndroidPhone } from '@/testing/androidPhone';
import { collectComplaints } from '@/testing/collectComplaints';
import { passBankLogin } from '@/testing/passBankLogin';
import { testLanguage } from '@/testing/testLanguage';
import { signIn, testBackend } from '@/testing/testSession';
import { PortalHost } from '@/ui/look/Portal';
import type { PageDestination } from '@/ui/pages/pageNavigation';
import Root from './navigation/Root';

jest.mock('@/core/platform/authSession', () => ({ canHostAuthSession: async () => true, openAuthSession: jest.fn() }));

const phone = new AndroidPhone();
const container = createNavigationContainerRef();
const complaints = collectComplaints();
testBackend();

beforeAll(async () => {
  await signIn('maryam@pelora.example', 'business-toranj');
  preferencesStore.updateIsBankEnabled(true);
  await phone.show(
    <QueryClientProvider client={appQueryClient}>
      <LanguageContext value={testLanguage}>
        <BankContenxtProvider>
          <PortalHost>
            <NavigationContainer ref={container}>
              <Root />
            </NavigationContainer>
          </PortalHost>
        </BankContenxtProvider>
      </LanguageContext>
    </QueryClientProvider>,
  );
});
afterAll(() => phone.close());

/** What has gone wrong since it was asked for last. */
function newFaults() {
  const faults = [...phone.faults, ...complaints.splice(0)];
  phone.faults.clear();
  return faults;
}

const open = (...destination: PageDestination) =>
  act(async () => {
    if (container.getRootState()!.routes.length > 1) container.dispatch(StackActions.popToTop());
    container.navigate(...destination);
  });

/** The main page of each area, and a text that it shows once its data is there. */
test.each<[content: string, destination: PageDestination]>([
  ['INV1003', ['Tabs', { screen: 'InvoiceDashboardScreen' }]],
  ['کارگاه دم‌آوری قهوه', ['Tabs', { screen: 'PeloraPayDashboardScreen' }]],
  [t('GENERAL_LEDGER_HISTORY'), ['Tabs', { screen: 'BookKeepingMainScreen' }]],
  ['لیلا صفوی', ['AddClientStack', { screen: 'ClientsScreen' }]],
  ['کلوچه زنجبیلی', ['AddItemStack', { screen: 'ItemsScreen' }]],
  ['INV1022', ['AddInvoiceStack', { screen: 'InvoicesScreen' }]],
  [t('SELECT_CUSTOMER'), ['AddInvoiceStack', { screen: 'AddInvoiceScreen' }]],
  ['EST508', ['AddInvoiceStack', { screen: 'EstimatesScreen' }]],
  ['چاپ و بسته‌بندی آرمان', ['AddInvoiceStack', { screen: 'PurchaseInvoiceScreen' }]],
  ['INV1028', ['AddInvoiceStack', { screen: 'DeliveryNotesScreen' }]],
  [t('SELECT_CUSTOMER'), ['AllocatedReceiptScreen']],
  ['پیک و ارسال', ['AddExpenseStack', { screen: 'ExpensesScreen' }]],
  ['دارایی‌های جاری', ['BookKeepingStack', { screen: 'CoATabNavigator' }]],
  [t('creditAmount'), ['BookKeepingStack', { screen: 'JournalLedgerScreen' }]],
  ['بانک ملی', ['BookKeepingStack', { screen: 'CheckReceived' }]],
  [t('OPENING_ASSET_TOTAL'), ['BookKeepingStack', { screen: 'OpeningBalanceScreen' }]],
  [t('FLOW_DEBIT'), ['BookKeepingStack', { screen: 'TrialBalanceScreen' }]],
  ['قهوه ترکیبی', ['ReportsStack', { screen: 'SalesReportScreen' }]],
  ['شمارش موجودی فنجان‌ها', ['TaskManagerScreen']],
  [t('appLanguage'), ['PreferencesScreen']],
  ['گزارش فصل آماده است', ['InboxScreen']],
  [t('continue'), ['OpenAccountStack', { screen: 'OpeningNewAccountSteps' }]],
  [t('BUSINESS_DEPOSIT'), ['OpenAccountStack', { screen: 'OpeningNewAccountStepsManual' }]],
])('on Android "%s" is on %j', async (content, destination) => {
  await open(...destination);
  await phone.see(content);
  expect(newFaults()).toEqual([]);
});

test('on Android the bank opens once its user has signed in there', async () => {
  jest.mocked(openAuthSession).mockImplementation((address) => passBankLogin(address));
  // The app counts as being in front again after the bank's page.
  Object.assign(AppState, { currentState: 'active' });
  await open('Tabs', { screen: 'BankStack' });
  await phone.type(t('NATIONAL_CODE'), '0012345679');
  await phone.press(t('BANK_OAUTH_LOGIN'));
  await phone.press(t('DEPOSITS'));
  await phone.see('110-810-1034567-1');
  for (const [content, screen] of [
    [t('DESTINATION_CARD'), 'CardToCardMainScreen'],
    ['برق انبار', 'BillDashboardScreen'],
    [t('SAYAD_ID'), 'SayadInquiryScreen01'],
    [t('ENTER_REFERRAL_CODE_TITLE'), 'ReferralCampaginScreen'],
  ] as const) {
    await open('BankingStack', { screen });
    await phone.see(content);
  }
  expect(newFaults()).toEqual([]);
});

test('on Android a printed page is shown as a PDF', async () => {
  const paper = { selectedTemplate: '<p>INV1001</p>', templateWidth: 595, templateHeight: 842 };
  await open('PdfStack', { screen: 'PdfPreview', params: paper });
  await phone.see('file:///page.pdf');
  expect(newFaults()).toEqual([]);
});
