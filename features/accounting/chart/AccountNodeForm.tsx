/*
 * Draws the inputs for a node of the chart and reports each edit as a partial change, without
 * keeping any values itself. The caller merges the changes and passes the values back in. It also
 * decides what is shown by what it leaves out: without a slug there is no code field, without an
 * accountType no type choice. The type choice gets its options from a hook backed by the business
 * store, and both choices end in the same component, which draws a sheet line or a select field.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { AccountSide, AccountType } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { DropdownLine } from '@/ui/choices/DropdownLine';
import { SelectField } from '@/ui/choices/SelectField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { RetryRow } from '@/ui/lists/RetryRow';
import { Loading } from '@/ui/waiting/Loading';
import { useAccountTypes } from './useAccountTypes';

/** What the user can say about a node of the chart. */
export interface NodeValues {
  name: string;
  /** Its code; only a new node has a field for it. */
  slug?: string;
  debitCredit: AccountSide;
  /** Only accounts have one. */
  accountType?: AccountType;
}

interface AccountNodeFormProps {
  /** Already translated. */
  nameLabel: string;
  isNameMarked?: boolean;
  values: NodeValues;
  /**
   * Gets only the field that changed, so the owner has to merge it into the values it holds;
   * replacing them would drop the other fields.
   */
  onChange: (change: Partial<NodeValues>) => void;
  /** The code that the node gets when the user gives none. */
  suggestedSlug?: string;
  isSideFixed?: boolean;
  isInSheet?: boolean;
}

const sides: AccountSide[] = ['DEBIT', 'CREDIT'];

/** The fields of a node of the chart, whichever its level. */
export function AccountNodeForm({
  nameLabel,
  isNameMarked,
  values: { name, slug, debitCredit, accountType },
  onChange,
  suggestedSlug,
  isSideFixed,
  isInSheet,
}: AccountNodeFormProps) {
  const { t } = useTranslation();
  return (
    <>
      <FloatingLabelInput
        placeholder={nameLabel}
        required={isNameMarked}
        value={name}
        onChangeText={(text) => onChange({ name: text })}
      />
      {slug === undefined ? null : (
        <FloatingLabelInput
          placeholder={suggestedSlug || t('ACCOUNTING_ACCOUNT_CODE')}
          helperText={t('ACCOUNTING_SLUG_HINT')}
          keyboardType="number-pad"
          value={slug}
          onChangeText={(text) => onChange({ slug: text })}
        />
      )}
      {isSideFixed ? null : (
        <Choice
          title={t('DEBIT_CREDIT')}
          items={sides}
          chosen={debitCredit}
          onChoose={(side) => onChange({ debitCredit: side })}
          isInSheet={isInSheet}
        />
      )}
      {accountType ? (
        <AccountTypeChoice
          chosen={accountType}
          onChoose={(type) => onChange({ accountType: type })}
          isInSheet={isInSheet}
          isNew={slug !== undefined}
        />
      ) : null}
    </>
  );
}

interface ChoiceProps<Value extends string> {
  chosen: Value;
  onChoose: (value: Value) => void;
  isInSheet?: boolean;
}

function Choice<Value extends string>({
  title,
  items,
  chosen,
  onChoose,
  isInSheet,
}: ChoiceProps<Value> & { title: string; items: Value[] }) {
  // The control is told the chosen value by its place in the items: CREDIT in the list of sides
  // gives 1. A value that is not in the list gives -1.
  const choice = {
    items,
    defaultValueByIndex: items.indexOf(chosen),
    // The cast holds only while the control hands back one of the given items unchanged.
    handleSelect: (item: string) => onChoose(item as Value),
  };
  return isInSheet ? (
    <DropdownLine isFramed title={title} style={{ marginTop: 16 }} {...choice} />
  ) : (
    <SelectField required selectorTitle={title} {...choice} />
  );
}

const AccountTypeChoice = observer(function AccountTypeChoice({
  isNew,
  ...choice
}: ChoiceProps<AccountType> & { isNew: boolean }) {
  const { t } = useTranslation();
  const { accountTypes, isLoading, reload } = useAccountTypes();
  // Only a new account shows that its types are loading; on an edited one the field stays away
  // until they are there.
  if (isLoading && isNew) {
    return (
      <View style={{ height: 100 }}>
        <Loading />
      </View>
    );
  }
  if (accountTypes.length > 0) return <Choice title={t('ACCOUNT_TYPE')} items={accountTypes} {...choice} />;
  // No types after loading has ended means that the request brought none. Retrying sets isLoading
  // again, which makes the hook's effect send the request once more.
  return isLoading ? null : <RetryRow text={t('ACCOUNT_TYPES_NOT_LOADED')} onRetry={reload} />;
});
