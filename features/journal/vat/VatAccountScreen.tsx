import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { JournalRoutes } from '@/features/journal/journalRoutes';
import { useVatAccountForm, VatAccountFields } from '@/features/registers/VatAccountForm';
import { FormPage } from '@/ui/pages/frames/FormPage';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

/** Adds a VAT account, or renames one: its rate stays what documents were written with. */
export default function VatAccountScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { name, params } = useRoute<RouteProp<JournalRoutes, 'CreateVatScreen' | 'EditVatScreen'>>();
  const isNew = name === 'CreateVatScreen';
  const form = useVatAccountForm(() => navigation.goBack(), params?.selectedVat);
  return (
    <FormPage
      title={t(isNew ? 'CREATE_VAT_ACCOUNT' : 'EDIT_VAT_ACCOUNT')}
      onSave={form.save}
      saveTitle={t(isNew ? 'create' : 'save')}
      isSaving={form.isBusy}
      deactive={!form.isComplete}
    >
      <VatAccountFields form={form} hasFixedRate={!isNew} />
    </FormPage>
  );
}
