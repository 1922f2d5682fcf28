import { useEffect, useRef, useState, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import {
  Animated,
  Pressable,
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
import { animate } from '@/ui/look/animate';
import { useInsets } from '@/ui/look/useInsets';
import { ModalWindow } from './ModalWindow';
import { useKeyboardLift } from './useKeyboardLift';

interface BottomSheetModalProps {
  isModalVisible: boolean;
  /** Asks the owner to hide the sheet; it never hides itself. */
  onModalClose: () => void;
  children?: ReactNode;
  /** Shows the close button; back and a tap beside the sheet then close it too. */
  hasCloseBtn?: boolean;
  /** Lets back and a tap beside the sheet close it where there is no close button. */
  enableBackBtn?: boolean;
  animationType?: 'slide' | 'fade' | 'none';
  /** The least height, as a number or a share of the screen. */
  modalHeight?: DimensionValue;
  /** The height is then exactly `modalHeight`. */
  fixedHeight?: boolean;
  style?: StyleProp<ViewStyle>;
  /** What a screen reader calls the sheet. */
  label?: string;
  transparent?: boolean;
}

const CLOSING_MS = 100;

/** The sheet that rises from the bottom of the screen. */
export const BottomSheetModal = observer(function BottomSheetModal({
  isModalVisible,
  onModalClose,
  children,
  hasCloseBtn = false,
  enableBackBtn = false,
  animationType = 'slide',
  modalHeight = '50%',
  fixedHeight = false,
  style,
  label,
}: BottomSheetModalProps) {
  const { NEWCOLORS } = preferencesStore;
  const window = useWindowDimensions();
  const insets = useInsets();
  const keyboard = useKeyboardLift(isModalVisible, insets.bottom);
  const [dimming] = useState(() => new Animated.Value(0));
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (isModalVisible) animate(dimming, 1, 500, 100);
    else animate(dimming, 0, 50);
    return () => {
      clearTimeout(closing.current);
      closing.current = undefined;
    };
  }, [isModalVisible, dimming]);

  const close = () => {
    if (closing.current) return;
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
  const hasOwnInset = StyleSheet.flatten(style)?.padding !== undefined;

  return (
    <ModalWindow isModalVisible={isModalVisible} animationType={animationType} label={label} onBack={closeFromOutside}>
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
              backgroundColor: NEWCOLORS.major,
            },
            !hasOwnInset && { paddingHorizontal: 50, paddingTop: 35 },
            fixedHeight ? { height } : { minHeight: height, maxHeight: room },
            style,
            { paddingBottom: insets.bottom },
          ]}
        >
          {hasCloseBtn ? (
            <View style={{ position: 'absolute', top: 10, end: 10, zIndex: 1 }}>
              <IconButton icon="close" size={16} color={NEWCOLORS.minor} label={t('CLOSE')} onPress={close} />
            </View>
          ) : null}
          {children}
        </View>
      </Animated.View>
    </ModalWindow>
  );
});

function toPoints(height: DimensionValue, whole: number): number {
  if (typeof height === 'number') return height;
  return typeof height === 'string' ? (parseFloat(height) / 100) * whole : 0;
}
