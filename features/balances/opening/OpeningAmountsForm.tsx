/*
 * Lists every record of one kind of opening line, such as bank accounts or cheques, and lets the
 * user type or switch the amount each begins the year with. Rows come from a barcode scan, a
 * search by name or the full list, in that order of preference. What the opening balance has is
 * read into a map by account code, while new input goes into the parent's typed amounts. Both meet
 * in each row, and again on saving, when the rows to save are worked out from them. Typing changes
 * observable data, so the rows and the save button observe it themselves instead of the whole
 * form.
 */
import { useMemo, useState } from 'react';
import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import type { FinancialYear } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useScannedItems } from '@/features/items/shared/pickers/useScannedItems';
import { isCheckOpen } from '@/features/treasury/shared/checkStatus';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { CreateLink } from '@/ui/buttons/CreateLink';
import { FieldButton } from '@/ui/buttons/FieldButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Card } from '@/ui/cards/Card';
import { ListSheet } from '@/ui/dialogs/ListSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingSearchInput } from '@/ui/fields/FloatingSearchInput';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { useRefresh } from '@/ui/lists/useRefresh';
import { useWindowQuestion } from '@/ui/pages/LeaveQuestion';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { AmountFields } from './AmountFields';
import { OpeningCheckSwitch } from './OpeningCheckSwitch';
import { linesOfKind, openingKinds, type OpeningKind } from './openingLines';
import { recordSources, toRecords, useOpeningRecords, type OpeningRecord } from './openingRecords';
import {
  amountsByCode,
  amountsOf,
  hasNewAmounts,
  haveErrors,
  rowsToSave,
  typeAmount,
  type AmountTexts,
  type StoredAmounts,
  type TypedAmounts,
} from './typedAmounts';
import { useSaveOpeningForm, type OpeningFormProps } from './useSaveOpeningForm';

export interface OpeningAmountsFormProps extends OpeningFormProps {
  /** The typed amounts. The parent holds them, so that they outlast a visit to another form. */
  typed: TypedAmounts;
  /** Opens the form for a new record, which brings this one back. */
  setIsCreateModalVisible: (isVisible: boolean) => void;
}

interface OpeningList extends OpeningAmountsFormProps {
  /**
   * Maps each kind to itself if its entry in openingKinds has a records string, and to never if
   * not. Indexing the result leaves the union of the kinds with records, which is what lets the
   * form read records without a check.
   */
  kind: { [Kind in OpeningKind]: (typeof openingKinds)[Kind] extends { records: string } ? Kind : never }[OpeningKind];
  required?: readonly (keyof AmountTexts)[];
}

const bothSides = ['debitAmount', 'creditAmount'] as const;

/**
 * Whether the record can have an opening amount. A cheque can't once it is settled, or if it was received and used
 * after the year began.
 */
const mayStand = ({ check }: OpeningRecord, { fromDate }: FinancialYear) => {
  // A missing received date counts as 0, and so does a missing start of the year. A cheque
  // received on the very first day of the year already counts as having come since, because the
  // comparison includes equality. Without related vouchers the date doesn't matter.
  const { relatedVoucherCount, receivedDate = 0 } = check ?? {};
  const cameSince = Boolean(relatedVoucherCount) && receivedDate >= (fromDate ?? 0);
  // Records other than cheques pass at once, so the two conditions concern cheques alone.
  return !check || (isCheckOpen(check) && !cameSince);
};

