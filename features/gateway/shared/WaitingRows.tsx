import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Skeleton } from '@/ui/waiting/Skeleton';

/** Hold the place of what there is to do or to choose, until the bank has answered. */
export const WaitingRows = observer(function WaitingRows({ count }: { count: number }) {
  const { t } = useTranslation();
  return (
    <View accessibilityRole="progressbar" accessibilityLabel={t('LOADING')} aria-busy style={{ gap: 16 }}>
      {Array.from({ length: count }, (_, row) => (
        <View
          key={row}
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            gap: 12,
            padding: 16,
            borderWidth: 1,
            borderRadius: 12,
            borderColor: preferencesStore.NEWCOLORS.border,
          }}
        >
          <Skeleton width={48} height={48} style={{ borderRadius: 24 }} />
          <View style={{ flex: 1, gap: 8 }}>
            <Skeleton width="30%" height={16} />
            <Skeleton width="50%" height={16} />
          </View>
        </View>
      ))}
    </View>
  );
});
