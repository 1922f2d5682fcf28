/*
 * Puts two sheets behind buttons, with made-up friends and a name form that saves nothing. One
 * state says which sheet is open, and the sheets get their visibility from it. What is typed lives
 * here, not in the sheet.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { isName } from '@/features/account/profile/profileRules';
import { Group, say } from '@/showcase/Group';
import { AcceptedReferralsSheet } from '@/showcase/parked/account/AcceptedReferralsSheet';
import { CompleteProfileSheet } from '@/showcase/parked/account/CompleteProfileSheet';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';

/**
 * The second friend has just an address, which shows the row without a name and a date.
 */
const referrals = [
  { email: 'sa••@pelora.example', firstname: 'سارا', createDate: Date.now() },
  { email: 'da••@pelora.example' },
];

/** The sheets of the account that no screen opens yet. */
export default function AccountSection() {
  // Undefined means that both sheets are closed. "referrals" and "no referrals" open the same
  // sheet, the first with two friends and the second with an empty list.
  const [sheet, setSheet] = useState<'referrals' | 'no referrals' | 'name'>();
  const [values, setValues] = useState({ firstName: '', lastName: '' });
  // Takes no argument, so a sheet that calls it as `setIsModalVisible` is closed whatever value it
  // passes.
  const hide = () => setSheet(undefined);
  // "Al" doesn't match and "Ali" does. Made during the render, so the text follows the language.
  const rule = { regex: /^.{3,}$/, errorText: say('Use at least 3 letters.', 'دست‌کم ۳ حرف بنویسید.') };
  // An untouched field counts as no error: the check by `isName` starts with the first character.
  // The change handler builds on the current values, so that typing in one field keeps the other.
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
      <Group name="AcceptedReferralsSheet">
        <SecondaryButton title={say('Two friends', 'دو دوست')} onPress={() => setSheet('referrals')} />
        <SecondaryButton title={say('Nobody', 'هیچ‌کس')} onPress={() => setSheet('no referrals')} />
        <AcceptedReferralsSheet
          isModalVisible={sheet === 'referrals' || sheet === 'no referrals'}
          setIsModalVisible={hide}
          acceptedList={sheet === 'referrals' ? referrals : []}
        />
      </Group>
      <Group name="CompleteProfileSheet">
        <SecondaryButton title={say('Name', 'نام')} onPress={() => setSheet('name')} />
        <CompleteProfileSheet
          isModalVisible={sheet === 'name'}
          setIsModalVisible={hide}
          values={values}
          errors={{
            firstName: values.firstName !== '' && !isName(values.firstName),
            lastName: values.lastName !== '' && !isName(values.lastName),
          }}
          regex={{ firstName: rule, lastName: rule }}
          onChangeText={(value, field) => setValues((current) => ({ ...current, [field]: value }))}
          handleBlur={() => undefined}
          handleContinue={hide}
          isSigningUp={false}
        />
      </Group>
    </ScrollView>
  );
}
