import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useVatAccountForm, VatAccountFields } from '@/features/accounting/shared/registerForms/VatAccountForm';
import type { JournalRoutes } from '@/features/journal/journalRoutes';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';

/** Adds a VAT account, or renames one: its rate stays what documents were written with. */
export default function VatAccountScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { name, params } = useRoute<RouteProp<JournalRoutes, 'CreateVatScreen' | 'EditVatScreen'>>();
  const isNew = name === 'CreateVatScreen';
  const form = useVatAccountForm(() => navigation.goBack(), params?.selectedVat);
  return (
    <ScreenContainer
      navigation={navigation}
      title={t(isNew ? 'CREATE_VAT_ACCOUNT' : 'EDIT_VAT_ACCOUNT')}
      footer={
        <View style={{ padding: 16 }}>
          <DialogButtons
            onCancel={() => navigation.goBack()}
            onSave={form.save}
            saveTitle={t(isNew ? 'create' : 'save')}
            isSaving={form.isBusy}
            deactive={!form.isComplete}
          />
        </View>
      }
    >
      <VatAccountFields form={form} hasFixedRate={!isNew} />
    </ScreenContainer>
  );
}
