import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { useWindowDimensions, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { DialogFrame } from '@/ui/dialogs/DialogFrame';
import { MAX_WIDTH } from '@/ui/look/layout';
import { Heading } from '@/ui/text/Heading';

/** The props of each dialog in the settings. */
export interface SettingsDialogProps {
  /** Read by `whileOpen`. */
  isModalVisible?: boolean;
  onModalClose: () => void;
}

interface DialogCardProps {
  onClose: () => void;
  title: string;
  /** Gives a long list most of the screen. */
  isTall?: boolean;
  /** A tap beside the card closes it. */
  closesOutside?: boolean;
  /** Where no button below leads away. */
  hasCloseBtn?: boolean;
  /** Closing would not stop what runs, and would hide what comes of it. */
  isBusy?: boolean;
  children?: ReactNode;
}

/** The card in which one setting is changed. */
export const SettingsDialog = observer(function SettingsDialog({
  onClose,
  title,
  isTall,
  closesOutside,
  hasCloseBtn,
  isBusy,
  children,
}: DialogCardProps) {
  const { NEWCOLORS } = preferencesStore;
  const window = useWindowDimensions();
  const close = isBusy ? () => undefined : onClose;
  return (
    <DialogFrame
      label={title}
      onClose={close}
      closesOutside={closesOutside}
      style={{
        alignSelf: 'center',
        width: Math.min(window.width * 0.9, MAX_WIDTH),
        height: isTall ? window.height * 0.8 : undefined,
        flexShrink: 1,
        gap: 16,
        padding: 16,
        boxShadow: '0 4px 24px rgba(0, 0, 0, 0.3)',
      }}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <Heading size={18} style={{ flex: 1, color: NEWCOLORS.primary }}>
          {title}
        </Heading>
        {hasCloseBtn ? (
          <IconButton icon="close" size={16} label={t('CLOSE')} disabled={isBusy} onPress={close} />
        ) : null}
      </View>
      {children}
    </DialogFrame>
  );
});
