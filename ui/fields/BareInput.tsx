import { useImperativeHandle, useRef, type Ref } from 'react';
import { Platform, TextInput, type TextInputProps } from 'react-native';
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
 * The native input without a look. It may show something else than was typed. The signs by which Word breaks lines and pages
 * don't stay: the server stores none, so that a record with them wouldn't be found once its answer got lost, and made twice.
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
        onChangeText(typed.replaceAll(/[\v\f]/g, props.multiline ? '\n' : ' '));
      }}
    />
  );
}
