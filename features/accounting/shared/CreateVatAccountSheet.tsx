import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { AppText } from '@/ui/text/AppText';
import { VatAccountForm } from './VatAccountForm';

interface CreateVatAccountSheetProps {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
  /** Brings back the caller's list of VAT accounts, where the new one can be chosen. */
  setIsVatSelectModalVisible?: (isVisible: boolean) => void;
  onVatCreated?: (vatRate: number) => void;
}

/** Adds a VAT account without leaving the page that needs it. Whatever shows the accounts loads them anew. */
export function CreateVatAccountSheet({
  isModalVisible,
  setIsModalVisible,
  setIsVatSelectModalVisible,
  onVatCreated,
}: CreateVatAccountSheetProps) {
  const { t } = useTranslation();
  return (
    <BottomSheetModal
      isModalVisible={isModalVisible}
      onModalClose={() => setIsModalVisible(false)}
      hasCloseBtn
      modalHeight="25%"
      label={t('CREATE_VAT_ACCOUNT')}
      style={{ padding: 16, paddingTop: 24 }}
    >
      <AppText accessibilityRole="header" numberOfLines={1} style={{ marginEnd: 40, fontSize: 16, fontWeight: '700' }}>
        {t('CREATE_VAT_ACCOUNT')}
      </AppText>
      <View style={{ paddingBottom: 24 }}>
        <VatAccountForm
          onSaved={(vatRate) => {
            setIsModalVisible(false);
            onVatCreated?.(vatRate);
            setIsVatSelectModalVisible?.(true);
          }}
        />
      </View>
    </BottomSheetModal>
  );
}
