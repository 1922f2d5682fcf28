import { useCallback, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { AccountingRoutes } from '@/features/accounting/accountingRoutes';
import { financialYearTitle } from '@/features/accounting/shared/financialYears';
import { loadFinancialYears } from '@/features/accounting/shared/yearRecords';
import { closedYearText, closingQuery } from '@/features/accounting/shared/years/closingQueries';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { List } from '@/ui/lists/List';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { FYCard } from './FYCard';
import { makeDefaultYear, removeYear, yearsKey } from './yearChanges';

/** Where the user chooses the year in which the business works, and adds and deletes years. */
export default observer(function FinancialYearsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<AccountingRoutes>>();
  const { financialYears, selectedBusinessId } = businessStore;
  const { major, minor } = preferencesStore.NEWCOLORS;
  const [load, setLoad] = useState<'running' | 'done' | 'failed'>(
    businessStore.hasFetchedFinanchialYears ? 'done' : 'running',
  );
  const [chosenId, setChosenId] = useState('');
  const [open, setOpen] = useState<'actions' | 'default' | 'deletion'>();
  const { isBusy, run } = useBusy();
  const closing = useQuery({
    ...closingQuery(selectedBusinessId, chosenId),
    enabled: open === 'actions' || open === 'default',
  });
  const closedText = closedYearText(closing.data);
  // Nobody goes on to work in a year that may be closed.
  const isUnknown = closing.isError && !closing.data;

  const getInitialData = useCallback(() => {
    if (businessStore.hasFetchedFinanchialYears) {
      // Shows the known years at once, and loads them again, as a colleague may have added one.
      void loadFinancialYears(businessStore.selectedBusinessId);
      return;
    }
    setLoad('running');
    void loadFinancialYears(businessStore.selectedBusinessId).then((reply) => {
      if (!reply?.success) ToastItAlert(t(reply?.message || 'problem'));
      setLoad(reply?.success ? 'done' : 'failed');
    });
  }, [t]);
  useFocusEffect(getInitialData);

  const show = (id: string, step: typeof open) => {
    setChosenId(id);
    setOpen(step);
  };
  const close = () => setOpen(undefined);
  const change = (send: (companyId: string, fyId: string) => Promise<ApiEnvelope | undefined>) =>
    run(async () => {
      const reply = await send(selectedBusinessId, chosenId);
      if (reply?.success) {
        close();
        return;
      }
      ToastItAlert(t(reply?.message || 'problem'));
      // A colleague may have changed the years. If they can't be loaded now, the next visit tries again.
      businessStore.updateHasFetchedFinanchialYears(false);
      await loadFinancialYears(selectedBusinessId);
    });

  if (load === 'running') {
    return (
      <ScreenContainer navigation={navigation} title={t('FINANCIAL_YEARS')}>
        <Loading style={{ minHeight: 320 }} />
      </ScreenContainer>
    );
  }
  return (
    <ScreenContainer
      navigation={navigation}
      title={t('FINANCIAL_YEARS')}
      hasFlatlist
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton
            title={t('CREATE_FINANCIAL_YEAR')}
            onPress={() => navigation.navigate('CreateFinancialYearsScreen')}
          />
        </View>
      }
    >
      <List
        data={financialYears}
        newRowsOf={yearsKey(selectedBusinessId)}
        keyExtractor={({ _id }) => _id}
        hasFailed={load === 'failed'}
        onRetry={getInitialData}
        ListHeaderComponent={
          <View style={{ gap: 8 }}>
            <AppText style={{ fontSize: 14, fontWeight: '500', textAlign: 'center' }}>
              {t('SELECT_A_FINANCIAL_YEAR')}
            </AppText>
            <AppText style={{ fontSize: 12, textAlign: 'center' }}>
              {t('ALL_OTHER_BUSINESS_MODULES_WILL_USE_THIS_FINANCIAL_YEAR_TO_STORE_ACCOUNTING_DATA')}
            </AppText>
          </View>
        }
        emptyState={<View />}
        renderItem={({ item }) => (
          <FYCard
            year={item}
            onChoose={() => show(item._id, 'default')}
            onPressActions={() => show(item._id, 'actions')}
          />
        )}
        contentContainerStyle={{ gap: 16, padding: 16 }}
      />
      {open === 'actions' ? (
        <ActionSheet
          onClose={close}
          hide={() => undefined}
          title={financialYearTitle(financialYears.find(({ _id }) => _id === chosenId))}
          actions={[
            {
              label: t('SELECT_AS_DEFAULT'),
              isBusy: isBusy || closing.isFetching,
              isInBackground: !isBusy,
              staysOpen: true,
              onPress: () => (closedText || isUnknown ? setOpen('default') : void change(makeDefaultYear)),
            },
            { label: t('delete'), isDangerous: true, onPress: () => setOpen('deletion') },
          ]}
        />
      ) : null}
      <ConfirmModal
        isModalVisible={open === 'default'}
        onModalClose={close}
        alertTitle={t('SET_AS_DEFAULT_FINANCIAL_YEAR')}
        modalMessage={t(isUnknown ? 'problem' : (closedText ?? 'SET_AS_DEFAULT_FINANCIAL_YEAR_ALERT'))}
        actionButtonText={t(isUnknown ? 'RETRY' : 'CONFIRM')}
        cancelButtonText={t('cancel')}
        confirmBg={minor}
        titleStyle={{ color: major }}
        isLoading={isBusy || closing.isFetching}
        handleConfirm={() => void (isUnknown ? closing.refetch() : change(makeDefaultYear))}
      />
      <ConfirmModal
        isModalVisible={open === 'deletion'}
        onModalClose={close}
        modalMessage={t('deleteFinancialYearAlert')}
        actionButtonText={t('delete')}
        cancelButtonText={t('cancel')}
        isLoading={isBusy}
        handleConfirm={() => void change(removeYear)}
      />
    </ScreenContainer>
  );
});
