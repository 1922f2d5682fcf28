/*
 * Opens the windows in which a record is picked, created or edited: sub-ledger accounts, items and
 * VAT accounts. Each group keeps its own open state and mounts its window only while needed. The
 * session is started once by the outer component, which titles the page with the business from the
 * store. Picks and new items end in a toast and are not kept here.
 */
import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';
import type { VatAccount } from '@/api/registers';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import type { SubLedgerType } from '@/features/accounting/shared/registers';
import { SubLedgerPicker } from '@/features/accounting/shared/SubLedgerPicker';
import {
  CreateVatAccountModal,
  VatAccountEditModal,
} from '@/features/accounting/shared/registerForms/VatAccountModals';
import { useVatAccounts } from '@/features/accounting/shared/vatAccounts';
import { QuickItemCreateModal } from '@/features/items/shared/QuickItemCreateModal';
import { Group, say } from '@/showcase/Group';
import { startSession } from '@/showcase/startSession';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { ToastIt } from '@/ui/toasts/toasts';

/**
 * Each type gets a button and is also the translation key of its label.
 */
const types: SubLedgerType[] = ['BANK', 'CASH', 'PETTY_CASH', 'OWNERS_EQUITY', 'VAT', 'CUSTOMER', 'ITEM'];

function Records() {
  // Holds both whether the picker is open and what it lists; undefined means closed.
  const [accountType, setAccountType] = useState<SubLedgerType>();
  return (
    <Group name="SubLedgerPicker">
      {types.map((type) => (
        <SecondaryButton key={type} title={t(type)} onPress={() => setAccountType(type)} />
      ))}
      {accountType ? (
        <SubLedgerPicker
          accountType={accountType}
          onPick={({ title, accCode }) => {
            // Clearing the type unmounts the picker, so one pick ends the choice.
            setAccountType(undefined);
            ToastIt(`${title} ${accCode}`);
          }}
          onClose={() => setAccountType(undefined)}
        />
      ) : null}
    </Group>
  );
}

/**
 * The window stays open after an item is created unless it calls onModalClose itself, as
 * onItemCreated only raises the toast.
 */
function NewItem() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <Group name="QuickItemCreateModal">
      <SecondaryButton title={t('QUICK_ITEM_CREATE')} onPress={() => setIsOpen(true)} />
      {isOpen ? (
        <QuickItemCreateModal
          isModalVisible
          onModalClose={() => setIsOpen(false)}
          showIsInternalUseOnly
          onItemCreated={({ name, totalPrice }) => ToastIt(`${name} ${totalPrice}`)}
        />
      ) : null}
    </Group>
  );
}

/**
 * Wrapped in observer, so that the buttons are redrawn when observable data read in this render
 * change.
 */
const VatAccounts = observer(function VatAccounts() {
  const { vatList } = useVatAccounts();
  // Keeps the record itself rather than its id, so the edit window works on the record as it was
  // when pressed.
  const [selectedVat, setSelectedVat] = useState<VatAccount>();
  const [isAdding, setIsAdding] = useState(false);
  return (
    <Group name="CreateVatAccountModal, VatAccountEditModal">
      <SecondaryButton title={t('CREATE_VAT_ACCOUNT')} onPress={() => setIsAdding(true)} />
      {vatList.map((vat) => (
        <SecondaryButton key={vat._id} title={vat.vatName} onPress={() => setSelectedVat(vat)} />
      ))}
      {isAdding ? <CreateVatAccountModal isModalVisible onModalClose={() => setIsAdding(false)} /> : null}
      {selectedVat ? (
        <VatAccountEditModal isModalVisible onModalClose={() => setSelectedVat(undefined)} selectedVat={selectedVat} />
      ) : null}
    </Group>
  );
});

/** Windows in which other areas choose a record. They show the data of whoever is signed in on this device. */
export default observer(function PickersSection() {
  // Nothing waits for the session: the groups are there from the first render.
  useEffect(() => void startSession(), []);
  // The title is read from the store during render, so the observer swaps the fallback for the
  // business name once it arrives. Only null or undefined brings the fallback; an empty name would
  // be shown as it is.
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
      <Group name={businessStore.selectedBusinessData?.name ?? say('Nobody is signed in', 'کسی وارد نشده است')}>
        <Records />
        <NewItem />
        <VatAccounts />
      </Group>
    </ScrollView>
  );
});
