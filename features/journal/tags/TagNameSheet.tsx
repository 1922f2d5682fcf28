import { useState } from 'react';
import { View } from 'react-native';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { CreateSheet } from '@/ui/dialogs/CreateSheet';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';

interface TagNameSheetProps {
  onClose: () => void;
  /** All texts are already translated. */
  title: string;
  fieldTitle: string;
  actionTitle: string;
  /** What the field begins with. */
  name?: string;
  /** Gets the name without blanks around it. */
  onSubmit: (name: string) => void;
  isBusy: boolean;
}

/** Asks for the name of a tag or of one of its values. */
export function TagNameSheet({
  onClose,
  title,
  fieldTitle,
  actionTitle,
  name: initial = '',
  onSubmit,
  isBusy,
}: TagNameSheetProps) {
  const [text, setText] = useState(initial);
  const name = text.trim();
  return (
    <CreateSheet title={title} onClose={onClose} isBusy={isBusy}>
      <View style={{ gap: 24 }}>
        <FloatingLabelInput isFocusedByParent required placeholder={fieldTitle} value={text} onChangeText={setText} />
        <PrimaryButton title={actionTitle} deactive={!name} isLoading={isBusy} onPress={() => onSubmit(name)} />
      </View>
    </CreateSheet>
  );
}
