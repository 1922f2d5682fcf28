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
export function TagNameSheet({ title, onClose, ...form }: TagNameSheetProps) {
  return (
    <CreateSheet title={title} onClose={onClose} isBusy={form.isBusy}>
      {/* A hidden sheet holds nothing, so each opening starts afresh. */}
      <NameForm {...form} />
    </CreateSheet>
  );
}

function NameForm({
  fieldTitle,
  actionTitle,
  name: initial = '',
  onSubmit,
  isBusy,
}: Omit<TagNameSheetProps, 'title' | 'isVisible' | 'onClose'>) {
  const [text, setText] = useState(initial);
  const name = text.trim();
  return (
    <View style={{ gap: 24 }}>
      <FloatingLabelInput isFocusedByParent required placeholder={fieldTitle} value={text} onChangeText={setText} />
      <PrimaryButton title={actionTitle} deactive={!name} isLoading={isBusy} onPress={() => onSubmit(name)} />
    </View>
  );
}
