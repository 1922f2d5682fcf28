/*
 * Draws a pressable header and, while open, the children below it. Whether it is open comes from
 * `isExpanded` when the caller passes it, and otherwise from state kept here that starts at
 * `defaultExpanded`. A press on the header either reports the wanted state through `onToggle` or
 * flips the own state, never both. The children are not rendered while the section is closed, so
 * state held inside them is lost on closing.
 */
import { useState, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { LayoutAnimation, Pressable, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';

interface CollapsibleSectionProps {
  title: string;
  children?: ReactNode;
  /**
   * Read only on the first render; a later change does not open or close a section that is already
   * mounted.
   */
  defaultExpanded?: boolean;
  /** With it the caller decides, and `onToggle` asks for a change. */
  isExpanded?: boolean;
  /**
   * Gets the state wanted next, not the present one. Passing it without `isExpanded` leaves the
   * section as it started, since its own state then stays untouched.
   */
  onToggle?: (isExpanded: boolean) => void;
  disabled?: boolean;
  icon?: IconName;
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** A header bar that opens and closes a block of a long form. */
export const CollapsibleSection = observer(function CollapsibleSection({
  title,
  children,
  defaultExpanded = false,
  isExpanded,
  onToggle,
  disabled = false,
  icon,
  style,
  headerStyle,
  contentStyle,
  titleStyle,
}: CollapsibleSectionProps) {
  const { NEWCOLORS } = preferencesStore;
  const [isOwnExpanded, setIsOwnExpanded] = useState(defaultExpanded);
  // `??` and not `||`, so that an explicit `false` from the caller keeps the section closed even
  // when its own state is true.
  const isOpen = isExpanded ?? isOwnExpanded;
  const toggle = () => {
    // Has to come before the state change, because it animates only the next layout.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    if (onToggle) onToggle(!isOpen);
    else setIsOwnExpanded(!isOwnExpanded);
  };

  return (
    <View style={[{ width: '100%', marginBottom: isOpen ? 16 : 8 }, style]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={title}
        aria-expanded={isOpen}
        disabled={disabled}
        onPress={toggle}
        style={[
          {
            zIndex: 1,
            minHeight: 70,
            flexDirection: 'row',
            alignItems: 'center',
            gap: 12,
            paddingHorizontal: 16,
            borderRadius: 10,
            borderWidth: 1,
            borderColor: NEWCOLORS.neutralDark,
            backgroundColor: NEWCOLORS.major,
          },
          headerStyle,
          disabled && { opacity: 0.5 },
        ]}
      >
        {icon ? <AppIcon name={icon} size={20} /> : null}
        <AppText style={[{ flex: 1, fontSize: 16, fontWeight: '500' }, titleStyle]}>{title}</AppText>
        <AppIcon name={isOpen ? 'minus-square' : 'plus-square'} size={20} />
      </Pressable>
      {isOpen ? (
        <View
          style={[
            {
              // Reaches under the rounded corners of the header.
              marginTop: -10,
              paddingTop: 26,
              paddingHorizontal: 16,
              paddingBottom: 16,
              borderWidth: 1,
              borderTopWidth: 0,
              borderColor: NEWCOLORS.border,
              borderBottomStartRadius: 12,
              borderBottomEndRadius: 12,
              backgroundColor: NEWCOLORS.neutralBody,
            },
            contentStyle,
          ]}
        >
          {children}
        </View>
      ) : null}
    </View>
  );
});
