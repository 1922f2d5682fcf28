import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { FieldGroup } from '@/ui/cards/FieldGroup';

interface RemovableGroupProps {
  /** What the fields are about, for a screen reader. */
  name: string;
  onRemove: () => void;
  /** Stands beside the button. */
  start?: ReactNode;
  children: ReactNode;
}

/** The fields of one thing in a list that is being written. */
export function RemovableGroup({ name, onRemove, start, children }: RemovableGroupProps) {
  const { t } = useTranslation();
  return (
    <FieldGroup>
      <View style={{ flexDirection: 'row', alignItems: 'center' }}>
        <View style={{ flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 }}>{start}</View>
        <IconButton icon="delete" label={`${t('delete')}, ${name}`} onPress={onRemove} />
      </View>
      {children}
    </FieldGroup>
  );
}
