import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { newTry } from '@/ui/toasts/toasts';

interface OptionTileProps {
  isChosen: boolean;
  /** It can't be chosen now. A press may still say why. */
  isOff?: boolean;
  onPress?: () => void;
  children: ReactNode;
}

/** One of the things that can be chosen, in a frame that tells whether it is. */
export const OptionTile = observer(function OptionTile({ isChosen, isOff, onPress, children }: OptionTileProps) {
  const { border, neutralBody, primary } = preferencesStore.NEWCOLORS;
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isChosen}
      aria-disabled={isOff}
      disabled={!onPress}
      onPress={newTry(onPress)}
      style={({ pressed }) => ({
        minHeight: 48,
        justifyContent: 'center',
        gap: 8,
        padding: 14,
        borderWidth: 2,
        borderRadius: 12,
        borderColor: isChosen ? primary : border,
        backgroundColor: isChosen ? neutralBody : undefined,
        opacity: pressed || isOff ? 0.5 : 1,
      })}
    >
      {children}
    </Pressable>
  );
});
