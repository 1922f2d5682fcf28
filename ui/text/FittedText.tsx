import { AppText, type AppTextProps } from './AppText';

/** One line of text, drawn smaller where it would not fit the width. */
export function FittedText(props: AppTextProps) {
  return <AppText {...props} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.6} />;
}
