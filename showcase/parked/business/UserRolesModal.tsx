/*
 * Shows a sheet with the user's role and a ticked list of what it allows. The list comes from the
 * translations: the component builds numbered keys from the role and keeps those that have a text,
 * so a permission is added or removed in the translation tables.
 */
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';

/**
 * Bounds the search to the indexes 0 to 6. A text numbered 7 would not be shown until this is
 * raised.
 */
const MOST_PERMISSIONS = 7;

interface UserRolesModalProps {
  role: string;
  setIsModalVisible: (isVisible: boolean) => void;
}

/** Tells the user what their role allows. */
export const UserRolesModal = whileOpen(function UserRolesModal({ role, setIsModalVisible }: UserRolesModalProps) {
  const { t, hasTranslation } = useTranslation();
  const { border, grassGreen } = preferencesStore.NEWCOLORS;
  // The role 'MANAGER' gives `MANAGERPermission0` to `MANAGERPermission6`. The role goes in
  // unchanged, so its letter case must match the keys. Gaps in the numbering do no harm, as each
  // key is checked by itself.
  const permissions = Array.from({ length: MOST_PERMISSIONS }, (_, index) => `${role}Permission${index}`);
  // One element can stand in two places of the tree, since React treats it as a description and
  // not as an instance.
  const line = <View style={{ height: 1, marginVertical: 16, backgroundColor: border }} />;
  return (
    <BottomSheetModal
      hasCloseBtn
      animationType="slide"
      label={t('yourRoles')}
      onModalClose={() => setIsModalVisible(false)}
    >
      <Heading>{t('yourRoles')}</Heading>
      {line}
      <AppText style={{ fontSize: 12 }}>{t('yourCurrentRole')}</AppText>
      <AppText style={{ marginTop: 4, fontSize: 14, fontWeight: '700' }}>{t(role)}</AppText>
      {line}
      <AppText style={{ fontSize: 14, fontWeight: '700' }}>{`${t(role)} ${t('permissions')}`}</AppText>
      <View style={{ gap: 12, marginTop: 12, marginBottom: 24 }}>
        {permissions.filter(hasTranslation).map((permission) => (
          <View key={permission} style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
            <SvgIcon name="check-circle" size={20} ink={grassGreen} />
            <AppText style={{ flex: 1, fontSize: 12 }}>{t(permission)}</AppText>
          </View>
        ))}
      </View>
    </BottomSheetModal>
  );
});
