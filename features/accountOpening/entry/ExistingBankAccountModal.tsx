import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { OpeningDialog, type OpeningDialogProps } from '@/features/deposits/shared/OpeningDialog';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { leftToRightText } from '@/ui/look/leftToRight';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';

interface ExistingBankAccountModalProps extends OpeningDialogProps {
  bankingUsername?: string;
  handleNavigateToResetPassword: () => void;
  /** Offers a new password first, as the user came for that. */
  isReverse?: boolean;
}

/** Tells users whom the internet bank already knows that they have an account, and how to get in. */
export const ExistingBankAccountModal = whileOpen(function ExistingBankAccountModal({
  setIsModalVisible,
  bankingUsername,
  handleNavigateToResetPassword,
  isReverse,
}: ExistingBankAccountModalProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const message = t('YOU_ALREADY_HAVE_AN_ACCOUNT_IN_ORSANA_TAVEL');
  const close = () => setIsModalVisible(false);
  const reset = { title: t('RESET_INTERNET_BANK_PASSWORD'), onPress: handleNavigateToResetPassword };
  // Navigating closes the screen below, and this window with it.
  const login = { title: t('login'), onPress: () => navigation.navigate('Tabs', { screen: 'BankStack' }) };
  const [second, main] = isReverse ? [login, reset] : [reset, login];
  return (
    <OpeningDialog label={message} onClose={close}>
      <View style={{ alignItems: 'flex-end' }}>
        <IconButton icon="close-circle" label={t('CLOSE')} onPress={close} />
      </View>
      <AppText style={{ fontSize: 14, lineHeight: 24, textAlign: 'center' }}>{message}</AppText>
      {bankingUsername ? (
        <AppText style={{ fontSize: 14, textAlign: 'center' }}>
          {t('INTERNET_BANK_USERNAME')}:{' '}
          <AppText showText style={{ fontSize: 14, fontWeight: '700' }}>
            {leftToRightText(bankingUsername)}
          </AppText>
        </AppText>
      ) : null}
      <ButtonRow>
        <SecondaryButton {...second} />
        <PrimaryButton {...main} />
      </ButtonRow>
    </OpeningDialog>
  );
});
