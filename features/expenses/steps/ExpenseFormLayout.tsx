import { useEffect, useState, type ComponentType, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { hasChanged } from '@/core/hasChanged';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import type { ExpenseEntry } from '@/features/expenses/entry/expenseEntry';
import { useExpenseNavigation, useWayToSummary } from '@/features/expenses/useExpenseNavigation';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import { LeaveQuestion, leaveUnasked } from '@/ui/pages/LeaveQuestion';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';

type Fields = Partial<ExpenseEntry> | undefined;

interface ExpenseFormLayoutProps {
  heading?: TextKey;
  description?: TextKey;
  children?: ReactNode;
  /** Stands above the buttons. */
  footer?: ReactNode;
  /** The user's input on this step. */
  input?: object;
  /**
   * What the step writes into the entry when one of its buttons is pressed. If it gives nothing, something is missing,
   * and the step stays open.
   */
  fields?: () => Fields | Promise<Fields>;
  /** The next step. The last one leads only to the summary. */
  next?: 'bookkeeping' | 'calculations' | 'labels' | 'attachments';
  isBtnDeactive?: boolean;
}

/** The frame of every step in which an expense or an income is written. */
export const ExpenseFormLayout = observer(function ExpenseFormLayout({
  heading,
  description,
  children,
  footer,
  input,
  fields,
  next,
  isBtnDeactive,
}: ExpenseFormLayoutProps) {
  const { t } = useTranslation();
  const { kind, expenseInfo, updateExpenseInfo } = useExpense();
  const navigation = useExpenseNavigation();
  const goToSummary = useWayToSummary();
  const { isBusy, run } = useBusy();
  /** The input as the entry holds it. Undefined from a save until the next drawing. */
  const [saved, setSaved] = useState(input);
  if (!saved && input) setSaved(input);
  const save = (goOn: () => void) => () =>
    void run(async (isHere) => {
      const written = await fields?.();
      if (!written || !isHere()) return;
      updateExpenseInfo(written);
      setSaved(undefined);
      leaveUnasked(goOn);
    });
  return (
    <StepFrame
      title={t(expenseInfo._id ? kind.texts.update : kind.texts.create)}
      onCancel={goToSummary}
      heading={heading && t(heading)}
      description={description && t(description)}
      footer={footer}
      backTitle={t('SAVE_N_GO_BACK')}
      onBack={fields && next && save(goToSummary)}
      isBackOff={isBtnDeactive}
      nextTitle={t('SAVE_N_CONTINUE')}
      onNext={fields && save(next ? () => navigation.navigate(kind.routes[next]) : goToSummary)}
      isNextOff={isBtnDeactive}
      isBusy={isBusy}
    >
      {children}
      <LeaveQuestion isAsked={saved !== undefined && hasChanged(input, saved)} />
    </StepFrame>
  );
});

/**
 * Waits until the entry is loaded, as a step copies its values. Another entry starts the step again. If another
 * business was selected, the step begins a new entry.
 */
export const stepOf = (Form: ComponentType) =>
  observer(function ExpenseStep() {
    const { isStarting, startId, startExpense } = useExpense();
    const isWithoutEntry = startId === 0;
    const start = useLatestCallback(startExpense);
    useEffect(() => {
      if (isWithoutEntry) start();
    }, [isWithoutEntry, start]);
    if (isStarting || isWithoutEntry) {
      return (
        <ExpenseFormLayout>
          <Loading />
        </ExpenseFormLayout>
      );
    }
    return <Form key={startId} />;
  });
