import { useEffect, useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { TextInput, View, type ReturnKeyTypeOptions } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { leftToRightProps, leftToRightStyle } from '@/ui/look/leftToRight';
import { convertPersianToEnglishDigits } from '@/ui/text/digits';

const GAP = 4;
const LARGEST_BOX = 48;
const LAST = 5;
const emptyBoxes = ['', '', '', '', '', ''];

const FOCUS_DELAY_MS = 100;
const FOCUS_RETRY_MS = 50;
const FOCUS_RETRIES = 24;

interface OtpInputProps {
  /** Gets the digits of all boxes, joined, after every change. */
  setCode: (code: string) => void;
  /** Leaves the focus where it is when the input is shown. */
  noFocus?: boolean;
  returnKeyType?: ReturnKeyTypeOptions;
}

/** Six boxes for a one-time code, typed, pasted or filled in by the system. A new key gives an empty input. */
export const OtpInput = observer(function OtpInput({
  setCode,
  noFocus = false,
  returnKeyType = 'done',
}: OtpInputProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  const boxes = useRef<(TextInput | null)[]>([]);
  const [digits, setDigits] = useState(emptyBoxes);
  // Newer than `digits`: fast typing brings the next change before the state is drawn.
  const latestDigits = useRef(digits);
  const [focusedBox, setFocusedBox] = useState(0);
  const [width, setWidth] = useState(0);
  const size = width > 0 ? Math.min(LARGEST_BOX, Math.max(1, Math.floor((width - LAST * GAP) / 6))) : LARGEST_BOX;
  const hadFocus = useFirstFocus(boxes, noFocus);

  const publish = (next: string[]) => {
    latestDigits.current = next;
    setDigits(next);
    setCode(next.join(''));
  };

  const focus = (box: number) => {
    hadFocus.current = true;
    setFocusedBox(box);
    // Users who return to a full code want to type another one. One new digit among the old ones would be sent at once.
    if (!latestDigits.current.every(Boolean)) return;
    publish(emptyBoxes);
    boxes.current[0]?.focus();
  };

  const enter = (text: string, box: number) => {
    const typed = convertPersianToEnglishDigits(text).replace(/\D/g, '');
    // A whole code fills the boxes from the first, wherever it was pasted.
    const start = typed.length > LAST ? 0 : box;
    const next = [...latestDigits.current];
    if (!typed) next[box] = '';
    for (let index = start; index <= LAST && index - start < typed.length; index += 1)
      next[index] = typed[index - start];
    publish(next);
    if (!typed) return;

    const isFull = typed.length > 1 && next.every(Boolean);
    const following = start + typed.length;
    if (isFull || (typed.length === 1 && box === LAST)) {
      setFocusedBox(LAST);
      boxes.current[box]?.blur();
    } else {
      boxes.current[Math.min(following, LAST)]?.focus();
    }
  };

  return (
    <View
      {...leftToRightProps}
      onLayout={({ nativeEvent }) => nativeEvent.layout.width > 0 && setWidth(nativeEvent.layout.width)}
      style={[{ width: '100%', flexDirection: 'row', justifyContent: 'center', gap: GAP }, leftToRightStyle]}
    >
      {digits.map((digit, box) => (
        <TextInput
          key={box}
          ref={(input) => {
            boxes.current[box] = input;
          }}
          accessibilityLabel={`${t('CODE_DIGIT')} ${box + 1}`}
          value={digit}
          onChangeText={(text) => enter(text, box)}
          onKeyPress={({ nativeEvent }) => {
            if (nativeEvent.key === 'Backspace' && !latestDigits.current[box]) boxes.current[box - 1]?.focus();
          }}
          onFocus={() => focus(box)}
          // So that a digit typed into a filled box replaces the old one.
          selectTextOnFocus
          keyboardType="number-pad"
          autoComplete={box === 0 ? 'one-time-code' : 'off'}
          returnKeyType={returnKeyType}
          style={{
            width: size,
            height: size,
            padding: 0,
            borderWidth: 1,
            borderRadius: 10,
            borderColor: box === focusedBox ? NEWCOLORS.primary : NEWCOLORS.border,
            backgroundColor: NEWCOLORS.major,
            color: NEWCOLORS.minor,
            fontSize: 20,
            fontWeight: '500',
            textAlign: 'center',
            outlineStyle: 'solid',
            outlineWidth: 0,
          }}
        />
      ))}
    </View>
  );
});

/** Gives the first box the focus once the screen stands, and tries again while a screen that moves in refuses it. */
function useFirstFocus(boxes: { current: (TextInput | null)[] }, noFocus: boolean) {
  const hadFocus = useRef(false);
  useEffect(() => {
    if (noFocus) return undefined;
    let tries = 0;
    let timer = setTimeout(function focusFirst() {
      if (hadFocus.current) return;
      boxes.current[0]?.focus();
      tries += 1;
      if (tries <= FOCUS_RETRIES) timer = setTimeout(focusFirst, FOCUS_RETRY_MS);
    }, FOCUS_DELAY_MS);
    return () => clearTimeout(timer);
  }, [boxes, noFocus]);
  return hadFocus;
}
