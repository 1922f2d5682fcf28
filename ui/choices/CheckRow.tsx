/*
 * Shows a checkbox with a title and an optional subtitle, and places `children` after it in the
 * same line. It keeps no checked state: a press only calls `onPress`, and the tick changes when
 * the caller passes a new `isChecked`. The children stand outside the pressable, so they neither
 * dim with it nor belong to its press area.
 */
import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';

interface CheckRowProps {
  title: string;
  /**
   * Not part of the accessible label, which is the title alone; left out when empty.
   */
  subtitle?: string;
  /**
   * Also decides the colour: `ink` reaches the icon only while this is true.
   */
  isChecked: boolean;
  onPress: () => void;
  /** The colour of the tick. */
  ink?: string;
  /** What else can be done with the row, at its end. */
  children?: ReactNode;
}

/** One of several things that can be chosen together. */
export const CheckRow = observer(function CheckRow({
  title,
  subtitle,
  isChecked,
  onPress,
  ink,
  children,
}: CheckRowProps) {
  const { border, neutralDarker } = preferencesStore.NEWCOLORS;
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderColor: border }}>
      <Pressable
        accessibilityRole="checkbox"
        accessibilityLabel={title}
        aria-checked={isChecked}
        onPress={onPress}
        style={({ pressed }) => ({
          flex: 1,
          minHeight: 56,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 12,
          paddingVertical: 8,
          opacity: pressed ? 0.5 : 1,
        })}
      >
        <AppIcon
          name={isChecked ? 'check-box-checked' : 'check-box-empty'}
          size={24}
          ink={isChecked ? ink : undefined}
        />
        <View style={{ flex: 1 }}>
          <AppText numberOfLines={2} style={{ fontSize: 14 }}>
            {title}
          </AppText>
          {subtitle ? <AppText style={{ fontSize: 12, color: neutralDarker }}>{subtitle}</AppText> : null}
        </View>
      </Pressable>
      {children}
    </View>
  );
});
