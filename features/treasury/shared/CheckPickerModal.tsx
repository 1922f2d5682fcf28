import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { getCheckList, type Check } from '@/api/checks';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import type { AccountSide } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { FloatingAddButton, useCollapse } from '@/ui/buttons/FloatingAddButton';
import { Card } from '@/ui/cards/Card';
import { ListSheet } from '@/ui/dialogs/ListSheet';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { ChipRow } from '@/ui/lists/ChipRow';
import { EmptyList } from '@/ui/lists/EmptyList';
import { List } from '@/ui/lists/List';
import { useFittingRows } from '@/ui/lists/useFittingRows';
import { usePagedList } from '@/ui/lists/usePagedList';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { CheckPickerCreateModal, type NewCheckDefaults, type SavedCheck } from './CheckPickerCreateModal';
import { hasRoom, isCheckEligibleForPaymentAccounting, sideOfChecks } from './checkStatus';

interface CheckSelection {
  /** The cheque's code in the books. */
  id: string;
  name: string;
  check: Check | SavedCheck;
}

interface CheckPickerModalProps extends NewCheckDefaults {
  setIsModalVisible?: (isVisible: boolean) => void;
  /** The user has left without a cheque. */
  onModalClose?: () => void;
  /** Only cheques of this type are listed and made. */
  restrictType?: Check['type'];
  /** Only cheques that can still pay for something. */
  onlyEligibleForPaymentAccounting?: boolean;
  /** Only cheques of which something can still be entered on this side of their account. */
  entrySide?: AccountSide;
  /** A new cheque is chosen at once; needs `onCheckSelected`. */
  instantSelect?: boolean;
  allowInlineCreate?: boolean;
  handleCheckSelect?: (check: Check) => void;
  onCheckSelected?: (selection: CheckSelection) => void;
}

const types: Check['type'][] = ['RECEIVED', 'ISSUED'];

const toSelection = (check: Check | SavedCheck): CheckSelection => ({
  id: String(check.accCode ?? ''),
  name: `#${check.number ?? ''} - ${check.customerDisplayName ?? ''}`,
  check,
});

/** Chooses a cheque, of one customer where one is given, or enters a new one. */
export const CheckPickerModal = whileOpen(function CheckPickerModal({
  setIsModalVisible,
  onModalClose,
  restrictType,
  customerId,
  onlyEligibleForPaymentAccounting = false,
  entrySide,
  instantSelect = false,
  allowInlineCreate = true,
  handleCheckSelect,
  onCheckSelected,
  ...newCheck
}: CheckPickerModalProps) {
  const { t } = useTranslation();
  const companyId = businessStore.selectedBusinessId;
  const [type, setType] = useState(restrictType ?? 'RECEIVED');
  const [isCreating, setIsCreating] = useState(false);
  const { isCollapsed, onScroll } = useCollapse();

  // The server can't filter these, and few may fit, so pages are larger.
  const isChoosy = onlyEligibleForPaymentAccounting || entrySide !== undefined;
  const pageSize = isChoosy ? 200 : 20;
  const checks = usePagedList<Check>({
    queryKey: ['checks', 'list', companyId, { type, customerId, pageSize }],
    loadPage: async (page) => {
      const reply = await getCheckList(companyId, page, type, { pageSize, customerId });
      return reply && { ...reply, ...reply.itemInfo };
    },
    // Always loaded anew, as a cheque may just have been used.
    staleTime: 0,
    gcTime: 0,
  });
  const listProps = useFittingRows(
    checks,
    (check) =>
      (!onlyEligibleForPaymentAccounting || isCheckEligibleForPaymentAccounting(check, type)) &&
      (!entrySide || hasRoom(check, entrySide)),
    type,
  );

  // Only for the side that brings a cheque into the books: a new one isn't there yet.
  const mayCreate = allowInlineCreate && (!entrySide || entrySide === sideOfChecks(type));

  const handleSelect = (check: Check) => {
    handleCheckSelect?.(check);
    onCheckSelected?.(toSelection(check));
    setIsModalVisible?.(false);
  };
  const handleSaved = (check: SavedCheck | null) => {
    setIsCreating(false);
    if (check && instantSelect && onCheckSelected) {
      onCheckSelected(toSelection(check));
      setIsModalVisible?.(false);
    } else void checks.refetch();
  };

  return (
    <ListSheet
      label={t('CHECKS')}
      onClose={() => {
        onModalClose?.();
        setIsModalVisible?.(false);
      }}
      hasTopRow
    >
      <View style={{ minHeight: 48, justifyContent: 'center', paddingEnd: 92 }}>
        {restrictType ? (
          <Heading style={{ paddingHorizontal: 16 }}>{`${t('CHECKS')} - ${t(restrictType)}`}</Heading>
        ) : (
          <ChipRow
            chips={types.map((id) => ({ id, label: t(id) }))}
            selected={type}
            onSelect={setType}
            label={t('CHECK_TYPE')}
          />
        )}
      </View>
      <List
        {...listProps}
        onScroll={onScroll}
        onEndReachedThreshold={0.4}
        renderItem={({ item }) => <CheckRow check={item} onPress={() => handleSelect(item)} />}
        style={{ flex: 1 }}
        contentContainerStyle={{ flexGrow: 1, gap: 8, padding: 16, paddingBottom: 90 }}
        emptyState={
          <View style={{ flex: 1, justifyContent: 'center' }}>
            <EmptyList title={t('NO_ENTRIES')} />
          </View>
        }
      />
      {mayCreate ? (
        <FloatingAddButton
          icon="check-book"
          title={t('ADD_CHECK')}
          isCollapsed={isCollapsed}
          onPress={() => setIsCreating(true)}
        />
      ) : null}
      {isCreating ? (
        <CheckPickerCreateModal
          {...newCheck}
          setIsModalVisible={setIsCreating}
          defaultType={restrictType ?? type}
          customerId={customerId}
          onSaved={handleSaved}
        />
      ) : null}
    </ListSheet>
  );
});

const CheckRow = observer(function CheckRow({ check, onPress }: { check: Check; onPress: () => void }) {
  const { t } = useTranslation();
  const { customerDisplayName, number, amount, issuerBank, status } = check;
  return (
    <Card onPress={onPress} style={{ gap: 4, padding: 12 }}>
      {customerDisplayName ? (
        <AppText style={{ fontSize: 14, fontWeight: '700' }}>{customerDisplayName}</AppText>
      ) : null}
      <View style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 8 }}>
        <AppText style={{ flexShrink: 1, fontSize: 14 }}>{`#${number || '-'}`}</AppText>
        <CurrencyText style={{ fontSize: 14 }}>{amount ?? 0}</CurrencyText>
      </View>
      {issuerBank ? <AppText style={{ fontSize: 12 }}>{`${t('issuerBank')}: ${issuerBank}`}</AppText> : null}
      {status ? (
        <View
          style={{
            alignItems: 'flex-end',
            marginTop: 4,
            paddingTop: 8,
            borderTopWidth: 1,
            borderColor: preferencesStore.NEWCOLORS.border,
          }}
        >
          <AppText style={{ fontSize: 12 }}>{t(status)}</AppText>
        </View>
      ) : null}
    </Card>
  );
});
