import { useRef, useState } from 'react';
import type { Customer } from '@/api/customers';
import type { Item, ItemVariant } from '@/api/items';
import { ClientCreateModal } from '@/features/customers/shared/ClientCreateModal';
import { ClientPickerModal } from '@/features/customers/shared/ClientPickerModal';
import { ItemPickerModal } from '@/features/items/shared/pickers/ItemPickerModal';
import { ItemVariantPickerModal } from '@/features/items/shared/pickers/ItemVariantPickerModal';
import { QuickItemCreateModal } from '@/features/items/shared/pickers/QuickItemCreateModal';
import { CreateOwnerModal } from '@/features/registers/CreateOwnerModal';
import { CreateRegisterSheet } from '@/features/registers/CreateRegisterSheet';
import { CreateVatAccountSheet } from '@/features/registers/CreateVatAccountSheet';
import { RegisterPicker } from '@/features/registers/RegisterPicker';
import { type RegisterRecord, type RegisterType, type SubLedgerType } from '@/features/registers/registers';

export interface SubLedgerPick {
  /** The record's code, which a voucher's line holds as `accountSlug2`. */
  accCode: number;
  title: string;
  record: RegisterRecord<RegisterType> | Customer | Item | ItemVariant;
}

interface SubLedgerPickerProps {
  accountType: SubLedgerType;
  onPick: (pick: SubLedgerPick) => void;
  /**
   * Called when no record was chosen. `isGivenUp` when the user has closed the list: the account is then dropped too.
   * It stays when only the form for a new record was closed.
   */
  onClose: (isGivenUp: boolean) => void;
}

type Step = 'list' | 'variants' | 'form';

/**
 * Chooses the record that stands behind an account, such as the very bank account, or adds it. Mount it once an account
 * with records has been chosen, until it calls back.
 */
export function SubLedgerPicker({ accountType, onPick, onClose }: SubLedgerPickerProps) {
  const [step, setStep] = useState<Step>('list');
  const [selectedItem, setSelectedItem] = useState<Item>();
  /** The current step. Each window reports that it has closed only after the next one is open, and must not close that. */
  const current = useRef<Step | undefined>('list');

  const show = (next: Step) => {
    current.current = next;
    setStep(next);
  };
  const visible = (window: Step) => (isVisible: boolean) => {
    if (isVisible) show(window);
    else if (current.current === window) close(false);
  };
  const close = (isGivenUp: boolean) => {
    current.current = undefined;
    onClose(isGivenUp);
  };
  const pick = (accCode: number | undefined, title: string | undefined, record: SubLedgerPick['record']) => {
    current.current = undefined;
    onPick({ accCode: accCode!, title: title ?? '', record });
  };

  const list = { setIsModalVisible: visible('list'), onModalClose: () => close(true) };
  const form = { setIsModalVisible: visible('form') };

  if (accountType === 'CUSTOMER') {
    return step === 'list' ? (
      <ClientPickerModal
        {...list}
        setSelectedCustomer={(customer) => pick(customer.accCode, customer.customerDisplayName, customer)}
        setIsCustomerCreateModalVisible={visible('form')}
      />
    ) : (
      <ClientCreateModal {...form} setIsCustomerSelectModalVisible={visible('list')} />
    );
  }

  if (accountType === 'ITEM') {
    const handleItemImport = (item: Item | ItemVariant) => pick(item.accCode, item.name, item);
    if (step === 'variants' && selectedItem) {
      return (
        <ItemVariantPickerModal
          {...list}
          setIsModalVisible={visible('variants')}
          selectedItem={selectedItem}
          handleItemImport={handleItemImport}
        />
      );
    }
    return step === 'list' ? (
      <ItemPickerModal
        {...list}
        handleItemSelect={(item) => {
          if (!item.availableVariants?.length) {
            handleItemImport(item);
            return;
          }
          setSelectedItem(item);
          show('variants');
        }}
        setIsItemCreateModalVisible={visible('form')}
      />
    ) : (
      <QuickItemCreateModal
        onModalClose={() => visible('form')(false)}
        setIsItemSelectModalVisible={visible('list')}
        onItemCreated={(item) => {
          // An item made for one document isn't in the list, so it is taken at once.
          if (item.doNotSave) handleItemImport(item);
        }}
      />
    );
  }

  if (step === 'list') {
    return (
      <RegisterPicker
        {...list}
        type={accountType}
        onSelect={(record, title) => pick(record.accCode, title, record)}
        setIsCreateModalVisible={visible('form')}
      />
    );
  }
  if (accountType === 'VAT') return <CreateVatAccountSheet {...form} setIsVatSelectModalVisible={visible('list')} />;
  if (accountType === 'OWNERS_EQUITY') {
    return <CreateOwnerModal {...form} setIsOwnerSelectModalVisible={visible('list')} />;
  }
  return <CreateRegisterSheet type={accountType} onSaved={() => show('list')} onClose={() => visible('form')(false)} />;
}
