/*
 * Shows a title and its value at the two ends of one row, with nothing to focus or edit.
 */
import { observer } from 'mobx-react-lite';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { alignEnd } from '@/ui/look/alignment';
import { AppText } from '@/ui/text/AppText';
import { readOnlyColour } from './fieldColours';

interface ReadOnlyRowProps {
  title: string | undefined;
  /**
   * Only an empty string turns into "-"; "0" is shown as it is.
   */
  value: string;
  /**
   * Applied last, so a form can replace the row's own spacing, such as its top margin of 16.
   */
  style?: StyleProp<ViewStyle>;
}

/** Stands in a form for a field whose value the user may not change. */
export const ReadOnlyRow = observer(function ReadOnlyRow({ title, value, style }: ReadOnlyRowProps) {
  // Both texts may shrink, so a long one wraps instead of pushing the other out.
  const text = { flexShrink: 1, fontSize: 14 };
  return (
    <View
      style={[
        {
          minHeight: 48,
          marginTop: 16,
          paddingHorizontal: 16,
          paddingVertical: 8,
          borderRadius: 10,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          gap: 16,
          backgroundColor: readOnlyColour(),
        },
        style,
      ]}
    >
      <AppText style={text}>{title}</AppText>
      <AppText style={[text, { fontWeight: '500', textAlign: alignEnd }]}>{value || '-'}</AppText>
    </View>
  );
});
