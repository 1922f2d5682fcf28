import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { Check } from '@/api/checks';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { TreasuryRoutes } from '@/features/treasury/treasuryRoutes';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { RecordList } from '@/ui/lists/RecordList';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { CheckActionsModal } from './CheckActionsModal';
import { CheckCard } from './CheckCard';
import { CheckDetailsModal } from './CheckDetailsModal';
import { CheckFilterModal } from './CheckFilterModal';
import { checksInitialFilters, countActiveCheckFilters } from './checkFilters';
import { CheckRelatedVouchersModal } from './CheckRelatedVouchersModal';
import { ChecksTotals } from './ChecksTotals';
import { CheckStatusChangeModal } from './CheckStatusChangeModal';
import { DeleteCheckModal } from './DeleteCheckModal';
import { useChecks } from './useChecks';

/** What lies over the list, about one of its cheques. */
interface Opened {
  window: 'DETAILS' | 'STATUS' | 'VOUCHERS' | 'DELETE';
  check: Check;
}

/** The business's cheques of one type, and all that can be done with each. */
export const ChecksList = observer(function ChecksList({ type }: { type: Check['type'] }) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<TreasuryRoutes>>();
  const [filters, setFilters] = useState(checksInitialFilters);
  const [isFiltering, setIsFiltering] = useState(false);
  const [isGuiding, setIsGuiding] = useState(false);
  const [menuCheck, setMenuCheck] = useState<Check>();
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const [opened, setOpened] = useState<Opened>();
  const { listProps, summary, refetch } = useChecks(type, filters);

  const filterCount = countActiveCheckFilters(filters);
  const guidance = t(type === 'ISSUED' ? 'CHECK_CREATE_GUIDANCE_ISSUED' : 'CHECK_CREATE_GUIDANCE_RECEIVED');
  const open = (window: Opened['window']) => (check: Check) => setOpened({ window, check });
  const close = () => setOpened(undefined);
  const about = (window: Opened['window']) => (opened?.window === window ? opened.check : undefined);
  const [detailed, changing, inVouchers, unwanted] = [
    about('DETAILS'),
    about('STATUS'),
    about('VOUCHERS'),
    about('DELETE'),
  ];

  return (
    <ScreenContainer
      navigation={navigation}
      title={`${t('CHECKS')} - ${t(type)}`}
      moreButtons={
        <IconButton
          icon="plus"
          color={preferencesStore.NEWCOLORS.minor}
          label={t('ADD_CHECK')}
          onPress={() => setIsGuiding(true)}
        />
      }
      hasSecondBtn
      secondBtnIcon="filter"
      secondBtnCount={filterCount}
      secondBtnPress={() => setIsFiltering(true)}
      hasFlatlist
      footer={<ChecksTotals type={type} {...summary} />}
    >
      {filterCount > 0 ? (
        <TextButton
          title={`${t('clear')} (${filterCount})`}
          titleStyle={{ color: preferencesStore.NEWCOLORS.errorRed }}
          onPress={() => setFilters(checksInitialFilters)}
          style={{ alignSelf: 'flex-start', marginHorizontal: 16 }}
        />
      ) : null}
      <RecordList
        {...listProps}
        question={[filters]}
        onEndReachedThreshold={0.4}
        renderItem={({ item }) => (
          <CheckCard
            checkData={item}
            type={type}
            onOpenActions={(check) => {
              setMenuCheck(check);
              setIsMenuOpen(true);
            }}
            onOpenRelatedVouchers={open('VOUCHERS')}
          />
        )}
        emptyState={
          filterCount > 0 ? (
            <EmptyPage isFiltered title={t('nothingFound')} />
          ) : (
            <EmptyPage title={t('nothingToShow')} title2={guidance} />
          )
        }
      />
      <CheckFilterModal
        isModalVisible={isFiltering}
        type={type}
        initialFilters={filters}
        onClose={() => setIsFiltering(false)}
        onApply={(next) => {
          setIsFiltering(false);
          if (next === filters) void refetch();
          else setFilters(next);
        }}
      />
      <ConfirmModal
        isModalVisible={isGuiding}
        onModalClose={() => setIsGuiding(false)}
        alertTitle={`${t('ADD_CHECK')} - ${t(type)}`}
        modalMessage={guidance}
        cancelButtonText={t('cancel')}
      />
      {menuCheck ? (
        <CheckActionsModal
          isModalVisible={isMenuOpen}
          onModalClose={() => setIsMenuOpen(false)}
          selectedCheck={menuCheck}
          onDetails={open('DETAILS')}
          onChangeStatus={open('STATUS')}
          onEdit={(checkData) => navigation.navigate('EditCheckScreen', { checkData })}
          onDelete={open('DELETE')}
        />
      ) : null}
      {detailed ? <CheckDetailsModal onClose={close} check={detailed} /> : null}
      {changing ? (
        <CheckStatusChangeModal onModalClose={close} selectedCheck={changing} handlePullToRefresh={refetch} />
      ) : null}
      {inVouchers ? <CheckRelatedVouchersModal onClose={close} accCode={inVouchers.accCode} /> : null}
      {unwanted ? <DeleteCheckModal check={unwanted} onClose={close} onDelete={refetch} /> : null}
    </ScreenContainer>
  );
});
