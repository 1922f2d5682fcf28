import { observer } from 'mobx-react-lite';
import { Text } from 'react-native';
import { preferencesStore } from '@/app/stores/preferences';
import { AppText, type AppTextProps } from './AppText';
import { FittedText } from './FittedText';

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
