import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { SettingsDialog } from '@/ui/dialogs/SettingsDialog';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';

interface AddGroupModalProps {
  visible: boolean;
  onClose: () => void;
  /** Tells whether the dialog has done its work. */
  onCreateGroup: (title: string) => Promise<boolean>;
  isSaving: boolean;
}

/** Asks for the name of a new group. */
export function AddGroupModal({ visible, ...props }: AddGroupModalProps) {
  const { t } = useTranslation();
  return (
    <SettingsDialog isModalVisible={visible} onModalClose={props.onClose} closesOutside title={t('ADD_NEW_GROUP')}>
      {/* A hidden dialog holds nothing, so each opening starts with an empty name. */}
      <GroupName {...props} />
    </SettingsDialog>
  );
}

function GroupName({ onClose, onCreateGroup, isSaving }: Omit<AddGroupModalProps, 'visible'>) {
  const { t } = useTranslation();
  const [name, setName] = useState('');
  const title = name.trim();
  const create = async () => {
    if (await onCreateGroup(title)) onClose();
  };
  return (
    <>
      <FloatingLabelInput isFocusedByParent placeholder={t('ADD_NEW_GROUP')} value={name} onChangeText={setName} />
      <View style={{ flexDirection: 'row', gap: 16 }}>
        <View style={{ flex: 1 }}>
          <SecondaryButton title={t('CANCEL')} deactive={isSaving} onPress={onClose} />
        </View>
        <View style={{ flex: 1 }}>
          <PrimaryButton title={t('CREATE')} deactive={!title} isLoading={isSaving} onPress={() => void create()} />
        </View>
      </View>
    </>
  );
}
