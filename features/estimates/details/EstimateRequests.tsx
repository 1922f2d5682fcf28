import type { EstimateComment } from '@/api/estimates';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DetailCard } from '@/features/documents/details/DetailCard';
import { DateText } from '@/ui/dates/DateText';
import { RetryRow } from '@/ui/lists/RetryRow';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';

interface EstimateRequestsProps {
  /** Undefined until they have been loaded. */
  comments?: EstimateComment[];
  isLoading: boolean;
  reload: () => unknown;
}

/** What the customer has asked for. */
export function EstimateRequests({ comments, isLoading, reload }: EstimateRequestsProps) {
  const { t } = useTranslation();
  if (!comments) {
    return isLoading ? <Loading height={160} /> : <RetryRow text={t('problem')} onRetry={() => void reload()} />;
  }
  if (!comments.length) {
    return <AppText style={{ marginVertical: 24, textAlign: 'center' }}>{t('NO_COMMENTS_FOR_THIS_ESTIMATE')}</AppText>;
  }
  return comments.map(({ createDate, text }, index) => (
    <DetailCard key={index}>
      <DateText value={createDate} />
      <AppText style={{ fontSize: 14 }}>{text}</AppText>
    </DetailCard>
  ));
}
