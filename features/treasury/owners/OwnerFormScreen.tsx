import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { Customer } from '@/api/customers';
import type { CompanyOwner } from '@/api/registers';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ClientPickerModal } from '@/features/customers/shared/ClientPickerModal';
import { ClientPicture } from '@/features/customers/shared/ClientPicture';
import { QuickPeopleCreateModal } from '@/features/customers/shared/QuickPeopleCreateModal';
import { useRegisterForm } from '@/features/registers/useRegisterForm';
import { remainingShare } from '@/features/treasury/shared/ownerShares';
import type { TreasuryRoutes } from '@/features/treasury/treasuryRoutes';
import { isPercent } from '@/ui/amounts/checks';
import { FieldButton } from '@/ui/buttons/FieldButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { RecordCard } from '@/ui/cards/RecordCard';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { noteUnderField } from '@/ui/fields/noteUnderField';
import { leftToRightText } from '@/ui/look/leftToRight';
import { FormPage } from '@/ui/pages/frames/FormPage';
import { goToList, type AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';

/** What the form shows of the customer who is the owner, or will be. */
type Owner = Pick<CompanyOwner, 'customerId' | 'customerDisplayName' | 'type' | 'avatarUrl'>;

/** Makes a customer an owner with a share of the business, or changes an owner's share. */
export default observer(function OwnerFormScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const params: Partial<TreasuryRoutes['EditOwnersEquityScreen']> =
    useRoute<RouteProp<TreasuryRoutes, 'CreateOwnersEquityScreen' | 'EditOwnersEquityScreen'>>().params ?? {};
  const { ownersList = [], ownerData } = params;
  const [companyId] = useState(businessStore.selectedBusinessId);
  const [owner, setOwner] = useState<Owner | undefined>(ownerData);
  const [percent, setPercent] = useState(String(ownerData?.percent ?? ''));
  const [open, setOpen] = useState<'picker' | 'form'>();
  const { isBusy, submit } = useRegisterForm('OWNERS_EQUITY', () => goToList(navigation, 'OwnersEquityScreen'));

  const remaining = remainingShare(ownersList, percent, ownerData);
  const hasError = percent !== '' && (!isPercent(percent) || remaining < 0);

  const choose = ({ _id: customerId, accCode, type, avatarUrl, customerDisplayName }: Customer) => {
    if (ownersList.some((listed) => listed.accCode === accCode)) ToastItAlert(t('ALREADY_IN_OWNER_LIST'));
    else setOwner({ customerId, type, avatarUrl, customerDisplayName });
  };
  const save = () => {
    if (!owner) return;
    const form = { companyId, percent: Number(percent), customerId: owner.customerId };
    void submit({ form, opened: ownerData });
  };

  return (
    <FormPage
      title={t(ownerData ? 'EDIT_OWNERS_EQUITY' : 'CREATE_OWNERS_ACCOUNT')}
      onSave={save}
      saveTitle={t(ownerData ? 'update' : 'create')}
      isSaving={isBusy}
      deactive={!owner || percent === '' || hasError}
    >
      <FloatingLabelInput
        placeholder={t('percent')}
        required
        keyboardType="decimal-pad"
        unit="%"
        value={percent}
        onChangeText={setPercent}
        hasError={hasError}
        errorText={t('largeNumberError')}
      />
      <AppText style={noteUnderField}>{`${t('REMAINING_PERCENT')}: ${leftToRightText(String(remaining))}`}</AppText>
      {ownerData ? null : (
        <FieldButton
          title={t('SELECT_OWNER')}
          required={!owner}
          icon="client-search"
          onPress={() => setOpen('picker')}
          style={{ marginTop: 16 }}
        />
      )}
      {owner ? (
        <RecordCard style={{ marginTop: 16 }}>
          <ClientPicture client={owner} size={48} />
          <AppText style={{ flex: 1, fontSize: 14, fontWeight: '500' }}>{owner.customerDisplayName}</AppText>
          {ownerData ? null : (
            <IconButton
              icon="delete"
              label={`${t('delete')}, ${owner.customerDisplayName}`}
              onPress={() => setOwner(undefined)}
            />
          )}
        </RecordCard>
      ) : null}
      {open === 'picker' ? (
        <ClientPickerModal
          setIsModalVisible={(isVisible) => setOpen((before) => (isVisible || before === 'form' ? before : undefined))}
          setSelectedCustomer={choose}
          setIsCustomerCreateModalVisible={() => setOpen('form')}
        />
      ) : null}
      <QuickPeopleCreateModal
        isModalVisible={open === 'form'}
        onModalClose={() => setOpen(undefined)}
        onCustomerCreated={choose}
        showEmployeeSwitch
        initialIsEmployee
        initialCategory="PARTNER"
      />
    </FormPage>
  );
});
