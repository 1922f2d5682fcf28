import { useState } from 'react';
import { View } from 'react-native';
import type { Customer } from '@/api/customers';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ClientCreateModal } from '@/features/customers/shared/ClientCreateModal';
import { ClientPickerModal } from '@/features/customers/shared/ClientPickerModal';
import { isPercent } from '@/ui/amounts/checks';
import { FieldButton } from '@/ui/buttons/FieldButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { CreateSheet } from '@/ui/dialogs/CreateSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { Loading } from '@/ui/waiting/Loading';
import { useRegisterForm } from './useRegisterForm';

interface CreateOwnerModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  /** Opens the picker again, which then lists the new owner. */
  setIsOwnerSelectModalVisible: (isVisible: boolean) => void;
}

/** Makes a customer an owner of the business, with a share of it. */
export const CreateOwnerModal = whileOpen(function CreateOwnerModal({
  setIsModalVisible,
  setIsOwnerSelectModalVisible,
}: CreateOwnerModalProps) {
  const { t } = useTranslation();
  const [customer, setCustomer] = useState<Customer>();
  const [percent, setPercent] = useState('');
  const [open, setOpen] = useState<'picker' | 'form'>();
  const visible = (name: 'picker' | 'form') => (isVisible: boolean) =>
    setOpen((before) => (isVisible ? name : before === name ? undefined : before));
  const { isBusy, submit } = useRegisterForm('OWNERS_EQUITY', () => {
    setIsOwnerSelectModalVisible(true);
    setIsModalVisible(false);
  });

  const handleCreateOwner = async () => {
    if (!customer) return;
    const { selectedBusinessId: companyId } = businessStore;
    await submit({ form: { companyId, percent: Number(percent), customerId: customer._id } });
  };

  return (
    <CreateSheet title={t('CREATE_OWNER_ACCOUNT')} onClose={() => setIsModalVisible(false)} isBusy={isBusy}>
      <View style={{ marginTop: 16 }}>
        <FieldButton
          title={customer?.customerDisplayName ?? t('SELECT_OWNER')}
          required={!customer}
          icon="client-search"
          onPress={() => setOpen('picker')}
        />
      </View>
      <FloatingLabelInput
        placeholder={t('percent')}
        keyboardType="decimal-pad"
        unit="%"
        value={percent}
        onChangeText={setPercent}
        hasError={percent !== '' && !isPercent(percent)}
        errorText={t('largeNumberError')}
      />
      <View style={{ marginTop: 16 }}>
        {isBusy ? (
          <Loading />
        ) : (
          <PrimaryButton
            title={t('create')}
            deactive={!customer || !isPercent(percent)}
            onPress={() => void handleCreateOwner()}
          />
        )}
      </View>
      {open === 'picker' ? (
        <ClientPickerModal
          setIsModalVisible={visible('picker')}
          setSelectedCustomer={setCustomer}
          setIsCustomerCreateModalVisible={visible('form')}
        />
      ) : null}
      {open === 'form' ? (
        <ClientCreateModal setIsModalVisible={visible('form')} setIsCustomerSelectModalVisible={visible('picker')} />
      ) : null}
    </CreateSheet>
  );
});
