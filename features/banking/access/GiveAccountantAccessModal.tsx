import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { getStaffName, useStaffListWithStates } from '@/features/business/shared/staffQueries';
import { SelectField } from '@/ui/choices/SelectField';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { EmptyList } from '@/ui/lists/EmptyList';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { noItemsPicture } from '@/ui/lists/noItemsPicture';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { AccessForm } from './AccessForm';

/** Lets another member of the business see some deposits. */
export const GiveAccountantAccessModal = observer(function GiveAccountantAccessModal({
  onModalClose,
}: {
  onModalClose: () => void;
}) {
  const { t } = useTranslation();
  const { staffList, isLoading, error, refetch } = useStaffListWithStates(businessStore.selectedBusinessId);
  const [userId, setUserId] = useState<string>();
  const { accessList = [] } = businessStore.selectedBankDetailsObj;
  const candidates = staffList.filter(
    ({ _id }) => _id !== userAccountStore.id && !accessList.some((entry) => entry.userId === _id),
  );

  if (candidates.length) {
    return (
      <AccessForm title={t('SELECT_ACCOUNTANT')} userId={userId} onClose={onModalClose}>
        <SelectField
          selectorTitle={t('SELECT_ACCOUNTANT')}
          required
          items={candidates.map((member) => getStaffName(member) || t('unknownStaff'))}
          handleSelect={(_name, place) => setUserId(candidates[place]._id)}
        />
      </AccessForm>
    );
  }
  return (
    <BottomSheetModal
      onModalClose={onModalClose}
      hasCloseBtn
      modalHeight="50%"
      label={t('GIVE_ACCESS')}
      style={{ padding: 16, paddingTop: 48 }}
    >
      {isLoading ? (
        <View style={{ alignItems: 'center', gap: 8 }}>
          <Loading />
          <AppText>{t('LOADING_STAFF')}</AppText>
        </View>
      ) : error ? (
        <LoadFailed failure={t('ERROR_LOADING_STAFF')} onRetry={() => void refetch()} />
      ) : (
        <View style={{ alignItems: 'center' }}>
          <EmptyList imageSource={noItemsPicture()} title={t('NO_MORE_ACCOUNTANTS_REMAINING')} />
        </View>
      )}
    </BottomSheetModal>
  );
});
