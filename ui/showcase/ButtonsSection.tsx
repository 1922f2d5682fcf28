/*
 * Lays out the kit's buttons in one scrolling column, so that their states can be compared: plain,
 * `deactive` and `isLoading` for the primary and secondary ones, and a single plain sample of the
 * dark and text ones. It keeps no state.
 */
import { ScrollView, View } from 'react-native';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { SecondaryButton } from '@/ui/SecondaryButton';
import { DarkButton } from '@/ui/DarkButton';
import { TextButton } from '@/ui/TextButton';
import { Loading } from '@/ui/Loading';

/**
 * The two long titles share a row with `flex: 1` each, so each has to fit its text into about half
 * the width.
 */
export function ButtonsSection() {
  // One handler that does nothing serves all the buttons, since pressing them has no result here.
  const p = () => undefined;
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 12 }}>
      <PrimaryButton title="ثبت فاکتور" onPress={p} />
      <PrimaryButton title="ثبت فاکتور" onPress={p} deactive />
      <PrimaryButton title="ثبت فاکتور" onPress={p} isLoading />
      <SecondaryButton title="ثبت فاکتور" onPress={p} />
      <SecondaryButton title="ثبت فاکتور" onPress={p} deactive />
      <SecondaryButton title="ثبت فاکتور" onPress={p} isLoading />
      <DarkButton title="Dark" onPress={p} />
      <TextButton title="Text" onPress={p} />
      <View style={{ flexDirection: 'row', gap: 8 }}>
        <PrimaryButton title="A very long title that does not fit" onPress={p} style={{ flex: 1 }} />
        <SecondaryButton title="A very long title that does not fit" onPress={p} style={{ flex: 1 }} />
      </View>
      <Loading />
    </ScrollView>
  );
}
