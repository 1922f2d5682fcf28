import type { AppNavigation, PageDestination } from '@/ui/pages/pageNavigation';

const home: PageDestination = ['Tabs', { screen: 'HomeScreen' }];

/** From the page keys of the server's announcements, menus and slides to the screens they mean. */
const pages = new Map<string | undefined, PageDestination>(
  Object.entries<PageDestination>({
    Reports: home,
    Home: home,
    Sales: ['AddInvoiceStack', { screen: 'InvoicesScreen' }],
    Invite: ['InviteStack'],
    Items: ['AddItemStack', { screen: 'ItemsScreen' }],
    CATALOG: ['AddItemStack', { screen: 'OnlineCatalogueScreen' }],
    ADD_ITEMS: ['AddItemStack', { screen: 'ItemsScreen', params: { createIsVisible: true } }],
    Clients: ['AddClientStack', { screen: 'ClientsScreen' }],
    ADD_CLIENTS: ['AddClientStack', { screen: 'ClientsScreen', params: { createIsVisible: true } }],
    ADD_INVOICE: ['AddInvoiceStack', { screen: 'AddInvoiceScreen', params: { shouldNavigateToItems: true } }],
    ADD_ESTIMATE: [
      'AddInvoiceStack',
      { screen: 'AddEstimateScreen', params: { invoiceType: 'ESTIMATE', shouldNavigateToItems: true } },
    ],
    ADD_EXPENSE: ['AddExpenseStack', { screen: 'AddExpenseScreen', params: { shouldNavigate: true } }],
    ADD_INCOME: ['AddIncomeStack', { screen: 'AddIncomeScreen', params: { shouldNavigate: true } }],
    Businesses: ['BusinessStack'],
    CREATE_BUSINESS: ['BusinessStack', { screen: 'BusinessListAddBusinessFirstScreen' }],
    BUSINESS_SETTINGS: ['BusinessStack', { screen: 'BusinessSettingsScreen' }],
    STAFF_MANAGEMENT: ['BusinessStack', { screen: 'StaffManagementScreen' }],
    Accounting: ['Tabs', { screen: 'BookKeepingMainScreen' }],
    PURCHASE_INVOICE: ['AddInvoiceStack', { screen: 'PurchaseInvoiceScreen' }],
    ADD_PURCHASE_INVOICE: [
      'AddInvoiceStack',
      { screen: 'AddPurchaseInvoiceScreen', params: { shouldNavigateToItems: true } },
    ],
    TASKS: ['TaskManagerScreen'],
    Preferences: ['PreferencesScreen'],
    Inbox: ['InboxScreen'],
    ACTIVE_SESSIONS: ['ActiveSessionsScreen'],
    PAYMENT_METHODS: ['BusinessStack', { screen: 'BusinessListScreen', params: { selectedTabIndex: 1 } }],
    // Campaigns have no screen of their own: they are about the customers.
    CrmCampaign: ['AddClientStack', { screen: 'ClientsScreen' }],
    BANKING: ['BankStack'],
    PELORA_PAY: ['Tabs', { screen: 'PeloraPayDashboardScreen' }],
  }),
);

/** Opens the page that a key of the server names; the home tab when the app doesn't know the key. */
export function handlePageNavigation(key: string | undefined, navigation: AppNavigation): void {
  navigation.navigate(...(pages.get(key) ?? home));
}
