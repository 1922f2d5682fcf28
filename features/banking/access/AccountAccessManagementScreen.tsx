import { useContext, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import type { BankAccessEntry } from '@/core/stores/types';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useStaffListWithStates } from '@/features/business/shared/staffQueries';
import { TeamNotice } from '@/features/business/shared/TeamNotice';
import { BankContext } from '@/session/BankContext';
import { ADD_BUTTON_ROOM, FloatingAddButton } from '@/ui/buttons/FloatingAddButton';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List } from '@/ui/lists/List';
import { ownDirection } from '@/ui/look/leftToRight';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AccessCard } from './AccessCard';
import { EditAccountantAccessModal } from './EditAccountantAccessModal';
import { GiveAccountantAccessModal } from './GiveAccountantAccessModal';
import { accessKey, useAccess } from './useAccess';

type Opened = 'give' | { what: 'edit' | 'delete'; entry: BankAccessEntry };

/** Which other members of the business see which deposits of its bank account. */
export default observer(function AccountAccessManagementScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { accessList, isAdmin } = businessStore.selectedBankDetailsObj;
  const { selectedAccountDeposits } = useContext(BankContext);
  const { staffList, isLoading, nameOf } = useStaffListWithStates(businessStore.selectedBusinessId);
  const { isBusy, removeAccess } = useAccess();
  const [opened, setOpened] = useState<Opened>();
  const close = () => setOpened(undefined);
  const { what, entry } = typeof opened === 'object' ? opened : {};

  return (
    <SafeScreen navigation={navigation} title={t('ACCESS_MANAGEMENT')}>
      <TeamNotice />
      <List
        data={accessList?.filter(({ userId }) => userId !== userAccountStore.id)}
        extraData={[staffList, isLoading, selectedAccountDeposits]}
        newRowsOf={accessKey(businessStore.selectedBusinessId)}
        keyExtractor={({ userId }) => userId}
        renderItem={({ item }) => (
          <AccessCard
            name={nameOf(item.userId)}
            entry={item}
            deposits={selectedAccountDeposits}
            onEdit={isAdmin ? () => setOpened({ what: 'edit', entry: item }) : undefined}
            onDelete={isAdmin ? () => setOpened({ what: 'delete', entry: item }) : undefined}
          />
        )}
        emptyState={<EmptyPage title={t('nothingToShow')} title2={accessList && t('GIVE_ACCESS_TO_AN_ACCOUNTANT')} />}
        contentContainerStyle={{ gap: 12, padding: 16, paddingBottom: ADD_BUTTON_ROOM }}
      />
      {isAdmin ? (
        <FloatingAddButton icon="key-plus" title={t('GIVE_ACCESS')} isCollapsed onPress={() => setOpened('give')} />
      ) : null}
      {opened === 'give' ? <GiveAccountantAccessModal onModalClose={close} /> : null}
      {what === 'edit' && entry ? (
        <EditAccountantAccessModal selectedAccess={entry} name={nameOf(entry.userId)} onModalClose={close} />
      ) : null}
      {what === 'delete' && entry ? (
        <ConfirmModal
          onModalClose={close}
          alertTitle={ownDirection(nameOf(entry.userId))}
          modalMessage={t('DELETE_ACCOUNTANT_ACCESS_ALERT')}
          cancelButtonText={t('cancel')}
          actionButtonText={t('delete')}
          isLoading={isBusy}
          handleConfirm={() => void removeAccess(entry.userId, close)}
        />
      ) : null}
    </SafeScreen>
  );
});
