import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { ClearButton } from '@/ui/fields/ClearButton';
import { FloatingLabel } from '@/ui/fields/FloatingLabel';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';

interface PickedFieldProps {
  title: string;
  required?: boolean;
  deactive?: boolean;
  /** As it is shown; empty when nothing has been picked. */
  value: string;
  icon: IconName;
  onPress: () => void;
  /** Takes the value away, for fields that may stay empty: a cross then stands in the place of the icon. */
  onClear?: () => void;
  style?: StyleProp<ViewStyle>;
  /** The ground of the title; the field's own without it. */
  selectorBG?: string;
  /** The picker. */
  children?: ReactNode;
}

/** The look of a field whose value is picked in a dialog: a date, a time. */
export const PickedField = observer(function PickedField({
  title,
  required,
  deactive,
  value,
  icon,
  onPress,
  onClear,
  style,
  selectorBG,
  children,
}: PickedFieldProps) {
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  const hasCross = Boolean(value && onClear && !deactive);
  // In the dark theme the usual grey of disabled titles can't be told from the ground.
  const offColour = isDarkmode ? NEWCOLORS.border : NEWCOLORS.greyOpacity;
  return (
    <View style={[{ width: '100%', marginTop: 16 }, style]}>
      <Pressable
        accessibilityRole="button"
        aria-label={value ? `${title} ${value}` : title}
        disabled={deactive}
        onPress={onPress}
        style={({ pressed }) => ({
          height: 48,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          paddingHorizontal: 16,
          borderWidth: 1,
          borderRadius: 10,
          borderColor: value ? NEWCOLORS.minor : NEWCOLORS.border,
          backgroundColor: NEWCOLORS.major,
          opacity: pressed ? 0.5 : 1,
        })}
      >
        <AppText style={{ fontSize: 12 }}>{value}</AppText>
        {hasCross ? null : <AppIcon name={icon} size={22} />}
      </Pressable>
      {hasCross && onClear ? <ClearButton title={title} onPress={onClear} /> : null}
      <FloatingLabel
        text={title}
        required={required}
        isRaised={Boolean(value)}
        raisedTop={-7}
        iconSize={22}
        colour={deactive ? offColour : NEWCOLORS.minor}
        background={selectorBG ?? NEWCOLORS.major}
      />
      {children}
    </View>
  );
});
