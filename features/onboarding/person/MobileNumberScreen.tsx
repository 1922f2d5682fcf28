/*
 * Takes a mobile number, has a code sent to it and opens OTPVerificationScreen. The digits are
 * kept without the country prefix for the check and for sendFirstCode, and get "+98" only in the
 * params of the next screen. A failed sending leaves the user here with the number still in the
 * field.
 */
import { useState } from 'react';
import { useFocusEffect, useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { isMobile } from '@/features/account/shared/contact';
import { MobileField } from '@/features/account/shared/MobileField';
import type { OnboardingRoutes } from '@/features/onboarding/onboardingRoutes';
import { sendFirstCode } from '@/features/onboarding/phoneCode';
import { StepPage } from '@/features/onboarding/StepPage';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { allowAndroidShare } from '@/ui/pages/screenCapture';
import { useBusy } from '@/ui/waiting/useBusy';

/** Asks for the mobile number alone. */
export default function MobileNumberScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<OnboardingRoutes>>();
  const { params } = useRoute<RouteProp<OnboardingRoutes, 'MobileNumberScreen'>>();
  const [digits, setDigits] = useState('');
  // Kept apart from the validity that governs the button: an unfinished number makes the button
  // inactive without showing an error.
  const [hasError, setHasError] = useState(false);
  const sending = useBusy();
  useFocusEffect(allowAndroidShare);

  const handleSendOtp = () =>
    sending.run(async (isHere) => {
      const minutes = await sendFirstCode(params.requestId, digits);
      // Only undefined stops the way on, so a result of 0 would still count as sent. isHere is
      // asked after the wait, since the user may have left in the meantime and mustn't be pulled
      // to another screen.
      if (minutes !== undefined && isHere()) {
        // The spread comes first so that the number entered here wins over a mobile already in the
        // params.
        navigation.navigate('OTPVerificationScreen', { ...params, mobile: `+98${digits}`, duration: 5 });
      }
    });

  return (
    <StepPage
      title={t('MOBILE_NUMBER')}
      subtitle={t('ENTER_MOBILE_NUMBER')}
      onGoBack={() => navigation.goBack()}
      isBusy={sending.isBusy}
      footer={
        <PrimaryButton
          title={t('SEND_CODE')}
          deactive={!isMobile(digits)}
          isLoading={sending.isBusy}
          onPress={() => void handleSendOtp()}
        />
      }
    >
      <MobileField
        label={t('mobile')}
        value={digits}
        onChange={(text) => {
          setDigits(text);
          // Nine digits show no error yet, the tenth brings the check, and deleting back to nine
          // clears the mark. Leaving the field checks at whatever length.
          setHasError(text.length >= 10 && !isMobile(text));
        }}
        onBlur={() => setHasError(!isMobile(digits))}
        hasError={hasError}
        errorText={t('ENTER_VALID_MOBILE_NUMBER')}
      />
    </StepPage>
  );
}
