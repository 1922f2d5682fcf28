import { useEffect, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { KeyboardAwareScrollView } from '@/core/platform/window/keyboard';
import { settings } from '@/core/settings';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { logEvent, sendAttributionEvent } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import {
  isNationalCodeLongEnough,
  NationalCodeField,
} from '@/features/banking/shared/connection/NationalCodeOauthModal';
import { useBankSignIn } from '@/features/banking/shared/connection/useBankSignIn';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { scrollsBehindTabBar } from '@/ui/look/layout';
import { successColour } from '@/ui/look/successColour';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { VideoPlayer } from '@/ui/video/VideoPlayer';
import { begunAtBank } from './begunAtBank';
import { useConnectBusiness } from './useConnectBusiness';
import { useOpenAccount } from './useOpenAccount';

const TAB_BAR_ROOM = 72;

const reportLeftLogin = () => {
  logEvent('bank_oauth_login_failed');
  sendAttributionEvent(process.env.EXPO_PUBLIC_BANK_LOGIN_FAILED_EVENT ?? '');
};

interface SingleBankingStartScreenProps {
  setShowBusinessCreateModal: (isVisible: boolean) => void;
  /** Loads the business's connections again. */
  reload: () => void;
}

/** The door to banking, for a business without a bank account: sign in at the bank, or become its customer. */
export const SingleBankingStartScreen = observer(function SingleBankingStartScreen({
  setShowBusinessCreateModal,
  reload,
}: SingleBankingStartScreenProps) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const [nationalCode, setNationalCode] = useState(userAccountStore.nationalId);
  const [isAskingColleague, setIsAskingColleague] = useState(false);
  const { handleSignedIn, isSaving, connectDialogs } = useConnectBusiness(reload);
  const { handleGetOauthUrl, isHandlingOauth, signInDialogs } = useBankSignIn(handleSignedIn, reportLeftLogin);
  const { openAccount, isOpening, notice, closeNotice, handleRequestAgain } = useOpenAccount();

  const signIn = (code = nationalCode) => void handleGetOauthUrl(code);
  const ways = {
    /** Whoever doesn't manage the business may not know that their own deposits are about to become its account. */
    signIn: (code?: string) =>
      businessStore.hasAuthority('UPDATE_COMPANY') ? signIn(code) : setIsAskingColleague(true),
    resetPassword: () => navigation.navigate('OpenAccountStack', { screen: 'ResetPasswordInstructionScreen' }),
    openAccount,
  };
  /** Takes one of the ways, or has the user create a business first. */
  const withBusiness = (way: keyof typeof ways) => () => {
    if (businessStore.hasSelectedBusiness) ways[way]();
    else {
      begunAtBank.current = { way, nationalCode };
      setShowBusinessCreateModal(true);
    }
  };
  const goOn = useLatestCallback(() => {
    const begun = begunAtBank.current;
    if (!begun || !businessStore.hasSelectedBusiness) return;
    delete begunAtBank.current;
    setNationalCode(begun.nationalCode);
    ways[begun.way](begun.nationalCode);
  });
  useEffect(goOn, [goOn]);

  return (
    <>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        bottomOffset={16}
        style={[{ flex: 1, backgroundColor: major }, scrollsBehindTabBar]}
        contentContainerStyle={{ gap: 16, padding: 16, paddingBottom: 16 + TAB_BAR_ROOM }}
      >
        <VideoPlayer videoUrl={`${settings.staticFilesUrl}/vids/in-app-7.mp4`} aspectRatio={16 / 9} />
        <Heading style={{ textAlign: 'center' }}>{t('LOGIN_TO_YOUR_ACCOUNT')}</Heading>
        <AppText style={{ textAlign: 'center' }}>{t('OAUTH_LOGIN_DESCRIPTION')}</AppText>
        <NationalCodeField value={nationalCode} onChangeText={setNationalCode} />
        <PrimaryButton
          title={t('BANK_OAUTH_LOGIN')}
          deactive={!isNationalCodeLongEnough(nationalCode)}
          isLoading={isHandlingOauth || isSaving}
          onPress={withBusiness('signIn')}
        />
        <TextButton
          title={t('RESET_PASSWORD')}
          titleStyle={{ fontSize: 12, color: successColour() }}
          onPress={withBusiness('resetPassword')}
        />
        <View style={{ gap: 12, marginTop: 8 }}>
          <AppText style={{ textAlign: 'center' }}>{t('DONT_HAVE_ORSANA_TAVEL')}</AppText>
          <SecondaryButton title={t('OPEN_ACCOUNT')} isLoading={isOpening} onPress={withBusiness('openAccount')} />
        </View>
      </KeyboardAwareScrollView>

      <ConfirmModal
        isModalVisible={isAskingColleague}
        onModalClose={() => setIsAskingColleague(false)}
        alertTitle={t('CONNECT_OWN_AS_COLLEAGUE')}
        modalMessage={t('CONNECT_OWN_AS_COLLEAGUE_EXPLANATION')}
        cancelButtonText={t('cancel')}
        actionButtonText={t('continue')}
        handleConfirm={() => {
          setIsAskingColleague(false);
          signIn();
        }}
        confirmBg={minor}
        titleStyle={{ color: major }}
      />
      {connectDialogs}
      <ConfirmModal
        isModalVisible={notice?.kind === 'processing'}
        onModalClose={closeNotice}
        alertTitle={t('YOUR_REQUEST_IS_BEING_PROCESSED')}
        modalMessage={t('WAIT_FOR_FURTHER_INFORMATION')}
        actionButtonText={t('GOT_IT')}
        handleConfirm={closeNotice}
        confirmBg={minor}
        titleStyle={{ color: major }}
      />
      <ConfirmModal
        isModalVisible={notice?.kind === 'rejected'}
        onModalClose={closeNotice}
        alertTitle={t('YOUR_REQUEST_HAS_BEEN_REJECTED')}
        modalMessage={`${t('REJECTED_ADMIN_REASON')}: ${notice?.kind === 'rejected' ? notice.reason : ''}`}
        cancelButtonText={t('CANCEL')}
        actionButtonText={t('REQUEST_AGAIN')}
        handleConfirm={handleRequestAgain}
        confirmBg={minor}
        titleStyle={{ color: major }}
      />
      {signInDialogs}
    </>
  );
});
