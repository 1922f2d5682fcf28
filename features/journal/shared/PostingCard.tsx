import type { ReactNode } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Panel } from '@/ui/cards/Panel';
import { AppIcon } from '@/ui/icons/AppIcon';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';

interface PostingCardProps {
  /** 0 when there is no voucher. */
  voucherNumber: number;
  /** The voucher's year: numbers begin anew in each. */
  fyId: string;
  children: ReactNode;
}

/** One posting to an account. The bar at its end leads to its voucher. */
export const PostingCard = observer(function PostingCard({ voucherNumber, fyId, children }: PostingCardProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { border } = preferencesStore.NEWCOLORS;
  return (
    <Panel style={{ padding: 0 }}>
      <View style={{ gap: 6, padding: 12 }}>{children}</View>
      {voucherNumber ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${t('details')}, ${t('VOUCHER')} ${voucherNumber}`}
          onPress={() =>
            navigation.navigate('BookKeepingStack', {
              screen: 'VoucherDetailsScreen',
              params: { voucherNumber, fyId },
            })
          }
          style={({ pressed }) => ({
            minHeight: 44,
            flexDirection: 'row',
            alignItems: 'center',
            justifyContent: 'space-between',
            paddingHorizontal: 12,
            borderTopWidth: 1,
            borderColor: border,
            opacity: pressed ? 0.5 : 1,
          })}
        >
          <AppText style={{ fontWeight: '500' }}>{t('details')}</AppText>
          <AppIcon name={isRtl() ? 'chevron-left' : 'chevron-right'} size={16} />
        </Pressable>
      ) : null}
    </Panel>
  );
});
