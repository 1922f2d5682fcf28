import { useCallback } from 'react';
import { observer } from 'mobx-react-lite';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { getRateUsItems } from '@/api/rating';
import { openStorePage } from '@/core/platform/storePage';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Picture } from '@/ui/look/Picture';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { RatingCard } from './RatingCard';

/** Best first, as the answers are. */
const faces: number[] = [
  require('@/assets/images/rate-happy.svg'),
  require('@/assets/images/rate-meh.svg'),
  require('@/assets/images/rate-sad.svg'),
];

/** Asks how the app is for its user. Who likes it is led to the store, the others may say why not. */
export default observer(function RateUsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { isBusy, run } = useBusy();
  const { rateUsItems } = preferencesStore;

  const fetchRateUsItems = useLatestCallback(() => {
    if (preferencesStore.rateUsItems.length) return;
    void run(async (isHere) => {
      const reply = await getRateUsItems();
      if (reply?.success) preferencesStore.updateRateUsItems(reply.items ?? []);
      // Whoever has put it off needn't hear why there was nothing to choose from.
      else if (isHere()) ToastItAlert(t(reply?.message || 'problem'));
    });
  });
  useFocusEffect(useCallback(() => fetchRateUsItems(), [fetchRateUsItems]));

  const handleRateSelect = (rate: string, position: number) => {
    if (position > 0) {
      navigation.navigate('RateUsCommentScreen', { rate });
      return;
    }
    navigation.goBack();
    openStorePage('stores only');
  };
  return (
    <RatingCard label={t('rateUsTitle')} onBack={() => navigation.goBack()}>
      {isBusy ? (
        <Loading height={200} />
      ) : (
        <>
          <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '500', textAlign: 'center' }}>
            {t('rateUsTitle')}
          </AppText>
          {/* Reversed, so that the best answer comes last in reading order. */}
          <View style={{ flexDirection: 'row-reverse' }}>
            {rateUsItems.map((rate, position) => (
              <Pressable
                key={rate}
                accessibilityRole="button"
                accessibilityLabel={t(rate)}
                onPress={() => handleRateSelect(rate, position)}
                style={({ pressed }) => ({ flex: 1, alignItems: 'center', gap: 8, opacity: pressed ? 0.5 : 1 })}
              >
                <View style={{ width: '90%', aspectRatio: 1 }}>
                  {faces[position] ? (
                    <Picture source={faces[position]} contentFit="contain" style={{ flex: 1 }} />
                  ) : null}
                </View>
                <AppText style={{ fontSize: 14, fontWeight: '500', textAlign: 'center' }}>{t(rate)}</AppText>
              </Pressable>
            ))}
          </View>
          {rateUsItems.length ? null : <SecondaryButton title={t('RETRY')} onPress={fetchRateUsItems} />}
        </>
      )}
      <TextButton title={t('maybeLater')} onPress={() => navigation.goBack()} titleStyle={{ opacity: 0.7 }} />
    </RatingCard>
  );
});
