import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { ReloadButton } from '@/ui/buttons/ReloadButton';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { Heading } from '@/ui/text/Heading';

interface PaymentSheetProps {
  /** Already translated. */
  title: string;
  onClose: () => void;
  /** Scrolls by itself. */
  children: ReactNode;
}

/** A sheet as high as the screen that tells more of a row. */
export function PaymentSheet({ title, onClose, children }: PaymentSheetProps) {
  const { t } = useTranslation();
  return (
    <BottomSheetModal
      onModalClose={onClose}
      enableBackBtn
      hasOwnScroll
      fixedHeight
      modalHeight="100%"
      label={title}
      style={{ padding: 0 }}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', padding: 12, paddingStart: 16 }}>
        <Heading style={{ flex: 1 }}>{title}</Heading>
        <ReloadButton />
        <IconButton icon={isRtl() ? 'arrow-left' : 'arrow-right'} label={t('CLOSE')} onPress={onClose} />
      </View>
      {children}
    </BottomSheetModal>
  );
}
