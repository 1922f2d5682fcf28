import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { RecordCard } from '@/ui/cards/RecordCard';
import { Skeleton } from '@/ui/waiting/Skeleton';

/** Hold the place of a list until the bank has answered. */
export function WaitingRows({ count }: { count: number }) {
  const { t } = useTranslation();
  return (
    <View accessibilityRole="progressbar" accessibilityLabel={t('LOADING')} aria-busy style={{ gap: 16 }}>
      {Array.from({ length: count }, (_, row) => (
        <RecordCard key={row}>
          <Skeleton width={48} height={48} style={{ borderRadius: 24 }} />
          <View style={{ flex: 1, gap: 8 }}>
            <Skeleton width="30%" height={16} />
            <Skeleton width="50%" height={16} />
          </View>
        </RecordCard>
      ))}
    </View>
  );
}
