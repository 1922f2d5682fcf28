import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import {
  RegisterFields,
  useRegisterTextForm,
  type WrittenRegister,
} from '@/features/accounting/shared/registerForms/RegisterForm';
import { registers, type RegisterRecord } from '@/features/accounting/shared/registers';
import type { TreasuryRoutes } from '@/features/treasury/treasuryRoutes';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { goToList, type AppNavigation } from '@/ui/pages/pageNavigation';
import { registerOf, registerPages } from './registerPages';

/** Adds a bank account, cash box or petty cash, or changes one. */
export default function RegisterFormScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { name: route, params } = useRoute<RouteProp<TreasuryRoutes>>();
  const type = registerOf(route);
  const { list, editTitle } = registerPages[type];
  // An edit is given its record, under a name of the register's own.
  const opened = Object.values(params ?? {}).at(0) as RegisterRecord<WrittenRegister> | undefined;
  const form = useRegisterTextForm(type, () => goToList(navigation, list), {
    opened,
    more: type === 'PETTY_CASH' && !opened ? { companyFinancialYearId: businessStore.selectedFYId } : undefined,
  });
  return (
    <ScreenContainer
      navigation={navigation}
      title={t(opened ? editTitle : registers[type].createTitle)}
      footer={
        <View style={{ padding: 16 }}>
          <DialogButtons
            onCancel={() => navigation.goBack()}
            onSave={form.save}
            saveTitle={t(opened ? 'update' : 'create')}
            isSaving={form.isBusy}
            deactive={!form.isComplete}
          />
        </View>
      }
    >
      <RegisterFields form={form} labels={{ cardNumber: 'BANK_CARD_NUMBER' }} />
    </ScreenContainer>
  );
}
