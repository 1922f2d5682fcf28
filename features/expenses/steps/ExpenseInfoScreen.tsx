import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useFormState } from '@/core/useFormState';
import { OutsideYearNote } from '@/features/accounting/shared/years/OutsideYearNote';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import { DateField } from '@/ui/dates/DateField';
import { today } from '@/ui/dates/dates';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { AppText } from '@/ui/text/AppText';
import { ExpenseFormLayout, stepOf } from './ExpenseFormLayout';

/** What it was for, and when. */
export const ExpenseInfoScreen = stepOf(
  observer(function ExpenseInfoForm() {
    const { t } = useTranslation();
    const { kind, expenseInfo } = useExpense();
    const { formState, updateFormState } = useFormState({
      expenseNumber: expenseInfo.expenseNumber,
      name: expenseInfo.name,
      date: expenseInfo.date ?? today(),
      description: expenseInfo.description,
    });
    const { expenseNumber, name, date, description } = formState;
    return (
      <ExpenseFormLayout
        heading="BASIC_INFO"
        description={kind.texts.infoDescription}
        isBtnDeactive={!expenseNumber || !name || !date || !description}
        input={formState}
        fields={() => formState}
        next="bookkeeping"
      >
        {expenseInfo._id ? null : (
          <AppText style={{ marginBottom: 8, textAlign: 'center' }}>{t(kind.texts.countedAlready)}</AppText>
        )}
        <FloatingLabelInput
          required
          placeholder={t(kind.texts.number)}
          value={expenseNumber}
          onChangeText={(text) => updateFormState({ expenseNumber: text })}
        />
        <FloatingLabelInput
          required
          placeholder={t(kind.texts.title)}
          value={name}
          // One text is enough for most: the books get it as the description, until that is written.
          onChangeText={(text) => updateFormState({ name: text, ...(description === name && { description: text }) })}
        />
        <DateField
          shouldNotNull
          title={t('date')}
          value={date}
          setDatePicked={(picked) => picked && updateFormState({ date: picked })}
        />
        {expenseInfo._id ? null : <OutsideYearNote date={date} />}
        <FloatingLabelInput
          required
          multiline
          numberOfLines={3}
          placeholder={t('description')}
          value={description}
          // Whoever writes one writes over the title that stood in for it.
          selectTextOnFocus={description === name}
          onChangeText={(text) => updateFormState({ description: text })}
        />
      </ExpenseFormLayout>
    );
  }),
);
