import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { readAtOpening } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useResolvedPostingPaths } from '@/features/accounting/shared/coaQueries';
import { voucherDetailsQuery } from '@/features/accounting/shared/vouchers/voucherQueries';
import type { BookReportRoutes } from '@/features/reports/bookReportRoutes';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { Loading } from '@/ui/waiting/Loading';
import { VoucherPage } from './VoucherPage';

/** A voucher as its document, with its files. */
export default observer(function VoucherDetailsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { voucherId, voucherNumber, fyId } = useRoute<RouteProp<BookReportRoutes, 'VoucherDetailsScreen'>>().params;
  const companyId = businessStore.selectedBusinessId;
  const yearId = fyId || businessStore.selectedFYId;
  // The order of the lines follows from them, once they are there.
  useResolvedPostingPaths(companyId, yearId);
  const { data, error, isFetching, refetch } = useQuery({
    ...voucherDetailsQuery(companyId, yearId, voucherId || (voucherNumber ?? '')),
    ...readAtOpening,
  });

  const title = [t('VOUCHER_DETAILS'), data?.number, data && t(data.voucherKind)].filter(Boolean).join(' ');
  const retry = () => void refetch();
  let body = <Loading />;
  if (!isFetching && data) body = <VoucherPage voucher={data} title={title} error={error} onRetry={retry} />;
  else if (!isFetching) body = <LoadFailed failure={error?.message} onRetry={retry} />;
  return (
    <SafeScreen navigation={navigation} title={data?.reviewRequired ? `${title} - ${t('REQUIRES_REVIEW')}` : title}>
      {body}
    </SafeScreen>
  );
});
