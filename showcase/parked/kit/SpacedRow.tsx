import { memo, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

interface SpacedRowProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A row across the whole width, its children spread over it and equally high. */
export const SpacedRow = memo(function SpacedRow({ children, style }: SpacedRowProps) {
  return <View style={[styles.row, style]}>{children}</View>;
});

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'stretch',
    justifyContent: 'space-between',
    gap: 16,
    marginTop: 16,
    paddingHorizontal: 16,
  },
});
