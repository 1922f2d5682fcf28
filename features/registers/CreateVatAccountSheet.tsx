import { useTranslation } from '@/core/translations/LanguageProvider';
import { CreateSheet } from '@/ui/dialogs/CreateSheet';
import { useVatAccountForm, VatAccountForm } from './VatAccountForm';

interface CreateVatAccountSheetProps {
  /** What was typed stays while it is false. */
  isModalVisible?: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
  /** Brings back the caller's list of VAT accounts, where the new one can be chosen. */
  setIsVatSelectModalVisible?: (isVisible: boolean) => void;
  onVatCreated?: (vatRate: number) => void;
}

/** Adds a VAT account without leaving the page that needs it. Whatever shows the accounts loads them anew. */
export function CreateVatAccountSheet({
  isModalVisible = true,
  setIsModalVisible,
  setIsVatSelectModalVisible,
  onVatCreated,
}: CreateVatAccountSheetProps) {
  const { t } = useTranslation();
  const form = useVatAccountForm((vatRate) => {
    setIsVatSelectModalVisible?.(true);
    setIsModalVisible(false);
    onVatCreated?.(vatRate);
  });
  return isModalVisible ? (
    <CreateSheet title={t('CREATE_VAT_ACCOUNT')} onClose={() => setIsModalVisible(false)} isBusy={form.isBusy}>
      <VatAccountForm form={form} actionTitle={t('CREATE')} />
    </CreateSheet>
  ) : null;
}
