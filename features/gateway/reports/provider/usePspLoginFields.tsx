/*
 * Holds what the user types to sign in to the provider's panel and gives the caller both the
 * inputs and their current values. It sends and stores nothing itself: the caller places `fields`,
 * waits for `isComplete` and passes `login` on.
 */
import { useState } from 'react';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CheckRow } from '@/ui/choices/CheckRow';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';

/** What signs in to the provider's panel, and whether this device is to remember it. */
export function usePspLoginFields(terminalId: string) {
  const { t } = useTranslation();
  const [username, setUsername] = useState('');
  const [password, setPassword] = useState('');
  // Off at first, so `keepFor` stays undefined and the login isn't stored on the device unless the
  // user ticks the box.
  const [isKept, setIsKept] = useState(false);
  const field = { required: true, autoCapitalize: 'none', autoComplete: 'off', autoCorrect: false } as const;
  // `isComplete` only compares with empty text, so a single space counts as filled in.
  return {
    login: { username, password, keepFor: isKept ? terminalId : undefined },
    isComplete: username !== '' && password !== '',
    fields: (
      <>
        <FloatingLabelInput
          {...field}
          enDigits
          placeholder={t('GATEWAY_USERNAME')}
          value={username}
          onChangeText={setUsername}
          containerStyle={{ marginTop: 0 }}
        />
        <FloatingLabelInput
          {...field}
          placeholder={t('PASSWORD')}
          secureTextEntry
          value={password}
          onChangeText={setPassword}
          containerStyle={{ marginTop: 0 }}
        />
        <CheckRow title={t('SAVE_CREDENTIALS')} isChecked={isKept} onPress={() => setIsKept(!isKept)} />
      </>
    ),
  };
}