/** The opening amounts of all records of a kind, such as the bank accounts. */
export const OpeningAmountsForm = whileOpen(function OpeningAmountsForm({
  kind,
  required = bothSides,
  typed,
  setIsCreateModalVisible,
  ...form
}: OpeningList) {
  const { t } = useTranslation();
  const { title, records } = openingKinds[kind];
  const source = recordSources[records];
  const [searchText, setSearchText] = useState('');
  const [name, setName] = useState('');
  const scanned = useScannedItems({});
  const { isSaving, handleSaveOpeningBalance } = useSaveOpeningForm(kind, form);
  // Keyed by account code as text. Look-ups have to turn accCode into a string as well, or a
  // numeric code would find nothing.
  const lines = useMemo(
    () => amountsByCode(linesOfKind(form.openingBalance, kind, form.accounts).items),
    [form.openingBalance, form.accounts, kind],
  );

  // Kept beside the search result because saving needs the unfiltered rows too. The save also
  // passes whether some are still unloaded: with 50 rows of a totalCount of 120 that flag is true.
  const all = useOpeningRecords(records);
  const found = useOpeningRecords(records, name, name !== '');
  const shown = name ? found : all;
  // A scan wins over a search, and a search over the full list. On saving, these rows are added to
  // those of the full list, so that a record found by scanning or searching is included even if
  // its page of the list was not loaded.
  const data = scanned.scannedItems ? toRecords(scanned.scannedItems, (item) => item.name) : shown.rows;

  // All three have to be reset: the text in the field, the name that is searched for and the
  // scanned items. A leftover name or scan would go on deciding which rows are listed.
  const showAll = () => {
    setSearchText('');
    setName('');
    scanned.forget();
  };
  // Refreshing leaves any search or scan first and then fetches the full list, not the search
  // result.
  const refresh = useRefresh(() => {
    showAll();
    return all.refetch();
  });
  const handleSearch = () => {
    const wanted = searchText.trim();
    // Searching for nothing, or for spaces alone, is the same as refreshing.
    if (!wanted) {
      void refresh.onRefresh();
      return;
    }
    // Scanned items take precedence in the list, so they must be dropped or the result of this
    // search would stay hidden.
    scanned.forget();
    setName(wanted);
  };

  // A record that already has a line stays visible even when it may no longer have an amount.
  // Otherwise its amount would count in the opening balance with no row to show for it.
  const isShown = (record: OpeningRecord) => lines.has(String(record.accCode)) || mayStand(record, form.selectedFY);
  // Computed, so that typing doesn't redraw the list.
  const hasInput = computed(() => hasNewAmounts(typed, lines)).get();
  // The sheet closes through this close, not through setIsModalVisible directly, so that amounts
  // not yet saved can raise the question first.
  const { close, question } = useWindowQuestion(hasInput, () => form.setIsModalVisible(false), isSaving);
  // A source that names no authority lets everyone create records.
  const mayCreate = !source.authority || businessStore.hasAuthority(source.authority);
  return (
    <ListSheet label={t(title)} onClose={close} hasTopRow>
      <View style={{ minHeight: 48, justifyContent: 'center', paddingEnd: 48 }}>
        {mayCreate ? (
          <CreateLink
            icon={source.createIcon}
            title={t(source.createTitle)}
            onPress={() => setIsCreateModalVisible(true)}
          />
        ) : null}
      </View>
      {source.searchLabel ? (
        <View style={{ gap: 12, paddingHorizontal: 16, paddingBottom: 12 }}>
          <FloatingSearchInput
            hasSearchButton
            containerStyle={{ marginTop: 8 }}
            placeholder={t(source.searchLabel)}
            value={searchText}
            onChangeText={(text) => {
              setSearchText(text);
              // Emptying the field ends the search at once, while other text waits until the
              // search is submitted.
              if (!text) setName('');
            }}
            handleSearch={handleSearch}
            returnKeyType="search"
            onSubmitEditing={handleSearch}
          />
          {source.hasBarcodes ? <FieldButton title={t('scanBarcode')} icon="barcode" onPress={scanned.scan} /> : null}
        </View>
      ) : null}
      <List
        {...shown.listProps}
        {...(scanned.scannedItems && { hasFailed: false, onEndReached: undefined })}
        data={scanned.isSearching ? [] : data.filter(isShown)}
        isLoading={shown.isLoading || scanned.isSearching}
        {...refresh}
        renderItem={({ item }) => <AmountsRow record={item} typed={typed} lines={lines} required={required} />}
        style={{ flex: 1 }}
        contentContainerStyle={{ flexGrow: 1, gap: 8, padding: 16, paddingTop: 4 }}
        emptyState={
          <View style={{ flex: 1, justifyContent: 'center' }}>
            <EmptyList title={t(source.emptyText)} />
          </View>
        }
      />
      {all.isLoading ? null : (
        <View style={{ padding: 16, paddingTop: 8 }}>
          {isSaving ? (
            <Loading small height={48} />
          ) : (
            <SaveButton
              typed={typed}
              lines={lines}
              // If the records couldn't be loaded, saving would delete their amounts.
              isReady={all.rows.length > 0 || !all.listProps.hasFailed}
              onPress={() =>
                void handleSaveOpeningBalance(
                  rowsToSave([...all.rows, ...data], typed, lines),
                  all.rows.length !== all.totalCount,
                )
              }
            />
          )}
        </View>
      )}
      {source.hasBarcodes ? scanned.scannerDialogs : null}
      {question}
    </ListSheet>
  );
});

