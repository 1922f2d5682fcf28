/*
 * Shows a dialog with a form for a new financial year. The outer component supplies the window and
 * its title, and the inner `Form` holds the state that `useNewYear` gives it. The closing callback
 * is also handed down as `onCreated`, so creating a year and dismissing the dialog end in the same
 * call.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { NewYearFields } from '@/features/accounting/years/NewYearFields';
import { useNewYear } from '@/features/accounting/years/useNewYear';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { SettingsDialog, type SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { Loading } from '@/ui/waiting/Loading';

/** Adds a financial year, in which the business works from then on unless the user says otherwise. */
export const CreateFinancialYearModal = whileOpen(function CreateFinancialYearModal({
  onModalClose,
}: SettingsDialogProps) {
  const { t } = useTranslation();
  return (
    <SettingsDialog onClose={onModalClose} hasCloseBtn title={t('CREATE_FINANCIAL_YEAR')}>
      <Form onCreated={onModalClose} />
    </SettingsDialog>
  );
});

/** Starts anew each time the window opens. */
const Form = observer(function Form({ onCreated }: { onCreated: () => void }) {
  const { t } = useTranslation();
  // The draft starts with `default: true`, so the switch below is on until the user turns it off.
  // Edits go through `change` as partial values, such as `{ default: false }`.
  const { year, change, chart, canCreate, isCreating, create } = useNewYear({ default: true }, onCreated);
  // Has to stay below the hooks: returning before one of them would change the number of hooks
  // between renders, which React does not allow.
  if (chart.isLoading) return <Loading height={160} />;
  // With `keyboardShouldPersistTaps="handled"` a tap on the button counts at once while the
  // keyboard is open, where otherwise the first tap would just close it. The button gives way to a
  // spinner while `isCreating` is true, which rules out a second press.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={{ flexShrink: 1 }}>
      <NewYearFields year={year} change={change} chart={chart} separator="-" />
      <SwitchRow
        title={t('default')}
        titleStyle={{ fontWeight: '700' }}
        value={year.default}
        onValueChange={(isDefault) => change({ default: isDefault })}
      />
      {isCreating ? (
        <Loading height={64} />
      ) : (
        <PrimaryButton title={t('create')} onPress={create} deactive={!canCreate} style={{ marginTop: 16 }} />
      )}
    </ScrollView>
  );
});
