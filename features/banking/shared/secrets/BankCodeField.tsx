import { useEffect, useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { startSmsReader } from '@/core/platform/smsReader';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { CountdownTimer } from '@/features/account/shared/CountdownTimer';
import { handleSms } from '@/features/account/shared/handleSms';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { ToastItAlert } from '@/ui/toasts/toasts';

/** How long the bank takes no other request. */
const WAIT_SECONDS = 120;

interface BankCodeFieldProps {
  value: string;
  onChangeText: (code: string) => void;
  /** Has the bank send the code. */
  request: () => Promise<ApiEnvelope | undefined>;
  /** Already translated; the transfer code's own texts without them. */
  title?: string;
  buttonTitle?: string;
  /** Six digits; a card's PIN has any number. */
  maxLength?: number;
  /** What the code is for, such as the source deposit. With another subject a new code is needed. */
  subject?: string;
  /** What was typed can't be looked at. */
  hideEye?: boolean;
  /** An order is under way. */
  isHeld?: boolean;
}

/** Takes the code that confirms an order: typed, offered by the keyboard, or out of the bank's message. */
export const BankCodeField = observer(function BankCodeField({
  value,
  onChangeText,
  request,
  title,
  buttonTitle,
  maxLength = 6,
  subject = '',
  hideEye,
  isHeld = false,
}: BankCodeFieldProps) {
  const { t } = useTranslation();
  const { border, minor } = preferencesStore.NEWCOLORS;
  /** When the code was asked for, and for what. */
  const [asked, setAsked] = useState<{ at: number; subject: string }>();
  const isWaiting = asked?.subject === subject;
  const takeCode = useLatestCallback((code: string) => isHeld || onChangeText(code));
  useEffect(() => startSmsReader((message) => handleSms(message, takeCode)), [takeCode]);

  const lastSubject = useRef(subject);
  const empty = useLatestCallback(() => onChangeText(''));
  useEffect(() => {
    if (subject === lastSubject.current) return;
    lastSubject.current = subject;
    empty();
  }, [subject, empty]);

  const ask = async () => {
    setAsked({ at: Date.now(), subject });
    const reply = await request().catch(() => undefined);
    if (!reply?.success) ToastItAlert(t(reply?.message || 'problem'));
  };

  return (
    <View style={{ flexDirection: 'row', alignItems: 'flex-end', gap: 12 }}>
      <FloatingLabelInput
        value={value}
        onChangeText={onChangeText}
        placeholder={title ?? t('SECURITY_TICKET')}
        required
        secureTextEntry
        hideEye={hideEye}
        keyboardType="numeric"
        maxLength={maxLength}
        autoCorrect={false}
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        containerStyle={{ flex: 1 }}
      />
      <View style={{ width: 130 }}>
        {isWaiting ? (
          <View
            style={{
              height: 48,
              alignItems: 'center',
              justifyContent: 'center',
              borderWidth: 1,
              borderRadius: 10,
              borderColor: border,
            }}
          >
            <CountdownTimer
              seconds={WAIT_SECONDS}
              startTime={asked?.at}
              callback={() => setAsked(undefined)}
              textStyle={{ fontSize: 14, color: minor }}
            />
          </View>
        ) : (
          <SecondaryButton title={buttonTitle ?? t('RECEIVE_TICKET')} deactive={isHeld} onPress={() => void ask()} />
        )}
      </View>
    </View>
  );
});
