import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useTabYearId } from '@/features/accounting/chart/coaTabFy';
import { useCoaJsonData } from '@/features/accounting/shared/coaQueries';
import { useCoaPostingHealth } from '@/features/accounting/shared/postingHealth';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { PostingDefaultsPage } from './PostingDefaultsPage';

/** The tab in which the user says to which account each kind of business goes. */
export const CoaPostingDefaultsTab = observer(function CoaPostingDefaultsTab() {
  const { t } = useTranslation();
  const companyId = businessStore.selectedBusinessId;
  const fyId = useTabYearId();
  const chart = useCoaJsonData(companyId, fyId);
  const health = useCoaPostingHealth(companyId, fyId);
  const { coaJson } = chart;

  if (chart.isLoading || health.isLoading) return <Loading />;
  if (chart.error && !coaJson.length) {
    return <LoadFailed failure={chart.error.message} onRetry={() => void chart.refetch()} />;
  }
  if (!coaJson.length) {
    return (
      <View style={{ flex: 1, justifyContent: 'center', padding: 16 }}>
        <AppText style={{ textAlign: 'center' }}>{t('COA_TREE_EMPTY_FOR_MAPPINGS')}</AppText>
      </View>
    );
  }
  const { roles, postingAllowed = false } = health.data ?? {};
  if (!roles?.length) return <LoadFailed onRetry={() => void health.refetch()} />;
  return (
    <PostingDefaultsPage
      // A new key for each business and year, as what was chosen belongs to one of them.
      key={`${companyId} ${fyId}`}
      fyId={fyId}
      roles={roles}
      postingAllowed={postingAllowed}
      generalTypes={coaJson}
    />
  );
});
