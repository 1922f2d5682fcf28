/*
 * Shows the widgets for choosing a value: radio buttons, dropdowns, a range slider, select fields,
 * switches and a colour picker. State lives in the section where the shown result depends on it,
 * and is passed down as value and setter. The dropdowns and select fields get just their items and
 * a starting choice, and no change handler. The sheet and the colour picker are opened by buttons
 * through a flag each.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { say } from '@/showcase/Group';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { CompactDropdown } from '@/ui/choices/CompactDropdown';
import { RadioButton } from '@/ui/choices/RadioButton';
import { RangeSlider } from '@/ui/choices/RangeSlider';
import { SelectField } from '@/ui/choices/SelectField';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { ThemeColorPickerModal } from '@/ui/choices/ThemeColorPickerModal';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

export function SelectorsSection() {
  // The index of the chosen channel. Comparing it with each button's own index keeps exactly one
  // of the two checked; the third radio button has no visible label, stands outside the pair and
  // stays unchecked.
  const [channel, setChannel] = useState(0);
  // Drives both switches, the second one inverted. It starts true, so the first is on and the
  // second is off and reads "No". Turning the second on stores false, which turns the first off
  // and changes the text to "Yes". The second handler must negate the value, or the switch would
  // jump back.
  const [isOn, setIsOn] = useState(true);
  const [isPickingColour, setIsPickingColour] = useState(false);
  // The sheet stays in the tree and is shown by its flag. The select field inside it is there to
  // try a selector opened from within another modal.
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  // Shown in the button's title and replaced by the picker. The code goes through leftToRightText
  // because it stands inside text that may be Persian.
  const [colour, setColour] = useState('#0696bb');
  // Low end first, high end second. Each handler replaces one end and copies the other, so moving
  // the high end to 15,000 gives [3000, 15000] and the line below reads "3000 - 15000". This
  // section does not compare the two ends. Both starting values are multiples of the step of 1000
  // and lie under the maximum of 20,000.
  const [range, setRange] = useState([3000, 12_000]);
  // The labels also serve as React keys, so the two texts must differ in each language.
  const channels = [say('By email', 'با ایمیل'), say('By text message', 'با پیامک')];
  // Valid indexes are 0 to 2. The last disabled field asks for index 5, past the end, to show a
  // default that matches no item. The field in the sheet names its default by the item itself,
  // kinds[2], and not by index.
  const kinds = [say('Person', 'شخص'), say('Company', 'شرکت'), say('Shop', 'فروشگاه')];
  // A thousand entries give the search field something to narrow down and test a long list. Its
  // default index of 500 is "Branch 501", far from the top, so the selector has to cope with a
  // choice well down the list.
  const provinces = Array.from({ length: 1000 }, (_, index) => `${say('Branch', 'شعبه')} ${index + 1}`);
  return (
    <ScrollView contentContainerStyle={{ padding: 16, paddingBottom: 80 }}>
      <AppText style={{ fontWeight: '700' }}>RadioButton</AppText>
      <View style={{ flexDirection: 'row', gap: 24 }}>
        {channels.map((label, index) => (
          <RadioButton
            key={label}
            label={label}
            reverse={index === 1}
            status={index === channel ? 'checked' : 'unchecked'}
            onPress={() => setChannel(index)}
          />
        ))}
        <RadioButton accessibilityLabel="-" status="unchecked" onPress={() => undefined} />
      </View>

      <AppText style={{ marginTop: 24, marginBottom: 8, fontWeight: '700' }}>CompactDropdown</AppText>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
        <AppText>{say('Sort by', 'مرتب‌سازی')}</AppText>
        <CompactDropdown items={kinds} defaultValueByIndex={0} label={say('Sort by', 'مرتب‌سازی')} />
        <CompactDropdown items={kinds} defaultValueByIndex={1} hasBorder />
      </View>

      <AppText style={{ marginTop: 24, fontWeight: '700' }}>RangeSlider</AppText>
      <RangeSlider
        low={range[0]}
        high={range[1]}
        maximum={20_000}
        step={1000}
        onChangeLow={(low) => setRange([low, range[1]])}
        onChangeHigh={(high) => setRange([range[0], high])}
        lowLabel={say('From', 'از')}
        highLabel={say('To', 'تا')}
        textOf={String}
        colour={Palette.primaryDark}
        restColour={Palette.neutralLightest}
      />
      <AppText style={{ textAlign: 'center' }}>{range.join(' - ')}</AppText>

      <AppText style={{ marginTop: 24, fontWeight: '700' }}>SelectField</AppText>
      <SelectField items={kinds} selectorTitle={say('Kind', 'نوع')} required />
      <SelectField
        items={kinds}
        selectorTitle={say('Kind', 'نوع')}
        defaultValueByIndex={1}
        helperText={say('It can be changed later', 'بعداً هم می‌توانید آن را تغییر دهید')}
      />
      <SelectField
        items={provinces}
        selectorTitle={say('Branch', 'شعبه')}
        defaultValueByIndex={500}
        searchable
        searchPlaceholder={say('Find a branch', 'جست‌وجوی شعبه')}
      />
      <SelectField items={kinds} selectorTitle={say('Kind', 'نوع')} defaultValueByIndex={2} disabled />
      <SelectField items={kinds} selectorTitle={say('Kind', 'نوع')} defaultValueByIndex={5} disabled />

      <AppText style={{ marginTop: 24, fontWeight: '700' }}>SwitchRow</AppText>
      <SwitchRow title={say('Send a text message', 'ارسال پیامک')} value={isOn} onValueChange={setIsOn} />
      <SwitchRow
        title={say('Internal contact', 'مخاطب داخلی')}
        value={!isOn}
        valueText={isOn ? say('No', 'خیر') : say('Yes', 'بله')}
        helperText={say('Only your team sees this person', 'فقط همکاران شما این شخص را می‌بینند')}
        onValueChange={(value) => setIsOn(!value)}
      />

      <AppText style={{ marginTop: 24, marginBottom: 16, fontWeight: '700' }}>{say('In a sheet', 'در برگه')}</AppText>
      <SecondaryButton title={say('Open the sheet', 'باز کردن برگه')} onPress={() => setIsSheetOpen(true)} />
      <BottomSheetModal hasCloseBtn isModalVisible={isSheetOpen} onModalClose={() => setIsSheetOpen(false)}>
        <SelectField items={kinds} selectorTitle={say('Kind', 'نوع')} defaultValue={kinds[2]} />
      </BottomSheetModal>

      <AppText style={{ marginTop: 24, marginBottom: 16, fontWeight: '700' }}>ThemeColorPickerModal</AppText>
      <SecondaryButton
        title={`${say('Choose a colour', 'انتخاب رنگ')} ${leftToRightText(colour)}`}
        onPress={() => setIsPickingColour(true)}
      />
      <ThemeColorPickerModal
        isModalVisible={isPickingColour}
        setIsModalVisible={setIsPickingColour}
        selectedColor={colour}
        handleSelectColor={setColour}
      />
    </ScrollView>
  );
}
