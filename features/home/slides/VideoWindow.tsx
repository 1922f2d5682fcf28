/*
 * Gives the file player and the web player one full-screen frame: the video as children, a loading
 * sign over it, and a round close button. It holds no state; the caller says when the video is
 * ready and what closing does.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useInsets } from '@/ui/look/useInsets';
import { Loading } from '@/ui/waiting/Loading';

interface VideoWindowProps {
  onClose: () => void;
  animationType: 'slide' | 'fade';
  backgroundColor: string;
  /** The video can be seen. */
  isReady: boolean;
  children: ReactNode;
}

/** A video over the whole screen. It is closed from the top right corner in both directions. */
export function VideoWindow({ onClose, animationType, backgroundColor, isReady, children }: VideoWindowProps) {
  const { t } = useTranslation();
  // Added to the button's offset to keep it clear of the status bar or a notch: an inset of 47
  // puts the button 47 + 16 = 63 from the top.
  const { top } = useInsets();
  // Later siblings lie on top, so the close button comes last and can be pressed while the video
  // is still loading. The loading layer takes no touches, which leaves the video below it
  // reachable.
  return (
    <ModalWindow animationType={animationType} label={t('playVideo')} onClose={onClose}>
      <View style={{ flex: 1, backgroundColor }}>
        {children}
        {isReady ? null : (
          <View style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}>
            <Loading />
          </View>
        )}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('CLOSE')}
          onPress={onClose}
          style={({ pressed }) => ({
            position: 'absolute',
            top: top + 16,
            [isRtl() ? 'start' : 'end']: 16,
            width: 44,
            height: 44,
            alignItems: 'center',
            justifyContent: 'center',
            borderRadius: 22,
            backgroundColor: 'white',
            opacity: pressed ? 0.7 : 1,
          })}
        >
          <SvgIcon name="close" size={20} color="black" />
        </Pressable>
      </View>
    </ModalWindow>
  );
}
