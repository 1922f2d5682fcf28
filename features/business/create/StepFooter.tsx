import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { AppText } from '@/ui/text/AppText';

interface StepFooterProps {
  step: 2 | 3;
  /** Of the main button. */
  title: string;
  onBack: () => void;
  onNext: () => void;
  isBackOff?: boolean;
  isNextOff?: boolean;
  isBusy?: boolean;
}

/** The way back, the step among the three, and the way on. */
export const StepFooter = observer(function StepFooter({
  step,
  title,
  onBack,
  onNext,
  isBackOff,
  isNextOff,
  isBusy,
}: StepFooterProps) {
  const { t } = useTranslation();
  const { border, neutralDark } = preferencesStore.NEWCOLORS;
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 }}>
      <View style={{ flex: 2 }}>
        <SecondaryButton title={t('PREV')} deactive={isBackOff || isBusy} onPress={onBack} />
      </View>
      <View
        style={{
          width: 56,
          height: 56,
          borderRadius: 28,
          borderWidth: 1,
          borderColor: border,
          // "02/03" from the left in both languages.
          flexDirection: isRtl() ? 'row' : 'row-reverse',
          alignItems: 'center',
          justifyContent: 'center',
        }}
      >
        <AppText style={{ fontSize: 14, color: neutralDark }}>03</AppText>
        <AppText style={{ fontSize: 14, color: neutralDark }}>/</AppText>
        <AppText style={{ fontSize: 14, fontWeight: '700' }}>{`0${step}`}</AppText>
      </View>
      <View style={{ flex: 3 }}>
        <PrimaryButton title={title} deactive={isNextOff} isLoading={isBusy} onPress={onNext} />
      </View>
    </View>
  );
});
