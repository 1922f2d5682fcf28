/*
 * Opens the forms and pickers of bookkeeping from buttons, grouped under the name of the selected
 * business. The section starts the session when it mounts, and the parts that read the stores are
 * observers, so they can fill in once data arrives. Each group keeps its own state, and a window
 * is mounted just while it is open. Windows report back through the callbacks given to them.
 */
import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';
import type { VatAccount } from '@/api/registers';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { CreateOwnerModal } from '@/features/registers/CreateOwnerModal';
import { useVatAccounts } from '@/features/registers/vatAccounts';
import { DEFAULT_TAFSIL_FILTERS } from '@/features/reports/books/detailAccounts';
import { Group, say } from '@/showcase/Group';
import { CreateFinancialYearModal } from '@/showcase/parked/accounting/CreateFinancialYearModal';
import {
  CreateAccountSlugModal,
  CreateDetailTypeModal,
  CreateSubsidiaryTypeModal,
} from '@/showcase/parked/accounting/CreateNodeModals';
import { CreateVatAccountModal, VatAccountEditModal } from '@/showcase/parked/accounting/VatAccountModals';
import { OwnerPickerModal } from '@/showcase/parked/accounting/OwnerPickerModal';
import { VoucherSortModal } from '@/showcase/parked/reports/VoucherSortModal';
import { startSession } from '@/showcase/startSession';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';

/** Each form with a node of the coffee shop's chart to add to. */
const newNodes = {
  CreateSubsidiaryTypeModal: [CreateSubsidiaryTypeModal, '4', 'CREDIT'],
  CreateDetailTypeModal: [CreateDetailTypeModal, '5/9000', 'DEBIT'],
  CreateAccountSlugModal: [CreateAccountSlugModal, '5/9000/9100', 'DEBIT'],
} as const;

/**
 * One state holds the name of the opened form, so two of these forms can't be open together. The
 * buttons come from the keys of `newNodes`; another entry there needs no change here.
 */
const NewNodes = observer(function NewNodes() {
  const [opened, setOpened] = useState<keyof typeof newNodes>();
  // "CreateDetailTypeModal" gives that form with the node "5/9000" and "DEBIT". The fallback
  // merely gives the destructuring a tuple while nothing is open; that form isn't drawn, as the
  // check on `opened` below prevents it.
  const [Window, apiSlug, debitCredit] = newNodes[opened ?? 'CreateAccountSlugModal'];
  return (
    <Group name="CreateNodeModals">
      {(Object.keys(newNodes) as (keyof typeof newNodes)[]).map((name) => (
        <SecondaryButton key={name} title={name} onPress={() => setOpened(name)} />
      ))}
      {opened ? (
        <Window
          onModalClose={() => setOpened(undefined)}
          apiSlug={apiSlug}
          debitCredit={debitCredit}
          fyId={businessStore.selectedFYId}
        />
      ) : null}
    </Group>
  );
});

/**
 * The window is unmounted on closing rather than hidden, so what React state it has is gone and
 * the next opening starts afresh.
 */
function NewYear() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <Group name="CreateFinancialYearModal">
      <SecondaryButton title={t('CREATE_FINANCIAL_YEAR')} onPress={() => setIsOpen(true)} />
      {isOpen ? <CreateFinancialYearModal onModalClose={() => setIsOpen(false)} /> : null}
    </Group>
  );
}

/**
 * Adding and editing have separate states. For editing, the pressed account itself is kept instead
 * of a flag, as it both opens the window and tells it what to edit.
 */
const VatAccounts = observer(function VatAccounts() {
  const { vatList } = useVatAccounts();
  const [selectedVat, setSelectedVat] = useState<VatAccount>();
  const [isAdding, setIsAdding] = useState(false);
  return (
    <Group name="CreateVatAccountModal, VatAccountEditModal">
      <SecondaryButton title={t('CREATE_VAT_ACCOUNT')} onPress={() => setIsAdding(true)} />
      {vatList.map((vat) => (
        <SecondaryButton key={vat._id} title={vat.vatName} onPress={() => setSelectedVat(vat)} />
      ))}
      {isAdding ? <CreateVatAccountModal onModalClose={() => setIsAdding(false)} /> : null}
      {selectedVat ? (
        <VatAccountEditModal onModalClose={() => setSelectedVat(undefined)} selectedVat={selectedVat} />
      ) : null}
    </Group>
  );
});

/**
 * Both windows get both setters, so that each can close itself and open the other. This component
 * doesn't keep them apart: with both flags true, both would be drawn.
 */
function Owners() {
  // Just the display name is kept, for the button. While it is empty, `||` shows the prompt
  // instead.
  const [owner, setOwner] = useState('');
  const [isPicking, setIsPicking] = useState(false);
  const [isCreating, setIsCreating] = useState(false);
  return (
    <Group name="OwnerPickerModal">
      <SecondaryButton title={owner || say('Choose an owner', 'انتخاب مالک')} onPress={() => setIsPicking(true)} />
      {isPicking ? (
        <OwnerPickerModal
          setIsModalVisible={setIsPicking}
          handleOwnerSelect={({ customerDisplayName }) => setOwner(customerDisplayName)}
          setIsOwnerCreateModalVisible={setIsCreating}
        />
      ) : null}
      {isCreating ? (
        <CreateOwnerModal setIsModalVisible={setIsCreating} setIsOwnerSelectModalVisible={setIsPicking} />
      ) : null}
    </Group>
  );
}

/**
 * The button's title is the current sort field and direction, which makes the outcome of a choice
 * visible without a report.
 */
function AccountOrder() {
  const [filters, setFilters] = useState(DEFAULT_TAFSIL_FILTERS);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <Group name="VoucherSortModal">
      <SecondaryButton title={`${filters.sortBy} ${filters.order}`} onPress={() => setIsOpen(true)} />
      {isOpen ? (
        <VoucherSortModal
          onModalClose={() => setIsOpen(false)}
          filters={filters}
          handleFilter={(chosen) => {
            // Replaces the filters as a whole, so the window has to hand back a complete set, not
            // just what was changed.
            setFilters(chosen);
            // A choice closes the window here, since `onModalClose` isn't part of this path.
            setIsOpen(false);
          }}
        />
      ) : null}
    </Group>
  );
}

/** Windows of the books that no screen opens. They show the data of whoever is signed in on this device. */
export default observer(function AccountingSection() {
  // Runs once per mount, and `void` keeps the promise from being returned as a cleanup. Until a
  // business is selected, the heading below says that nobody is signed in.
  useEffect(() => void startSession(), []);
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
      <Group name={businessStore.selectedBusinessData?.name ?? say('Nobody is signed in', 'کسی وارد نشده است')}>
        <NewNodes />
        <NewYear />
        <VatAccounts />
        <Owners />
        <AccountOrder />
      </Group>
    </ScrollView>
  );
});
