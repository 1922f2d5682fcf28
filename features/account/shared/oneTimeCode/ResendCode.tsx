/*
 * Shows one of three things, as the code flow dictates: a spinner during a request, the ways to
 * get another code once the countdown is over, or else the running timer. The timer reports zero
 * back through flow.endCountdown, so the flow owns the switch and this component keeps no state.
 * ResendWays can also stand alone, without a countdown.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { CountdownTimer } from '@/features/account/shared/CountdownTimer';
import type { CodeFlow } from './useCodeFlow';

interface ResendWaysProps {
  /**
   * Titles serve as React keys, so they must differ within one list.
   */
  ways: { title: string; onPress: () => void }[];
}

/** Asks whether the code came, and offers the ways to get another. */
export const ResendWays = observer(function ResendWays({ ways }: ResendWaysProps) {
  const { t } = useTranslation();
  return (
    <View style={{ alignItems: 'center' }}>
      <AppText style={{ fontSize: 14 }}>{t('DID_NOT_RECEIVE_OTP')}</AppText>
      {ways.map(({ title, onPress }) => (
        <TextButton
          key={title}
          title={title}
          onPress={onPress}
          style={{ paddingHorizontal: 8 }}
          titleStyle={{ fontSize: 14, fontWeight: '700', textDecorationLine: 'underline' }}
        />
      ))}
    </View>
  );
});

/** Counts the code's time down, and then offers to send a new one. */
export const ResendCode = observer(function ResendCode({ flow, ways }: ResendWaysProps & { flow: CodeFlow }) {
  const { t } = useTranslation();
  const { minor } = preferencesStore.NEWCOLORS;
  // Tested before the countdown, so that a request started from one of the ways replaces the
  // buttons and they can't be pressed again meanwhile. The height matches the timer row's minimum,
  // which keeps the layout from jumping.
  if (flow.isRequesting) return <Loading small style={{ flex: 0, minHeight: 44 }} />;
  if (flow.isCountdownOver) return <ResendWays ways={ways} />;
  // The spread hands over the flow's own timing. If it includes a start time, a timer mounted
  // again goes on from there; otherwise it would count from its mounting.
  return (
    <View style={{ minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 }}>
      <AppText style={{ fontSize: 14 }}>{t('PLEASE_WAIT_FOR_REQUESTING_AGAIN')}</AppText>
      <CountdownTimer
        {...flow.countdown}
        callback={flow.endCountdown}
        textStyle={{ color: minor, fontSize: 14, fontWeight: '700' }}
      />
    </View>
  );
});
