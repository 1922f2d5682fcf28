import { StyleSheet, type TextStyle } from 'react-native';
import { AppText, type AppTextProps } from './AppText';

interface HeadingProps extends Omit<AppTextProps, 'accessibilityRole'> {
  size?: number;
}

/** The name of a page, a dialog or a part of one: a screen reader leads from one to the next. */
export function Heading({ size = 16, style, ...text }: HeadingProps) {
  // As one style: of a list, Persian text takes the first weight, which isn't the caller's.
  const look = StyleSheet.flatten<TextStyle>([{ fontSize: size, fontWeight: '700' }, style]);
  return <AppText {...text} accessibilityRole="header" style={look} />;
}
