/*
 * Shows the opening balance form for one kind of account and, when that form asks for a new
 * record, puts the matching create form in its place. Small wrappers fix the kind on one of two
 * shared forms, and a table keyed by kind finds the wrapper. The state that must outlast this swap
 * sits in the parent of both views. Saving or closing the create form leads back to the amounts.
 */
import { useState, type ReactNode } from 'react';
import { ClientCreateModal } from '@/features/customers/shared/ClientCreateModal';
import { QuickItemCreateModal } from '@/features/items/shared/pickers/QuickItemCreateModal';
import { CreateRegisterSheet } from '@/features/registers/CreateRegisterSheet';
import { CheckPickerCreateModal } from '@/features/treasury/shared/CheckPickerCreateModal';
import { OpeningAmountsForm, type OpeningAmountsFormProps } from './OpeningAmountsForm';
import { openingKinds, type OpeningKind, type OpeningRecords } from './openingLines';
import { OpeningSingleAmountForm } from './OpeningSingleAmountForm';
import { createTypedAmounts } from './typedAmounts';
import type { OpeningFormProps } from './useSaveOpeningForm';

type ListForm = OpeningAmountsFormProps;

export const OpeningBanksForm = (form: ListForm) => <OpeningAmountsForm {...form} kind="bank" />;
/**
 * `kind` and `required` come after the spread, so they win over whatever the caller passes under
 * those names.
 */
export const OpeningCashForm = (form: ListForm) => (
  <OpeningAmountsForm {...form} kind="cash" required={['creditAmount']} />
);
export const OpeningPettyCashForm = (form: ListForm) => <OpeningAmountsForm {...form} kind="petty" />;
export const OpeningInventoryForm = (form: ListForm) => <OpeningAmountsForm {...form} kind="inventory" />;
export const OpeningReceivablesModal = (form: ListForm) => <OpeningAmountsForm {...form} kind="ar" />;
export const OpeningChecksReceivedModal = (form: ListForm) => <OpeningAmountsForm {...form} kind="notesReceivable" />;
export const OpeningOtherAssetsModal = (form: OpeningFormProps) => (
  <OpeningSingleAmountForm {...form} kind="otherAsset" />
);
export const OpeningPayablesModal = (form: ListForm) => <OpeningAmountsForm {...form} kind="ap" />;
export const OpeningChecksIssuedModal = (form: ListForm) => <OpeningAmountsForm {...form} kind="notesPayable" />;
export const OpeningRetainedEarningsModal = (form: OpeningFormProps) => (
  <OpeningSingleAmountForm {...form} kind="retained" />
);

/**
 * The lookup uses an entered kind, so each kind in `openingKinds` except `owner` needs an entry
 * here, or `forms[kind]` no longer type-checks.
 */
const forms = {
  bank: OpeningBanksForm,
  cash: OpeningCashForm,
  petty: OpeningPettyCashForm,
  inventory: OpeningInventoryForm,
  ar: OpeningReceivablesModal,
  notesReceivable: OpeningChecksReceivedModal,
  otherAsset: OpeningOtherAssetsModal,
  ap: OpeningPayablesModal,
  notesPayable: OpeningChecksIssuedModal,
  retained: OpeningRetainedEarningsModal,
};

/** The kinds whose amounts users type. The owners' amounts follow from the others. */
type EnteredKind = Exclude<OpeningKind, 'owner'>;

/** The form of one kind, and between two looks at it the form for a new record. */
export function OpeningKindForm({ kind, ...form }: OpeningFormProps & { kind: EnteredKind }) {
  const [isCreating, setIsCreating] = useState(false);
  // React keeps the object from the first render. It is held here because the form unmounts while
  // a record is being created, and gets the same object when it returns.
  const [typed] = useState(createTypedAmounts);
  const Form = forms[kind];
  const facts = openingKinds[kind];
  // `otherAsset` and `retained` have no `records`, so they stay on their form whatever
  // `isCreating` says. This return must follow both hooks, since React needs them in the same
  // order on each render.
  if (isCreating && 'records' in facts) return createForm(facts.records, () => setIsCreating(false));
  return <Form {...form} typed={typed} setIsCreateModalVisible={setIsCreating} />;
}

function createForm(records: OpeningRecords, goBack: () => void): ReactNode {
  // `goBack` ignores arguments, so this setter leads back whatever value it is called with.
  const sheet = { setIsModalVisible: goBack };
  switch (records) {
    case 'ITEM':
      return <QuickItemCreateModal onModalClose={goBack} />;
    case 'CUSTOMER':
      return <ClientCreateModal {...sheet} setIsCustomerSelectModalVisible={goBack} />;
    case 'RECEIVED_CHECK':
      return <CheckPickerCreateModal {...sheet} defaultType="RECEIVED" onSaved={goBack} />;
    case 'ISSUED_CHECK':
      return <CheckPickerCreateModal {...sheet} defaultType="ISSUED" onSaved={goBack} />;
    // `BANK`, `CASH` and `PETTY_CASH` end up here, and their names serve as the register's type
    // unchanged.
    default:
      return <CreateRegisterSheet type={records} onSaved={goBack} onClose={goBack} />;
  }
}
