/*
 * Draws one pressable row: an icon in a badge, a title with an optional line below it, and a check
 * mark once the step is done. It holds no state of its own. The caller hands in content and
 * status, and the colours come from the preferences store. `deactive` both blocks the press and
 * greys the row.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface FieldBtnProps {
  /** Already translated. */
  fieldTitle: string;
  /** What the step holds so far. */
  fieldDescription?: string | number;
  /** Formats the description as an amount. */
  isCurrency?: boolean;
  iconName: IconName;
  /** The step has been filled in. */
  isDone?: boolean;
  /**
   * Isn't called while `deactive` is set, as the Pressable is disabled then.
   */
  onPress: () => void;
  deactive?: boolean;
  /**
   * Applied after the row's own styles, so it wins over them.
   */
  style?: StyleProp<ViewStyle>;
}

/** A row of a wizard's summary: it tells what one step holds, and opens it. */
export const FieldBtn = observer(function FieldBtn({
  fieldTitle,
  fieldDescription,
  isCurrency,
  iconName,
  isDone,
  onPress,
  deactive,
  style,
}: FieldBtnProps) {
  // Read while the observer renders, so a change of theme redraws the row.
  const { isDarkmode, NEWCOLORS } = preferencesStore;
  const offColour = isDarkmode ? Palette.neutralDarker : Palette.neutralLight;
  // Shared by both kinds of description, so that an amount and a text look alike and stay on one
  // line.
  const describe = { numberOfLines: 1, style: { fontSize: 12, color: deactive ? offColour : NEWCOLORS.darkGray } };
  // `isCurrency` is asked first, so an amount of 0 still reaches CurrencyText. Without it an empty
  // text or a 0 leaves out the second line.
  return (
    <Pressable
      accessibilityRole="button"
      disabled={deactive}
      onPress={onPress}
      style={({ pressed }) => [
        {
          width: '100%',
          minHeight: 72,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 12,
          paddingHorizontal: 12,
          paddingVertical: 11,
          borderWidth: 1,
          borderRadius: 28,
          borderBottomEndRadius: 0,
          borderColor: NEWCOLORS.border,
          opacity: pressed ? 0.5 : 1,
        },
        style,
      ]}
    >
      <Badge
        size={48}
        fill={deactive ? Palette.neutral : NEWCOLORS.neutralBody}
        style={{ opacity: deactive ? 0.2 : 1 }}
      >
        <AppIcon name={iconName} size={24} />
      </Badge>
      <View style={{ flex: 1, gap: 2 }}>
        <AppText style={{ fontSize: 14, fontWeight: '500', color: deactive ? offColour : NEWCOLORS.minor }}>
          {fieldTitle}
        </AppText>
        {isCurrency ? (
          <CurrencyText {...describe}>{fieldDescription}</CurrencyText>
        ) : fieldDescription ? (
          <AppText {...describe}>{fieldDescription}</AppText>
        ) : null}
      </View>
      {isDone ? <AppIcon name="check-circle" size={24} ink={NEWCOLORS.minor} /> : null}
    </Pressable>
  );
});
