/*
 * Lays out the button components in their plain, loading and inactive states, grouped under their
 * names. Nearly all of them share one handler that raises a toast, which proves that the press
 * arrived without leaving the page. The first primary button instead runs a pretend save, driven
 * by the one piece of state here.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Group, say } from '@/showcase/Group';
import { ActionBoxButton } from '@/showcase/parked/kit/ActionBoxButton';
import { BackArrowButton } from '@/ui/buttons/BackArrowButton';
import { DarkButton } from '@/ui/buttons/DarkButton';
import { EntryRow } from '@/ui/buttons/EntryRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Palette } from '@/ui/look/Palette';
import { ToastIt } from '@/ui/toasts/toasts';

/**
 * Without as const the value would widen to string, which the style types refuse for
 * flexDirection.
 */
const row = { flexDirection: 'row' } as const;
/**
 * Two buttons with this style in a row split its width equally, whatever the lengths of their
 * titles.
 */
const half = { flex: 1 };

/**
 * The buttons titled as saving have isLoading fixed to true, so that look can be studied at rest,
 * while the first button goes in and out of it.
 */
export function ButtonsSection() {
  const [isSaving, setIsSaving] = useState(false);
  // Also serves as goBack in the object given to BackArrowButton, so the arrow raises the toast
  // instead of closing the page.
  const press = () => ToastIt(say('Pressed', 'فشرده شد'));
  // Goes through a whole save without a request: the flag turns on at once, and the timer turns it
  // off two seconds later.
  const save = () => {
    setIsSaving(true);
    setTimeout(() => setIsSaving(false), 2000);
  };
  // Inactive buttons keep their onPress, so a toast from one of them would show that the press got
  // through. The second EntryRow has no onPress at all, which shows the row as plain information
  // beside the first one, which can be pressed.
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
      <Group name="PrimaryButton">
        <PrimaryButton title={say('Save invoice', 'ثبت فاکتور')} onPress={save} isLoading={isSaving} />
        <View style={[row, { gap: 10 }]}>
          <PrimaryButton title={say('Saving', 'در حال ثبت')} onPress={press} style={half} isLoading />
          <PrimaryButton title={say('Not yet', 'هنوز نه')} onPress={press} style={half} deactive />
        </View>
      </Group>
      <Group name="SecondaryButton">
        <SecondaryButton title={say('Copy link', 'کپی لینک')} onPress={press} />
        <View style={[row, { gap: 10 }]}>
          <SecondaryButton title={say('Saving', 'در حال ثبت')} onPress={press} style={half} isLoading />
          <SecondaryButton title={say('Not yet', 'هنوز نه')} onPress={press} style={half} deactive />
        </View>
      </Group>
      <Group name={say('Side by side, a long title shrinks', 'کنار هم، عنوان بلند کوچک می‌شود')} style={row}>
        <SecondaryButton title={say('Cancel', 'انصراف')} onPress={press} style={half} />
        <PrimaryButton title={say('Confirm and send', 'تأیید و ارسال برای مشتری')} onPress={press} style={half} />
      </Group>
      <Group name="DarkButton" style={row}>
        <DarkButton title={say('Enter the shop', 'ورود به فروشگاه')} onPress={press} style={half} />
        <DarkButton title={say('Not yet', 'هنوز نه')} onPress={press} style={half} deactive />
      </Group>
      <Group name="TextButton" style={row}>
        <TextButton title={say('Forgot your password?', 'رمز عبور را فراموش کرده‌اید؟')} onPress={press} style={half} />
        <TextButton title={say('Not yet', 'هنوز نه')} onPress={press} style={half} deactive />
      </Group>
      <Group name="ActionBoxButton">
        <View style={[row, { gap: 10 }]}>
          <ActionBoxButton title={say('New invoice', 'فاکتور جدید')} icon="invoice" onPress={press} />
          <ActionBoxButton
            title={say('Payment link', 'لینک پرداخت')}
            icon="link-pay"
            onPress={press}
            backgroundColor={Palette.secondaryLighter}
          />
        </View>
        <View style={[row, { gap: 10 }]}>
          <ActionBoxButton title={say('My cards', 'کارت‌های من')} icon="card" onPress={press} hasChevron />
          <ActionBoxButton
            title={say('Cheques', 'چک‌ها')}
            icon="check-book"
            onPress={press}
            backgroundColor={Palette.warningLight}
            isDisabled
          />
        </View>
      </Group>
      <Group name="EntryRow">
        <EntryRow icon="cash" title={say('Currency', 'واحد پول')} value={say('Rial', 'ریال')} onPress={press} />
        <EntryRow icon="tax" title={say('Income tax', 'مالیات بر درآمد')} value="25%" />
      </Group>
      <Group name="BackArrowButton">
        <BackArrowButton navigation={{ goBack: press }} />
      </Group>
    </ScrollView>
  );
}
