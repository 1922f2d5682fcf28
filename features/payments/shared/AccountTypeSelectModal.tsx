import type { ReactNode } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { DialogFrame } from '@/ui/dialogs/DialogFrame';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { AppText } from '@/ui/text/AppText';

interface AccountTypeSelectModalProps<Item> {
  onModalClose: () => void;
  /** In the order shown. Their names are text keys. */
  items?: readonly Item[];
  /** What there is to say while there is nothing to choose from. */
  notice?: ReactNode;
  /** The owner then hides the dialog. */
  handleAccountSelect: (item: Item) => void;
}

/** Asks of what kind the account is in which money is kept, before the account itself is chosen. */
export const AccountTypeSelectModal = whileOpen(function AccountTypeSelectModal<Item extends { name: string }>({
  onModalClose,
  items = [],
  notice,
  handleAccountSelect,
}: AccountTypeSelectModalProps<Item>) {
  const { t } = useTranslation();
  const { border, minor } = preferencesStore.NEWCOLORS;
  const title = t('SELECT_ACCOUNT_TYPE');
  return (
    <DialogFrame
      onClose={onModalClose}
      label={title}
      style={{ width: '90%', minHeight: '20%', maxHeight: '100%', alignSelf: 'center' }}
    >
      <AppText accessibilityRole="header" style={{ padding: 16, paddingEnd: 60, fontSize: 14, fontWeight: '500' }}>
        {title}
      </AppText>
      <View style={{ position: 'absolute', top: 4, end: 8 }}>
        <IconButton icon="close" size={16} color={minor} label={t('CLOSE')} onPress={onModalClose} />
      </View>
      <ScrollView style={{ flexGrow: 0, borderTopWidth: 1, borderColor: border }}>
        {items.length > 0 ? null : notice}
        {items.map((item, place) => (
          <Pressable
            key={`${place} ${item.name}`}
            accessibilityRole="button"
            onPress={() => handleAccountSelect(item)}
            style={({ pressed }) => ({
              minHeight: 48,
              justifyContent: 'center',
              marginHorizontal: 16,
              borderBottomWidth: place < items.length - 1 ? 0.5 : 0,
              borderColor: border,
              opacity: pressed ? 0.5 : 1,
            })}
          >
            <AppText style={{ fontSize: 14 }}>{t(item.name)}</AppText>
          </Pressable>
        ))}
      </ScrollView>
    </DialogFrame>
  );
});
