import { View } from 'react-native';
import type { FinancialYear } from '@/core/stores/types';
import { t } from '@/core/translations/LanguageProvider';
import { AmountInput } from '@/ui/amounts/AmountInput';
import { FieldButton } from '@/ui/buttons/FieldButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { FieldGroup } from '@/ui/cards/FieldGroup';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { memoField } from '@/ui/fields/memoField';
import { Heading } from '@/ui/text/Heading';
import { lineAmountError, noAccount, type VoucherFormLine } from './voucherForm';
import { VoucherLineAccountChooser } from './VoucherLineAccountChooser';

interface JournalEntryLineRowProps {
  viValues: VoucherFormLine;
  /** Replaces the line with the same key. Pass the same function each time. */
  setViValues: (line: VoucherFormLine) => void;
  /** The line's place, from 0. */
  rowIndex: number;
  handleDeleteRow: () => void;
  /** The year whose chart there is to choose from. */
  selectedFY?: Pick<FinancialYear, '_id'>;
  onSelectTags: () => void;
  /** The user has just added it, and goes on there. */
  isFocusedByParent: boolean;
}

/** One line of a voucher that is being written. A voucher may have many: only the one that changes is drawn again. */
export const JournalEntryLineRow = memoField(function JournalEntryLineRow({
  viValues,
  setViValues,
  rowIndex,
  handleDeleteRow,
  selectedFY,
  onSelectTags,
  isFocusedByParent,
}: JournalEntryLineRowProps) {
  const { debitAmount, creditAmount, lineDescription, analyticalTags } = viValues;
  const title = `${t('ROW')} ${rowIndex + 1}`;
  const [debitError, creditError] = [
    lineAmountError(viValues, 'debitAmount'),
    lineAmountError(viValues, 'creditAmount'),
  ];
  return (
    <FieldGroup>
      <View
        style={{
          minHeight: 40,
          marginBottom: 8,
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
        }}
      >
        <Heading size={14}>{title}</Heading>
        {rowIndex >= 2 ? (
          <IconButton icon="delete" size={20} label={`${t('delete')} ${title}`} onPress={handleDeleteRow} />
        ) : null}
      </View>
      <VoucherLineAccountChooser
        viValues={viValues}
        setViValues={setViValues}
        initialVi={noAccount}
        selectedFY={selectedFY}
        isFocusedByParent={isFocusedByParent}
      />
      <View style={{ flexDirection: 'row', gap: 8 }}>
        <AmountInput
          placeholder={t('debitAmount')}
          keyboardType="decimal-pad"
          value={debitAmount}
          onChangeText={(text) => setViValues({ ...viValues, debitAmount: text, creditAmount: '' })}
          hasError={Boolean(debitError)}
          errorText={debitError && t(debitError)}
          containerStyle={{ flex: 1 }}
        />
        <AmountInput
          placeholder={t('creditAmount')}
          keyboardType="decimal-pad"
          value={creditAmount}
          onChangeText={(text) => setViValues({ ...viValues, creditAmount: text, debitAmount: '' })}
          hasError={Boolean(creditError)}
          errorText={creditError && t(creditError)}
          containerStyle={{ flex: 1 }}
        />
      </View>
      <FloatingLabelInput
        multiline
        numberOfLines={2}
        placeholder={t('WEB_VOUCHER_LINE_DESCRIPTION_FIELD_LABEL')}
        value={lineDescription}
        onChangeText={(text) => setViValues({ ...viValues, lineDescription: text })}
      />
      <FieldButton
        title={
          analyticalTags.length > 0 ? `${t('ANALYTICAL_TAGS')} (${analyticalTags.length})` : t('SELECT_ANALYTICAL_TAGS')
        }
        icon="chevron-down"
        onPress={onSelectTags}
        style={{ marginTop: 16 }}
      />
    </FieldGroup>
  );
});
