/*
 * Shows a centred panel over a dimmed background that offers to open a deposit. The main button
 * starts the action from `useOpenPeloraDeposit` and then closes the window, while the cross just
 * closes it. Whether the window is shown is up to the owner, reached through `onModalClose`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useOpenPeloraDeposit } from '@/features/banking/account/useOpenPeloraDeposit';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { AppText } from '@/ui/text/AppText';

interface OpenPeloraDepositModalProps {
  onModalClose: () => void;
}

/** Offers the deposit that comes with the app. */
export const OpenPeloraDepositModal = whileOpen(function OpenPeloraDepositModal({
  onModalClose,
}: OpenPeloraDepositModalProps) {
  const { t } = useTranslation();
  const { landingGreen, bottomGreen } = preferencesStore.NEWCOLORS;
  const openPeloraDeposit = useOpenPeloraDeposit();
  // Serves twice, as the label of the window and as the visible heading, so the two cannot drift
  // apart.
  const title = t('CREATE_PELORA_DEPOSIT');
  // `as const` keeps 'center' a literal type; as a plain string it would not fit `textAlign`. The
  // object stands last in the style arrays, so its values win over earlier ones.
  const text = { textAlign: 'center', color: Palette.neutralDarkest } as const;
  // The panel takes 90% of the width and at least 500 in height, so a longer translation makes it
  // grow. The cross is positioned absolutely, which keeps it out of the centred column, and `end`
  // puts it on the left in a right-to-left layout.
  return (
    <ModalWindow animationType="fade" label={title} onClose={onModalClose}>
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.5)' }}>
        <LinearGradient
          colors={[landingGreen, bottomGreen]}
          style={{
            width: '90%',
            minHeight: 500,
            alignItems: 'center',
            justifyContent: 'center',
            gap: 16,
            padding: 24,
            borderRadius: 20,
          }}
        >
          <Picture
            source={require('@/assets/images/open-bank-account.svg')}
            contentFit="contain"
            style={{ width: 220, height: 220 }}
          />
          <AppText accessibilityRole="header" style={[{ fontSize: 18, fontWeight: '700' }, text]}>
            {title}
          </AppText>
          <AppText style={[{ fontSize: 14, marginBottom: 8 }, text]}>{t('CREATE_PELORA_DEPOSIT_DESCRIPTION')}</AppText>
          <PrimaryButton
            title={t('CREATE_DEPOSIT')}
            style={{ backgroundColor: Palette.neutralDarkest }}
            titleStyle={{ color: 'white' }}
            onPress={() => {
              // Runs before the closing call, while this component is still mounted. Nothing here
              // waits for a result, so the window closes in the same press.
              openPeloraDeposit();
              onModalClose();
            }}
          />
          <View style={{ position: 'absolute', top: 8, end: 8 }}>
            <IconButton icon="close-circle" color="black" label={t('CLOSE')} onPress={onModalClose} />
          </View>
        </LinearGradient>
      </View>
    </ModalWindow>
  );
});