// Apart from the list, so that typing redraws only one row and this button.
const SaveButton = observer(function SaveButton({
  typed,
  lines,
  isReady,
  onPress,
}: Amounts & { isReady: boolean; onPress: () => void }) {
  const { t } = useTranslation();
  // Cheques are left out, as nobody types their amounts.
  const written = [...typed.values()].filter(({ record }) => !record.check);
  // Goes through all typed rows, including those that a search hides at the moment. A single
  // faulty one blocks the whole save.
  const hasError = written.some((row) => haveErrors(row, lines.get(String(row.record.accCode))));
  return <PrimaryButton title={t('save')} deactive={!isReady || hasError} onPress={onPress} />;
});

interface Amounts {
  /**
   * Observable input shared by the rows, the save button and the check for unsaved amounts.
   */
  typed: TypedAmounts;
  /** What the opening balance has, by the codes of the records. */
  lines: ReadonlyMap<string, StoredAmounts>;
}

interface AmountsRowProps extends Amounts {
  record: OpeningRecord;
  /**
   * The sides that AmountFields is told to require. The form uses both sides unless its caller
   * passes others.
   */
  required: readonly (keyof AmountTexts)[];
}

/**
 * Shows a cheque with a switch and other records with fields to type in. Both take their amounts
 * from amountsOf, which is given the typed and the stored ones, and both write back through
 * typeAmount, so the row holds no state of its own.
 */
const AmountsRow = observer(function AmountsRow({ record, typed, lines, required }: AmountsRowProps) {
  const { t } = useTranslation();
  const { title, check } = record;
  return (
    <Card style={{ gap: 4, padding: 12 }}>
      <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 8 }}>
        <AppText numberOfLines={1} style={{ flexShrink: 1, fontSize: 14, fontWeight: '700' }}>
          {title}
        </AppText>
        {check ? <AppText style={{ fontSize: 14 }}>{`#${check.number ?? ''}`}</AppText> : null}
      </View>
      {check?.amount ? <CurrencyText style={{ fontSize: 12 }}>{check.amount}</CurrencyText> : null}
      {check?.issuerBank ? (
        <AppText style={{ fontSize: 12 }}>{`${t('issuerBank')}: ${check.issuerBank}`}</AppText>
      ) : null}
      {check ? (
        <OpeningCheckSwitch
          check={check}
          amounts={amountsOf(record, typed, lines)}
          onChange={(amounts) => {
            // The switch hands over both sides together, so both are written. Writing just one
            // could leave an earlier amount standing on the other side.
            for (const side of bothSides) typeAmount(typed, record, amounts[side], side);
          }}
        />
      ) : (
        <AmountFields
          amounts={amountsOf(record, typed, lines)}
          stored={lines.get(String(record.accCode))}
          onChangeAmount={(text, field) => typeAmount(typed, record, text, field)}
          required={required}
        />
      )}
    </Card>
  );
});
