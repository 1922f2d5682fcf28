import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, useWindowDimensions, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { Picture } from '@/ui/look/Picture';

interface SlidePictureProps {
  address?: string;
  /** What a screen reader says of a picture that can be pressed. */
  label?: string;
  onPress?: () => void;
  /** Lies over the picture. */
  children?: ReactNode;
}

/** A picture as wide as the window, kept on the device for the next time. */
export const SlidePicture = observer(function SlidePicture({ address, label, onPress, children }: SlidePictureProps) {
  const { width } = useWindowDimensions();
  const frame = { width, height: (width * 11) / 20, backgroundColor: preferencesStore.NEWCOLORS.neutralBody };
  const content = (
    <>
      <Picture source={address} cachePolicy="disk" contentFit="cover" style={{ width: '100%', height: '100%' }} />
      {children}
    </>
  );
  if (!onPress) return <View style={frame}>{content}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [frame, pressed && { opacity: 0.8 }]}
    >
      {content}
    </Pressable>
  );
});
