import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CountDownCircle } from '@/features/account/shared/oneTimeCode/CountDownCircle';
import { SubmitCodeButton } from '@/features/account/shared/oneTimeCode/SubmitCodeButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import type { MobileCode } from './useMobileCode';

interface MobileCodeFooterProps {
  code: MobileCode;
  /** Of the main button, where it says more than "on". */
  title?: string;
}

/** How long the code still counts, a new one after that, and the button that tries it. */
export const MobileCodeFooter = observer(function MobileCodeFooter({
  code: { flow, resend },
  title,
}: MobileCodeFooterProps) {
  const { t } = useTranslation();
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
      <CountDownCircle
        width={48}
        duration={flow.countdown.seconds}
        countDownKey={flow.countdown.startTime}
        onComplete={flow.endCountdown}
      />
      <View style={{ flex: 1, minHeight: 64, justifyContent: 'center' }}>
        {flow.isRequesting ? (
          <Loading small />
        ) : flow.isCountdownOver ? (
          <>
            <AppText>{t('DID_NOT_RECEIVE_OTP')}</AppText>
            <TextButton
              title={t('RESEND_OTP')}
              onPress={resend}
              style={{ alignItems: 'flex-start' }}
              titleStyle={{ fontWeight: '700', textDecorationLine: 'underline' }}
            />
          </>
        ) : (
          <AppText>{t('PLEASE_WAIT')}</AppText>
        )}
      </View>
      <SubmitCodeButton flow={flow} title={title} style={{ width: 120 }} />
    </View>
  );
});
