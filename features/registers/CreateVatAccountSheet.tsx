import { useTranslation } from '@/core/translations/LanguageProvider';
import { CreateSheet } from '@/ui/dialogs/CreateSheet';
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
    <CreateSheet
      title={t('CREATE_VAT_ACCOUNT')}
      isModalVisible={isModalVisible}
      onModalClose={() => setIsModalVisible(false)}
    >
      <VatAccountForm
        onSaved={(vatRate) => {
          setIsVatSelectModalVisible?.(true);
          setIsModalVisible(false);
          onVatCreated?.(vatRate);
        }}
      />
    </CreateSheet>
  );
}
