/*
 * Checks which navigate call a page key leads to, with a mock in place of the navigator.
 */
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { handlePageNavigation } from './handlePageNavigation';

// 'catalog' shows that case counts, and 'constructor' that names inherited by plain objects find
// no page in the Map; both end at the home tab.
test.each([
  ['CATALOG', 'AddItemStack', { screen: 'OnlineCatalogueScreen' }],
  [
    'ADD_ESTIMATE',
    'AddInvoiceStack',
    { screen: 'AddEstimateScreen', params: { invoiceType: 'ESTIMATE', shouldNavigateToItems: true } },
  ],
  ['BANKING', 'BankStack', undefined],
  ['catalog', 'Tabs', { screen: 'HomeScreen' }],
  ['constructor', 'Tabs', { screen: 'HomeScreen' }],
  [undefined, 'Tabs', { screen: 'HomeScreen' }],
])('the page key %s', (key, route, target) => {
  const navigate = jest.fn();
  handlePageNavigation(key, { navigate } as unknown as AppNavigation);
  expect(navigate.mock.calls).toEqual([target ? [route, target] : [route]]);
});
