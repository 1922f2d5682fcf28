import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { CreateBusinessForm, type CreateBusinessFormProps } from './CreateBusinessForm';
import { Line } from '@/ui/cards/Line';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { useKeyboardLift } from '@/ui/dialogs/useKeyboardLift';
import { passThrough } from '@/ui/look/passThrough';
import { useInsets } from '@/ui/look/useInsets';
import { Heading } from '@/ui/text/Heading';

interface CreateBusinessModalProps extends Pick<CreateBusinessFormProps, 'onSuccess' | 'onError' | 'isFromSidemenu'> {
  /** Asks the owner to hide the dialog; it never hides itself. */
  onModalClose?: () => void;
  /** Whether the user may leave without creating a business. */
  canClose?: boolean;
}

/** Creates a business without leaving the screen. */
export const CreateBusinessModal = whileOpen(function CreateBusinessModal({
  onModalClose,
  canClose = true,
  ...form
}: CreateBusinessModalProps) {
  const { t } = useTranslation();
  const { height } = useWindowDimensions();
  const { bottom } = useInsets();
  const keyboard = useKeyboardLift(bottom);
  const close = () => {
    if (canClose) onModalClose?.();
  };
  return (
    <ModalWindow animationType="fade" label={t('BUSINESS_CREATION')} onClose={close}>
      <Pressable
        aria-hidden
        tabIndex={-1}
        onPress={close}
        style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0,0,0,${canClose ? 0.2 : 0.5})` }]}
      />
      <View
        style={[
          { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: keyboard.height },
          passThrough,
        ]}
      >
        <DialogCard
          style={{
            width: '90%',
            minHeight: 200,
            maxHeight: Math.min(height * 0.9, height - keyboard.height),
            overflow: 'hidden',
          }}
        >
          <Heading style={{ padding: 16 }}>{t('BUSINESS_CREATION')}</Heading>
          <Line />
          <ScrollView keyboardShouldPersistTaps="handled" style={{ flexGrow: 0 }}>
            <CreateBusinessForm shouldGrow={false} {...form} />
          </ScrollView>
        </DialogCard>
      </View>
    </ModalWindow>
  );
});
