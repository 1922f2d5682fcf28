import { AppText, type AppTextProps } from './AppText';

interface HeadingProps extends Omit<AppTextProps, 'accessibilityRole'> {
  size?: number;
}

/** The name of a page, a dialog or a part of one: a screen reader leads from one to the next. */
export function Heading({ size = 16, style, ...text }: HeadingProps) {
  return <AppText {...text} accessibilityRole="header" style={[{ fontSize: size, fontWeight: '700' }, style]} />;
}
