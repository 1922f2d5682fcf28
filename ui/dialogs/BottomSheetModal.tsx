import { useEffect, useRef, useState, type ReactNode } from 'react';
import {
  Animated,
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type DimensionValue,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { ReloadButton } from '@/ui/buttons/ReloadButton';
import { animate } from '@/ui/look/animate';
import { useInsets } from '@/ui/look/useInsets';
import { ModalWindow } from './ModalWindow';
import { useKeyboardLift } from './useKeyboardLift';
import { whileOpen } from './whileOpen';

interface BottomSheetModalProps {
  /** Asks the owner to hide the sheet; it never hides itself. */
  onModalClose: () => void;
  children?: ReactNode;
  /** Shows the close button; back and a tap beside the sheet then close it too. */
  hasCloseBtn?: boolean;
  /** Lets back and a tap beside the sheet close it where there is no close button. */
  enableBackBtn?: boolean;
  /** Closing would not stop what runs, and would hide what comes of it. */
  isBusy?: boolean;
  animationType?: 'slide' | 'fade' | 'none';
  /** The least height, as a number or a share of the screen. */
  modalHeight?: DimensionValue;
  /** The height is then exactly `modalHeight`. */
  fixedHeight?: boolean;
  /** The children hold a list or a drawing area and find room by themselves. */
  hasOwnScroll?: boolean;
  style?: StyleProp<ViewStyle>;
  /** What a screen reader calls the sheet. */
  label?: string;
}

const CLOSING_MS = 100;

/** The sheet that rises from the bottom of the screen. */
export const BottomSheetModal = whileOpen(function BottomSheetModal({
  onModalClose,
  children,
  hasCloseBtn = false,
  enableBackBtn = false,
  isBusy = false,
  animationType = 'slide',
  modalHeight = '50%',
  fixedHeight = false,
  hasOwnScroll = false,
  style,
  label,
}: BottomSheetModalProps) {
  const { NEWCOLORS } = preferencesStore;
  const window = useWindowDimensions();
  const insets = useInsets();
  const keyboard = useKeyboardLift(insets.bottom);
  const [dimming] = useState(() => new Animated.Value(0));
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    animate(dimming, 1, 500, 100);
    return () => clearTimeout(closing.current);
  }, [dimming]);

  const close = () => {
    if (closing.current || isBusy) return;
    animate(dimming, 0, CLOSING_MS);
    closing.current = setTimeout(() => {
      closing.current = undefined;
      onModalClose();
      // An owner that keeps the sheet open gets its backdrop back.
      animate(dimming, 1, 500, 100);
    }, CLOSING_MS);
  };
  const closeFromOutside = hasCloseBtn || enableBackBtn ? close : () => undefined;

  const room = window.height - insets.top - keyboard.height;
  const height = Math.min(toPoints(modalHeight, window.height), room);
  const { box, content } = splitStyle(style);

  return (
    <ModalWindow animationType={animationType} label={label} onClose={closeFromOutside}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: 'rgba(0,0,0,0.7)', opacity: dimming }]} />
      <Animated.View style={{ flex: 1, transform: [{ translateY: keyboard.shift }] }}>
        <Pressable aria-hidden tabIndex={-1} style={{ flex: 1 }} onPress={closeFromOutside} />
        <View
          style={[
            {
              width: '100%',
              overflow: 'hidden',
              borderTopStartRadius: 20,
              borderTopEndRadius: 20,
              borderWidth: 1,
              borderBottomWidth: 0,
              borderColor: NEWCOLORS.border,
              backgroundColor: NEWCOLORS.major,
            },
            fixedHeight ? { height } : { minHeight: height, maxHeight: room },
            box,
            { paddingBottom: insets.bottom },
          ]}
        >
          {hasCloseBtn ? (
            <View style={{ position: 'absolute', top: 10, end: 10, zIndex: 1, flexDirection: 'row' }}>
              <ReloadButton size={16} color={NEWCOLORS.minor} />
              <IconButton
                icon="close"
                size={16}
                color={NEWCOLORS.minor}
                label={t('CLOSE')}
                disabled={isBusy}
                onPress={close}
              />
            </View>
          ) : null}
          {hasOwnScroll ? (
            <View style={[{ flexShrink: 1, flexGrow: 1 }, content]}>{children}</View>
          ) : (
            <ScrollView
              keyboardShouldPersistTaps="handled"
              style={{ flexShrink: 1 }}
              contentContainerStyle={[{ flexGrow: 1 }, content]}
            >
              {children}
            </ScrollView>
          )}
        </View>
      </Animated.View>
    </ModalWindow>
  );
});

/** The insets go with what scrolls, so that it moves up to the sheet's edges; all else is the sheet's own. */
function splitStyle(style: StyleProp<ViewStyle>): { box: ViewStyle; content: ViewStyle } {
  const entries = Object.entries(StyleSheet.flatten(style) ?? {});
  const isInset = ([name]: [string, unknown]) => name.startsWith('padding');
  const content: ViewStyle = Object.fromEntries(entries.filter(isInset));
  return {
    box: Object.fromEntries(entries.filter((entry) => !isInset(entry))),
    content: {
      ...(content.padding === undefined && { paddingHorizontal: 50, paddingTop: 35 }),
      ...content,
      paddingBottom: 0,
    },
  };
}

function toPoints(height: DimensionValue, whole: number): number {
  if (typeof height === 'number') return height;
  return typeof height === 'string' ? (parseFloat(height) / 100) * whole : 0;
}
