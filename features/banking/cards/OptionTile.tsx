import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';

interface OptionTileProps {
  isChosen: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** One of the things that can be chosen, in a frame that tells whether it is. */
export const OptionTile = observer(function OptionTile({ isChosen, onPress, children }: OptionTileProps) {
  const { border, neutralBody, primary } = preferencesStore.NEWCOLORS;
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={({ pressed }) => ({
        minHeight: 48,
        justifyContent: 'center',
        gap: 8,
        padding: 14,
        borderWidth: 2,
        borderRadius: 12,
        borderColor: isChosen ? primary : border,
        backgroundColor: isChosen ? neutralBody : undefined,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      {children}
    </Pressable>
  );
});
