/*
 * Lays out a dialog as a fixed title row with a close button above a scrolling body. The title
 * also labels the frame, and onClose serves both the frame and the button, so a caller handles
 * closing in one place. Visibility isn't kept here.
 */
import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { DialogFrame } from '@/ui/dialogs/DialogFrame';
import { Heading } from '@/ui/text/Heading';

interface AccountSheetProps {
  /** Already translated. */
  title: string;
  /**
   * Has to make the caller stop showing the sheet, as the sheet holds no open state of its own.
   */
  onClose: () => void;
  /** A tap beside the sheet closes it too. */
  closesOutside?: boolean;
  children: ReactNode;
  /** Lies over the sheet. */
  banner?: ReactNode;
}

/** The window for a step that protects the user's account, or changes how they sign in. */
export const AccountSheet = observer(function AccountSheet({
  title,
  onClose,
  closesOutside,
  children,
  banner,
}: AccountSheetProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  // The frame may shrink and the scroll view doesn't grow, so a short body gives a short sheet,
  // while a long one scrolls under the title row. Handled taps persist, so a button in the body
  // reacts to the first tap while the keyboard is open.
  return (
    <DialogFrame
      label={title}
      onClose={onClose}
      closesOutside={closesOutside}
      banner={banner}
      style={{ flexShrink: 1, boxShadow: '0 4px 24px rgba(0, 0, 0, 0.3)' }}
    >
      <View
        style={{
          minHeight: 56,
          flexDirection: 'row',
          alignItems: 'center',
          paddingStart: 16,
          paddingEnd: 8,
          borderBottomWidth: 1,
          borderColor: NEWCOLORS.border,
        }}
      >
        <Heading style={{ flex: 1 }}>{title}</Heading>
        <IconButton icon="close" label={t('CLOSE')} onPress={onClose} />
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={{ flexGrow: 0 }}
        contentContainerStyle={{ padding: 16, gap: 16 }}
      >
        {children}
      </ScrollView>
    </DialogFrame>
  );
});
