import { businessStore } from '@/core/stores/business';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

/** Leads to a voucher's page. Without a year it is looked for in the one in which the business works. */
export const openVoucherDetails = (
  navigation: Pick<AppNavigation, 'navigate'>,
  voucherId: string,
  fyId = businessStore.selectedFYId,
) => navigation.navigate('BookKeepingStack', { screen: 'VoucherDetailsScreen', params: { voucherId, fyId } });
