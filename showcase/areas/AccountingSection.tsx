import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import {
  CreateAccountSlugModal,
  CreateDetailTypeModal,
  CreateSubsidiaryTypeModal,
} from '@/features/accounting/chart/CreateNodeModals';
import { useCoaJsonData } from '@/features/accounting/shared/coaQueries';
import { FinancialYearDropdown } from '@/features/accounting/shared/years/FinancialYearDropdown';
import {
  IncomeSelectAccountModal,
  SelectAccountModal,
  VoucherLineSelectAccountModal,
} from '@/features/accounting/shared/tree/SelectAccountModal';
import { CreateFinancialYearModal } from '@/features/accounting/years/CreateFinancialYearModal';
import { DEFAULT_TAFSIL_FILTERS } from '@/features/reports/books/detailAccounts';
import { VoucherSortModal } from '@/features/reports/books/VoucherSortModal';
import { Group, say } from '@/showcase/Group';
import { startSession } from '@/showcase/startSession';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { ToastIt } from '@/ui/toasts/toasts';

const accountWindows = { SelectAccountModal, IncomeSelectAccountModal, VoucherLineSelectAccountModal };

const AccountChoice = observer(function AccountChoice() {
  const [opened, setOpened] = useState<keyof typeof accountWindows>();
  const { coaJson, isLoading } = useCoaJsonData(businessStore.selectedBusinessId, businessStore.selectedFYId);
  const Window = opened && accountWindows[opened];
  return (
    <Group name="SelectAccountModal">
      {(Object.keys(accountWindows) as (keyof typeof accountWindows)[]).map((name) => (
        <SecondaryButton key={name} title={name} onPress={() => setOpened(name)} />
      ))}
      {Window ? (
        <Window
          isModalVisible
          coaJson={coaJson}
          isCoaPending={isLoading}
          onModalClose={() => setOpened(undefined)}
          handleAccountSelect={(apiSlug, { name }) => {
            setOpened(undefined);
            ToastIt(`${apiSlug} ${t(name)}`);
          }}
        />
      ) : null}
    </Group>
  );
});

/** Each form with a node of the coffee shop's chart to add to. */
const newNodes = {
  CreateSubsidiaryTypeModal: [CreateSubsidiaryTypeModal, '4', 'CREDIT'],
  CreateDetailTypeModal: [CreateDetailTypeModal, '5/9000', 'DEBIT'],
  CreateAccountSlugModal: [CreateAccountSlugModal, '5/9000/9100', 'DEBIT'],
} as const;

const NewNodes = observer(function NewNodes() {
  const [opened, setOpened] = useState<keyof typeof newNodes>();
  const [Window, apiSlug, debitCredit] = newNodes[opened ?? 'CreateAccountSlugModal'];
  return (
    <Group name="CreateNodeModals">
      {(Object.keys(newNodes) as (keyof typeof newNodes)[]).map((name) => (
        <SecondaryButton key={name} title={name} onPress={() => setOpened(name)} />
      ))}
      {opened ? (
        <Window
          isModalVisible
          onModalClose={() => setOpened(undefined)}
          apiSlug={apiSlug}
          debitCredit={debitCredit}
          fyId={businessStore.selectedFYId}
        />
      ) : null}
    </Group>
  );
});

const Years = observer(function Years() {
  const [isOpen, setIsOpen] = useState(false);
  const years = businessStore.financialYears;
  return (
    <Group name="FinancialYearDropdown, CreateFinancialYearModal">
      <FinancialYearDropdown financialYears={years} noDefault selectorTitle={t('SELECT_FINANCIAL_YEAR')} />
      <FinancialYearDropdown key={years.length} financialYears={years} selectorTitle={t('SELECT_FINANCIAL_YEAR')} />
      <SecondaryButton title={t('CREATE_FINANCIAL_YEAR')} onPress={() => setIsOpen(true)} />
      {isOpen ? <CreateFinancialYearModal isModalVisible onModalClose={() => setIsOpen(false)} /> : null}
    </Group>
  );
});

function AccountOrder() {
  const [filters, setFilters] = useState(DEFAULT_TAFSIL_FILTERS);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <Group name="VoucherSortModal">
      <SecondaryButton title={`${filters.sortBy} ${filters.order}`} onPress={() => setIsOpen(true)} />
      {isOpen ? (
        <VoucherSortModal
          isModalVisible
          onModalClose={() => setIsOpen(false)}
          filters={filters}
          handleFilter={(chosen) => {
            setFilters(chosen);
            setIsOpen(false);
          }}
        />
      ) : null}
    </Group>
  );
}

/** Windows of the books that other areas open. They show the data of whoever is signed in on this device. */
export default observer(function AccountingSection() {
  useEffect(() => void startSession(), []);
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
      <Group name={businessStore.selectedBusinessData?.name ?? say('Nobody is signed in', 'کسی وارد نشده است')}>
        <AccountChoice />
        <NewNodes />
        <Years />
        <AccountOrder />
      </Group>
    </ScrollView>
  );
});
