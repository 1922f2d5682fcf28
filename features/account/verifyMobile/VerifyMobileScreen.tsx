import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { MobileFormFields } from './MobileFormFields';
import { useMobileForm } from './useMobileForm';
import { VerificationPage } from './VerificationPage';

type Route = RouteProp<{ VerifyMobileScreen: { hideName?: boolean } | undefined }>;

/** Offers a signed-in user to prove the mobile number. */
export default function VerifyMobileScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const form = useMobileForm({
    hideName: useRoute<Route>().params?.hideName,
    isFilled: true,
    standardMinutes: 5,
    onCodeSent: (code) => navigation.navigate('VerifySmsOtpScreen', code),
  });
  return (
    <VerificationPage
      title={t('COMPLETE_PROFILE')}
      footer={
        <View style={{ flexDirection: 'row', gap: 16 }}>
          <SecondaryButton title={t('CANCEL')} onPress={() => navigation.goBack()} style={{ flex: 1 }} />
          <PrimaryButton
            title={t('VERIFY')}
            onPress={form.submit}
            deactive={!form.canSubmit}
            isLoading={form.isBusy}
            style={{ flex: 1 }}
          />
        </View>
      }
    >
      <MobileFormFields form={form} />
    </VerificationPage>
  );
}
