import { StyleSheet, type ViewStyle } from 'react-native';

/**
 * For a layer that leaves the presses beside its children to what lies under it. In browsers only a style sheet can say
 * so: written into a view's own style, it does nothing.
 */
export const { passThrough } = StyleSheet.create<{ passThrough: ViewStyle }>({
  passThrough: { pointerEvents: 'box-none' },
});
