import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { readCurrentYearId } from '@/features/accounting/shared/yearRecords';
import { RegisterFields, useRegisterTextForm, type WrittenRegister } from '@/features/registers/RegisterForm';
import { registers, type RegisterRecord } from '@/features/registers/registers';
import type { TreasuryRoutes } from '@/features/treasury/treasuryRoutes';
import { FormPage } from '@/ui/pages/frames/FormPage';
import { goToList, type AppNavigation } from '@/ui/pages/pageNavigation';
import { registerOf, registerPages } from './registerPages';

const readYear = async () => ({
  companyFinancialYearId: await readCurrentYearId(businessStore.selectedBusinessId),
});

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
    readMore: type === 'PETTY_CASH' && !opened ? readYear : undefined,
  });
  return (
    <FormPage
      title={t(opened ? editTitle : registers[type].createTitle)}
      onSave={form.save}
      saveTitle={t(opened ? 'update' : 'create')}
      isSaving={form.isBusy}
      deactive={!form.isComplete}
    >
      <RegisterFields form={form} labels={{ cardNumber: 'BANK_CARD_NUMBER' }} />
    </FormPage>
  );
}
