/*
 * Shows a dialog that takes a national code and passes it to the caller's sign-in. The typed code
 * is local state, while visibility and the busy flag belong to the caller. The input field is a
 * component of its own, exported together with the length test, so that another form can ask for
 * the code by the same rule.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Keyboard, View } from 'react-native';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { DialogFrame } from '@/ui/dialogs/DialogFrame';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { AppText } from '@/ui/text/AppText';

const LEAST_LENGTH = 10;

/**
 * Tests the length only: 9 characters leave the sign-in button deactivated, 10 or more enable it.
 */
export const isNationalCodeLongEnough = (code: string) => code.length >= LEAST_LENGTH;

interface NationalCodeOauthModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  handleGetOauthUrl: (nationalCode: string) => unknown;
  isHandlingOauth: boolean;
}

/** Asks whom the bank is to sign in. */
export const NationalCodeOauthModal = whileOpen(function NationalCodeOauthModal({
  setIsModalVisible,
  handleGetOauthUrl,
  isHandlingOauth,
}: NationalCodeOauthModalProps) {
  const { t } = useTranslation();
  // The store only gives the first value. What is typed afterwards stays here and isn't written
  // back to the store.
  const [nationalCode, setNationalCode] = useState(userAccountStore.nationalId);
  const close = () => setIsModalVisible(false);
  return (
    <DialogFrame
      label={t('BANK_OAUTH_LOGIN')}
      onClose={close}
      style={{ gap: 16, padding: 16, boxShadow: '0 4px 24px rgba(0, 0, 0, 0.3)' }}
    >
      <View style={{ alignItems: 'flex-end' }}>
        <IconButton icon="close-circle" label={t('CLOSE')} onPress={close} />
      </View>
      <AppText style={{ fontSize: 14 }}>{t('OAUTH_LOGIN_DESCRIPTION')}</AppText>
      <NationalCodeField value={nationalCode} onChangeText={setNationalCode} />
      <PrimaryButton
        title={t('BANK_OAUTH_LOGIN')}
        deactive={!isNationalCodeLongEnough(nationalCode)}
        isLoading={isHandlingOauth}
        onPress={() => {
          Keyboard.dismiss();
          // The dialog stays open after the press and shows progress through isHandlingOauth.
          // Hiding it is left to the caller, so after a failure the code is still there for
          // another try.
          handleGetOauthUrl(nationalCode);
        }}
      />
    </DialogFrame>
  );
});

export const NationalCodeField = observer(function NationalCodeField(field: {
  value: string;
  onChangeText: (text: string) => void;
}) {
  const { t } = useTranslation();
  return (
    <FloatingLabelInput
      {...field}
      placeholder={t('NATIONAL_CODE')}
      required
      keyboardType="number-pad"
      autoComplete="off"
      autoCorrect={false}
      textContentType="none"
    />
  );
});
