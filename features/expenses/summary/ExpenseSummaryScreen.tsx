import { useEffect, useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { hasChanged } from '@/core/hasChanged';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { isEnteredAlready, useSecondEntry } from '@/features/accounting/shared/vouchers/useSecondEntry';
import type { IncomeRoutes } from '@/features/expenses/AddIncomeStack';
import { createInitialExpense, moneyOf } from '@/features/expenses/entry/createInitialExpense';
import { accountLinesOf, isExpenseComplete } from '@/features/expenses/entry/expenseBody';
import { useSaveExpense } from '@/features/expenses/entry/expenseChanges';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import { useDefaultLines } from '@/features/expenses/entry/useDefaultLines';
import { useExpenseNavigation } from '@/features/expenses/useExpenseNavigation';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { RetryRow } from '@/ui/lists/RetryRow';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import { LeaveQuestion, leaveUnasked } from '@/ui/pages/LeaveQuestion';
import { goToList } from '@/ui/pages/pageNavigation';
import { useOnReturn } from '@/ui/pages/useOnReturn';
import { AppText } from '@/ui/text/AppText';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { SummaryRows } from './SummaryRows';

/**
 * Begins a new entry, unless the summary was opened for one that exists already. Whoever comes back from its first step
 * with nothing entered wants to leave, as there is nothing to sum up.
 */
function useStart(isUntouched: boolean, leave: () => void) {
  const { kind, isWritingNew, startExpense } = useExpense();
  const navigation = useExpenseNavigation();
  const { name, params } = useRoute<RouteProp<IncomeRoutes, 'AddIncomeScreen'>>();
  const open = useLatestCallback(() => {
    const isNew = (name as string) === kind.routes.add;
    if (params?.shouldNavigate || (isNew && !isWritingNew())) startExpense(createInitialExpense(params));
  });
  const isInFirstStep = useRef(false);
  const goToFirstStep = useLatestCallback(() => {
    isInFirstStep.current = true;
    navigation.navigate(kind.routes.info);
  });
  useOnReturn(() => {
    if (isInFirstStep.current && isUntouched) leave();
    isInFirstStep.current = false;
  });
  useEffect(() => {
    open();
    if (!params?.shouldNavigate) return undefined;
    isInFirstStep.current = false;
    // Waits until the stack is mounted, which it may not be yet.
    const timer = setTimeout(goToFirstStep);
    return () => clearTimeout(timer);
  }, [open, goToFirstStep, params]);
}

/** What is entered of an expense or an income, new or edited, with the way to each step. Here it is saved. */
export const ExpenseSummaryScreen = observer(function ExpenseSummaryScreen() {
  const { t } = useTranslation();
  const navigation = useExpenseNavigation();
  const { kind, expenseInfo: entry, initialExpense, startId, isStarting, resetExpense } = useExpense();
  const { defaultFrom, defaultTo, ...accounts } = useDefaultLines();
  const defaultLines = { defaultFrom, defaultTo };
  const save = useSaveExpense();
  const { isBusy, run } = useBusy();
  const [isLeaving, setIsLeaving] = useState(false);
  const isUntouched = !hasChanged(entry, initialExpense);
  const leave = () => {
    setIsLeaving(false);
    resetExpense();
    leaveUnasked(() => navigation.goBack());
  };
  useStart(isUntouched, leave);

  const secondEntry = useSecondEntry(moneyOf(entry.start));
  const handleCreateExpense = (besides = entry.start?.besides) =>
    run(async () => {
      try {
        const { message } = await save.mutateAsync({ ...defaultLines, besides });
        if (message) ToastIt(t(message));
      } catch (error) {
        if (isEnteredAlready(error) && (await secondEntry.ask(handleCreateExpense))) return;
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
        return;
      }
      leaveUnasked(() => goToList(navigation, kind.routes.list, !isEdit));
      resetExpense(startId);
    });

  const isEdit = Boolean(entry._id);
  const { from, to } = accountLinesOf(entry, defaultLines);
  const hasAccounts = Boolean(from.accountSlug && to.accountSlug);
  const hasLoadFailed = save.hasLoadFailed || (!isEdit && accounts.hasFailed && !hasAccounts);
  const isWaiting = (!isEdit && accounts.isLoading) || !(save.isReady || hasLoadFailed);
  const reload = () => {
    if (save.hasLoadFailed) save.reload();
    accounts.reload();
  };
  return (
    <StepFrame
      title={t(isEdit ? kind.texts.update : kind.texts.create)}
      onCancel={() => isBusy || (isUntouched ? leave() : setIsLeaving(true))}
      style={{ gap: 10 }}
      footer={hasLoadFailed ? <RetryRow text={t('problem')} onRetry={reload} /> : null}
      nextTitle={t('SAVE_N_EXIT')}
      onNext={isStarting ? undefined : () => void handleCreateExpense()}
      isNextOff={!isExpenseComplete(entry) || !hasAccounts || hasLoadFailed}
      isBusy={isBusy || isWaiting}
      isHeld={isBusy}
    >
      <Badge
        size={120}
        radius={20}
        fill={preferencesStore.NEWCOLORS.lightLandlingGreen}
        style={{ alignSelf: 'center' }}
      >
        <AppIcon name={kind.icon} size={48} isBlack />
      </Badge>
      <AppText style={{ minHeight: 30, fontSize: 20, lineHeight: 30, fontWeight: '700', textAlign: 'center' }}>
        {entry.expenseNumber}
      </AppText>
      {isStarting ? <Loading /> : <SummaryRows defaultLines={defaultLines} isOff={isBusy} />}
      <LeaveQuestion isAsked={!isUntouched && !isBusy} isHeld={isBusy} onLeave={resetExpense} />
      {secondEntry.question}
      <ConfirmModal
        isModalVisible={isLeaving}
        onModalClose={() => setIsLeaving(false)}
        alertTitle={t(kind.texts.leaveTitle)}
        modalMessage={t(kind.texts.leaveMessage)}
        actionButtonText={t('cancel')}
        cancelButtonText={t('CONTINUE_FORM')}
        handleConfirm={leave}
      />
    </StepFrame>
  );
});
