import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { createRateUs } from '@/api/rating';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { SupportRoutes } from '@/features/support/supportRoutes';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { ToastIt, ToastItAlert } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { RatingCard } from './RatingCard';

/** Asks what could be better, and sends it with the rating. */
export default observer(function RateUsCommentScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<SupportRoutes>>();
  const { params } = useRoute<RouteProp<Partial<SupportRoutes>, 'RateUsCommentScreen'>>();
  const { isBusy, run } = useBusy();
  const [comment, setComment] = useState('');
  const { minor, neutralBody } = preferencesStore.NEWCOLORS;
  /** Closes both pages about rating. */
  const leave = () => navigation.pop(2);
  /** Blocked while sending: the user would come back to the question that they have just answered. */
  const goBack = () => {
    if (!isBusy) navigation.goBack();
  };

  const handleCreateRate = () => {
    const rate = params?.rate;
    if (!rate) return;
    void run(async (isHere) => {
      const reply = await createRateUs(rate, comment);
      if (!reply?.success) {
        ToastItAlert(t(reply?.message || 'problem'));
        return;
      }
      ToastIt(t('rateUsCreateSuccess'));
      if (isHere()) leave();
    });
  };
  return (
    <RatingCard label={t('rateUsCommentTitle')} onBack={goBack}>
      <View style={{ flexDirection: 'row', alignItems: 'center' }}>
        <IconButton
          icon={isRtl() ? 'arrow-forward' : 'arrow-back'}
          label={t('BACK')}
          disabled={isBusy}
          onPress={goBack}
        />
        <AppText
          accessibilityRole="header"
          style={{ flex: 1, marginEnd: 40, fontSize: 16, fontWeight: '500', textAlign: 'center' }}
        >
          {t('rateUsCommentTitle')}
        </AppText>
      </View>
      <AppText style={{ fontSize: 14 }}>{t('rateUsCommentSubTitle')}</AppText>
      <FloatingLabelInput
        multiline
        numberOfLines={5}
        placeholder={t('leaveFeedback')}
        value={comment}
        onChangeText={setComment}
      />
      {isBusy ? (
        <Loading height={80} />
      ) : (
        <>
          <PrimaryButton title={t('submit')} onPress={handleCreateRate} />
          <PrimaryButton
            title={t('cancel')}
            onPress={leave}
            style={{ backgroundColor: neutralBody }}
            titleStyle={{ fontSize: 16, color: minor }}
          />
        </>
      )}
    </RatingCard>
  );
});
