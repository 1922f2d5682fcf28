import { useEffect, type ComponentType, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import type { ExpenseEntry } from '@/features/expenses/entry/expenseEntry';
import { useExpenseNavigation, useWayToSummary } from '@/features/expenses/useExpenseNavigation';
import { StepFrame } from '@/ui/pages/frames/StepFrame';
import { Loading } from '@/ui/waiting/Loading';

interface ExpenseFormLayoutProps {
  heading?: TextKey;
  description?: TextKey;
  children?: ReactNode;
  /** Stands above the buttons. */
  footer?: ReactNode;
  /** What the step writes into the entry. It writes nothing unless one of its buttons is pressed. */
  fields?: () => Partial<ExpenseEntry>;
  /** The step after this one. The last one leads to the summary alone. */
  next?: 'bookkeeping' | 'calculations' | 'labels' | 'attachments';
  isBtnDeactive?: boolean;
}

/** The frame of every step in which an expense or an income is written. */
export const ExpenseFormLayout = observer(function ExpenseFormLayout({
  heading,
  description,
  children,
  footer,
  fields,
  next,
  isBtnDeactive,
}: ExpenseFormLayoutProps) {
  const { t } = useTranslation();
  const { kind, expenseInfo, updateExpenseInfo } = useExpense();
  const navigation = useExpenseNavigation();
  const goToSummary = useWayToSummary();
  const save = (goOn: () => void) => () => {
    if (fields) updateExpenseInfo(fields());
    goOn();
  };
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
    >
      {children}
    </StepFrame>
  );
});

/**
 * A step begins with what the entry holds, so it waits until that is there. Another entry begins it anew. Where another
 * business has taken the entry away, the step goes on with a new one.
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
