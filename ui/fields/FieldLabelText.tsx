import { observer } from 'mobx-react-lite';
import { Text } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppText, type AppTextProps } from '@/ui/text/AppText';
import { FittedText } from '@/ui/text/FittedText';

interface FieldLabelTextProps extends Omit<AppTextProps, 'children'> {
  text: string | undefined;
  required?: boolean;
  /** Keeps the name on one line and whole. */
  isFitted?: boolean;
}

/** A field's name, with a star when it must be filled in. */
export const FieldLabelText = observer(function FieldLabelText({
  text,
  required,
  isFitted,
  style,
  ...props
}: FieldLabelTextProps) {
  const Label = isFitted ? FittedText : AppText;
  return (
    <Label {...props} style={[{ fontFamily: 'iranSans400' }, style].flat()}>
      {text}
      {required ? (
        <Text aria-hidden style={{ color: preferencesStore.NEWCOLORS.errorRed }}>
          {' *'}
        </Text>
      ) : null}
    </Label>
  );
});
