import { useCallback } from 'react';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useBankSignIn } from '@/features/banking/shared/connection/useBankSignIn';
import { selectedBankProperties } from '@/session/BankContext';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Picture } from '@/ui/look/Picture';
import { successColour } from '@/ui/look/successColour';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { AnimatedLoadingIndicator } from '@/ui/waiting/AnimatedLoadingIndicator';
import { useFingerprintSignIn } from './useFingerprintSignIn';

/** Opens the bank account of the business again: with the fingerprint, or on the bank's own page. */
export const BankLoginForm = observer(function BankLoginForm({
  setShowAlertModal,
}: {
  /** Opens the question whether to disconnect the account. */
  setShowAlertModal: (isVisible: boolean) => void;
}) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { errorRed } = preferencesStore.NEWCOLORS;
  const { selectedBankDetailsObj, hasSavedTokenBiometrics } = businessStore;
  const { isHandlingOauth, signInDialogs, ...signIn } = useBankSignIn();
  const { handleGetTokens, isUnlocking } = useFingerprintSignIn(signIn);

  const begin = useLatestCallback(() => {
    if (!businessStore.shouldRunBiometrics) businessStore.updateShouldRunBiometrics(true);
    else if (!isHandlingOauth) void handleGetTokens(false);
  });
  useFocusEffect(useCallback(() => begin(), [begin]));

  return (
    <View style={{ alignItems: 'center', gap: 24 }}>
      <Picture
        source={selectedBankProperties.logo}
        accessibilityLabel={selectedBankProperties.name}
        contentFit="contain"
        style={{ width: 200, height: 48 }}
      />
      <Heading>{t('LOGIN_TO_YOUR_ACCOUNT')}</Heading>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 8 }}>
        <AppText>{`${t('CIF')}: ${leftToRightText(selectedBankDetailsObj.cif ?? '')}`}</AppText>
        <TextButton
          title={t('DISCONNECT_BANK_ACCOUNT')}
          titleStyle={{ fontSize: 12, color: errorRed }}
          onPress={() => setShowAlertModal(true)}
        />
      </View>
      <PrimaryButton
        title={t('BANK_OAUTH_LOGIN')}
        isLoading={isUnlocking || isHandlingOauth}
        onPress={() => void signIn.handleLoginWithOauth()}
      />
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 8 }}>
        <AppText>{t('DID_YOU_FORGOT_PASSWORD')}</AppText>
        <TextButton
          title={t('RESET_PASSWORD')}
          titleStyle={{ fontSize: 12, color: successColour() }}
          onPress={() => navigation.navigate('OpenAccountStack', { screen: 'ResetPasswordInstructionScreen' })}
        />
      </View>
      {hasSavedTokenBiometrics && isUnlocking ? <AnimatedLoadingIndicator small /> : null}
      {hasSavedTokenBiometrics && !isUnlocking ? (
        <Pressable
          accessibilityRole="button"
          onPress={() => void handleGetTokens(true)}
          style={({ pressed }) => ({ alignItems: 'center', gap: 8, opacity: pressed ? 0.3 : 1 })}
        >
          <AppIcon name="biometrics" size={80} />
          <AppText>{t('LOGIN_WITH_BIOMETRICS')}</AppText>
        </Pressable>
      ) : null}
      {signInDialogs}
    </View>
  );
});
