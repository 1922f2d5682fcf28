/*
 * Shows a fixed guide in a window, one paragraph for each text key. Whether it is open is the
 * owner's state: the button and the window's own way of closing both run `close`, which only
 * reports false to the owner.
 */
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { ModalPage } from '@/ui/pages/frames/ModalPage';
import { AppText } from '@/ui/text/AppText';

/**
 * The paragraphs appear in this order. `as const` keeps the keys as literal types rather than
 * plain strings, and each serves as its paragraph's React key too, so none may occur twice.
 */
const guide = [
  'BUSINESS_DEPOSIT_DESCRIPTION',
  'BUSINESS_DEPOSIT_STEP_ONE',
  'BUSINESS_DEPOSIT_STEP_TWO',
  'BUSINESS_DEPOSIT_STEP_THREE',
  'BUSINESS_DEPOSIT_SUPPORT_DESCRIPTION',
] as const;

interface BusinessDepositGuideModalProps {
  /**
   * Called here only with false. It takes a boolean so that a state setter fits as it is, as in
   * `TermsStep`.
   */
  setIsModalVisible: (isVisible: boolean) => void;
}

/** Tells how a company gets its deposit: only people open theirs in the app. */
export const BusinessDepositGuideModal = whileOpen(function BusinessDepositGuideModal({
  setIsModalVisible,
}: BusinessDepositGuideModalProps) {
  const { t } = useTranslation();
  const close = () => setIsModalVisible(false);
  return (
    <ModalPage
      onClose={close}
      title={t('HOW_TO_OPEN_BUSINESS_DEPOSIT')}
      fades
      header={
        <View style={{ minHeight: 56, justifyContent: 'center', paddingHorizontal: 16 }}>
          <AppText accessibilityRole="header" style={{ fontSize: 16, fontWeight: '700', textAlign: 'center' }}>
            {t('HOW_TO_OPEN_BUSINESS_DEPOSIT')}
          </AppText>
        </View>
      }
      footer={<PrimaryButton title={t('GOT_IT')} onPress={close} />}
    >
      <View style={{ gap: 16 }}>
        {guide.map((text) => (
          <AppText key={text} style={{ fontSize: 14, lineHeight: 24 }}>
            {t(text)}
          </AppText>
        ))}
      </View>
    </ModalPage>
  );
});
