import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { Panel } from '@/ui/cards/Panel';
import { pressOnce } from '@/ui/look/heldPresses';
import { Heading } from '@/ui/text/Heading';
import { Loading } from '@/ui/waiting/Loading';

interface EditableBoxProps {
  title: string;
  isEditing: boolean;
  isSaving: boolean;
  /** Left out where nothing can be changed. */
  onEdit?: () => void;
  onSave: () => void;
  children: ReactNode;
}

/** What the user keeps with a line of a statement: changed in its place, and saved by the check mark. */
export const EditableBox = observer(function EditableBox({
  title,
  isEditing,
  isSaving,
  onEdit,
  onSave,
  children,
}: EditableBoxProps) {
  const { t } = useTranslation();
  return (
    <Panel style={{ gap: 8 }}>
      <View style={{ minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
        <Heading size={14}>{title}</Heading>
        {isSaving ? <Loading small /> : null}
        {isEditing && !isSaving ? <IconButton icon="check" label={`${t('SAVE')} ${title}`} onPress={onSave} /> : null}
        {onEdit && !isEditing ? (
          // The check mark takes its place.
          <IconButton icon="edit" label={`${t('edit')} ${title}`} onPress={() => pressOnce(onEdit)} />
        ) : null}
      </View>
      {children}
    </Panel>
  );
});
