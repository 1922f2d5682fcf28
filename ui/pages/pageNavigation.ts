import { DrawerActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';

/** The navigation object that every screen gets. */
export type AppNavigation = NavigationProp<ParamListBase>;

type Page = [route: string, screen?: string, params?: object];

const home: Page = ['Tabs', 'HomeScreen'];

/** From the page keys of the server's announcements, menus and slides to the screens they mean. */
const pages = new Map<string | undefined, Page>(
  Object.entries<Page>({
    Reports: home,
    Home: home,
    Sales: ['AddInvoiceStack', 'InvoicesScreen'],
    Invite: ['InviteStack'],
    Items: ['AddItemStack', 'ItemsScreen'],
    CATALOG: ['AddItemStack', 'OnlineCatalogueScreen'],
    ADD_ITEMS: ['AddItemStack', 'ItemsScreen', { createIsVisible: true }],
    Clients: ['AddClientStack', 'ClientsScreen'],
    ADD_CLIENTS: ['AddClientStack', 'ClientsScreen', { createIsVisible: true }],
    ADD_INVOICE: ['AddInvoiceStack', 'AddInvoiceScreen', { shouldNavigateToItems: true }],
    ADD_ESTIMATE: ['AddInvoiceStack', 'AddEstimateScreen', { invoiceType: 'ESTIMATE', shouldNavigateToItems: true }],
    ADD_EXPENSE: ['AddExpenseStack', 'AddExpenseScreen', { shouldNavigate: true }],
    ADD_INCOME: ['AddIncomeStack', 'AddIncomeScreen', { shouldNavigate: true }],
    Businesses: ['BusinessStack'],
    CREATE_BUSINESS: ['BusinessStack', 'BusinessListAddBusinessFirstScreen'],
    BUSINESS_SETTINGS: ['BusinessStack', 'BusinessSettingsScreen'],
    STAFF_MANAGEMENT: ['BusinessStack', 'StaffManagementScreen'],
    Accounting: ['Tabs', 'BookKeepingMainScreen'],
    PURCHASE_INVOICE: ['AddInvoiceStack', 'PurchaseInvoiceScreen'],
    ADD_PURCHASE_INVOICE: ['AddInvoiceStack', 'AddPurchaseInvoiceScreen', { shouldNavigateToItems: true }],
    TASKS: ['TaskManagerScreen'],
    Preferences: ['PreferencesScreen'],
    Inbox: ['InboxScreen'],
    ACTIVE_SESSIONS: ['ActiveSessionsScreen'],
    PAYMENT_METHODS: ['BusinessStack', 'BusinessListScreen', { selectedTabIndex: 1 }],
    CrmCampaign: ['AddClientStack', 'CampaignsScreen'],
    BANKING: ['BankStack'],
    PELORA_PAY: ['Tabs', 'PeloraPayDashboardScreen'],
  }),
);

/** Opens the page that a key of the server names; the home tab when the app doesn't know the key. */
export function handlePageNavigation(key: string | undefined, navigation: AppNavigation): void {
  const [route, screen, params] = pages.get(key) ?? home;
  if (screen) navigation.navigate(route, { screen, params });
  else navigation.navigate(route);
}

/** Opens the side drawer from any screen inside it. */
export function openDrawer(navigation: AppNavigation): void {
  navigation.dispatch(DrawerActions.openDrawer());
}
