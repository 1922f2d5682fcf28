import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { RetryRow } from '@/ui/lists/RetryRow';
import { useStaffListWithStates } from './staffQueries';

/** Says beside records that name colleagues that the team couldn't be loaded, and gets it. */
export const TeamNotice = observer(function TeamNotice() {
  const { staffList, error, refetch } = useStaffListWithStates(businessStore.selectedBusinessId);
  return error && !staffList.length ? (
    <RetryRow text={t('ERROR_LOADING_STAFF')} onRetry={() => void refetch()} />
  ) : null;
});
