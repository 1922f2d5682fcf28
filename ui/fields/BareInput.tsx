import { useImperativeHandle, useRef, type Ref } from 'react';
import { Platform, TextInput, type TextInputProps } from 'react-native';
import { legible } from '@/core/legible';
import { useSelectOnFocus } from './useSelectOnFocus';
import { useTyping } from './useTyping';

interface BareInputProps extends TextInputProps {
  ref?: Ref<TextInput>;
  value: string;
  onChangeText: (text: string) => void;
  /** The character that the field itself puts between what is typed, such as the comma of an amount. */
  separator?: string;
}

/**
 * The native input without a look. It may show something else than was typed. What the server wouldn't store doesn't stay in
 * it, such as the sign by which Word breaks a line: else a record with it isn't found once its answer got lost, and made twice.
 */
export function BareInput({ ref, value, onChangeText, separator, selectTextOnFocus, ...props }: BareInputProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current as TextInput);
  const { shown, follow } = useTyping(input, value, separator);
  useSelectOnFocus(input, selectTextOnFocus);
  return (
    <TextInput
      {...props}
      selectTextOnFocus={Platform.OS !== 'web' && selectTextOnFocus}
      ref={input}
      value={shown}
      onChangeText={(typed) => {
        follow(typed);
        onChangeText(legible(props.multiline ? typed.replaceAll(/[\v\f]/g, '\n') : typed));
      }}
    />
  );
}
