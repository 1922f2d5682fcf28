import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { Heading } from '@/ui/text/Heading';

export interface ChoiceSheetProps {
  setIsModalVisible: (isVisible: boolean) => void;
  /** Hears of a sheet that was closed without saving. */
  onModalClose?: () => void;
}

/** The sheet in which something is chosen for a task and handed back. */
export function ChoiceSheet({
  setIsModalVisible,
  onModalClose,
  title,
  handleSave,
  children,
}: ChoiceSheetProps & { title: TextKey; handleSave: () => void; children: ReactNode }) {
  const { t } = useTranslation();
  return (
    <BottomSheetModal
      onModalClose={() => {
        onModalClose?.();
        setIsModalVisible(false);
      }}
      hasCloseBtn
      hasOwnScroll
      modalHeight="80%"
      label={t(title)}
      style={{ paddingHorizontal: 16, paddingTop: 24 }}
    >
      <Heading style={{ marginEnd: 40, marginBottom: 16 }}>{t(title)}</Heading>
      <ScrollView keyboardShouldPersistTaps="handled" style={{ flex: 1 }}>
        {children}
      </ScrollView>
      <PrimaryButton
        title={t('save')}
        onPress={() => {
          handleSave();
          setIsModalVisible(false);
        }}
        style={{ marginVertical: 16 }}
      />
    </BottomSheetModal>
  );
}
