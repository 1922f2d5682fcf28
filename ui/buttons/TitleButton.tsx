import { Keyboard, StyleSheet, TouchableOpacity, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { FittedText } from '@/ui/text/FittedText';
import { newTry } from '@/ui/toasts/toasts';
import { Spinner } from '@/ui/waiting/Spinner';

export interface TitleButtonProps {
  /** Already translated. */
  title: string;
  onPress?: () => void;
  deactive?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

export interface LoadingButtonProps extends TitleButtonProps {
  isLoading?: boolean;
}

interface TitleButtonLook {
  box?: ViewStyle;
  text?: TextStyle & { color: string };
  /** Laid over everything else while the button is off. */
  deactiveBox: ViewStyle;
  deactiveText: TextStyle;
  /** Keeps the title on one line and whole. */
  isFitted?: boolean;
}

/** The measures of the buttons that fill their row. */
export const fullWidthBox: ViewStyle = { width: '100%', minHeight: 48, paddingHorizontal: 16 };
export const buttonText: TextStyle = { fontSize: 16, fontWeight: '500' };

/** What all buttons with a title share: whether a press counts, and what happens before the action. */
export function TitleButton({
  title,
  onPress,
  deactive = false,
  isLoading = false,
  style,
  titleStyle,
  look,
}: LoadingButtonProps & { look: TitleButtonLook }) {
  const isOff = deactive || isLoading || !onPress;
  const press = () => {
    Keyboard.dismiss();
    onPress?.();
  };
  const Title = look.isFitted ? FittedText : AppText;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={title}
      aria-busy={isLoading}
      activeOpacity={0.3}
      disabled={isOff}
      onPress={newTry(press)}
      style={[
        { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
        look.box,
        style,
        deactive && look.deactiveBox,
      ]}
    >
      {isLoading ? (
        <Spinner size={24} colour={look.text?.color ?? ''} />
      ) : (
        // As one style: of a list, Persian text takes the first weight, which isn't the caller's.
        <Title
          showText={look.isFitted}
          style={StyleSheet.flatten([look.text, titleStyle, deactive && look.deactiveText])}
        >
          {title}
        </Title>
      )}
    </TouchableOpacity>
  );
}
