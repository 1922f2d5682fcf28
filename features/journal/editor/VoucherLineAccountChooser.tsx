import { useEffect, useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { CoaNode } from '@/api/chartOfAccounts';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import type { FinancialYear } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useCoaJsonData } from '@/features/accounting/shared/coaQueries';
import { VoucherLineSelectAccountModal } from '@/features/accounting/shared/tree/SelectAccountModal';
import { accountNameOf, type VoucherLineDraft } from '@/features/accounting/shared/voucherLines';
import { hasSubLedger } from '@/features/registers/registers';
import type { RecordType } from '@/features/registers/registers';
import { AccountRecordPicker } from '@/features/treasury/shared/AccountRecordPicker';
import { FieldButton } from '@/ui/buttons/FieldButton';
import { FloatingLabel } from '@/ui/fields/FloatingLabel';
import { LoadFailed } from '@/ui/lists/LoadFailed';

/** All that a line says about its account. They change together. */
export type LineAccount = Pick<
  VoucherLineDraft,
  | 'generalType'
  | 'subsidiaryType'
  | 'detailedType'
  | 'accountSlug'
  | 'accountSlug2'
  | 'defaultDebitCredit'
  | 'selectedAccountTitle'
>;

interface VoucherLineAccountChooserProps<Line extends LineAccount> {
  /** The line, of which all else stays as it is. */
  viValues: Line;
  setViValues: (line: Line) => void;
  /** The account to which the line returns when the user cancels a choice. */
  initialVi: LineAccount;
  /** The year whose chart there is to choose from. */
  selectedFY?: Pick<FinancialYear, '_id'>;
  /** Takes the keyboard's focus when it appears. */
  isFocusedByParent?: boolean;
}

/** The account on which a line stands, down to the very bank account, customer, item… */
export const VoucherLineAccountChooser = observer(function VoucherLineAccountChooser<Line extends LineAccount>({
  viValues,
  setViValues,
  initialVi,
  selectedFY,
  isFocusedByParent,
}: VoucherLineAccountChooserProps<Line>) {
  const { t } = useTranslation();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const [open, setOpen] = useState<'tree' | RecordType>();
  const { coaJson, isLoading, isError, refetch } = useCoaJsonData(
    businessStore.selectedBusinessId,
    selectedFY?._id ?? '',
  );

  const button = useRef<View>(null);
  const takeFocus = useLatestCallback(() => {
    if (isFocusedByParent) button.current?.focus();
  });
  useEffect(takeFocus, [takeFocus]);

  // Uses the newest line, as a picker may answer late.
  const write = useLatestCallback((account: LineAccount) => setViValues({ ...viValues, ...account }));
  const clear = () => write(initialVi);
  const pick = (accCode: number | undefined, selectedAccountTitle: string) =>
    write({ accountSlug2: String(accCode ?? ''), selectedAccountTitle });

  const handleAccountSelect = (apiSlug: string, { name, debitCredit, accountType }: CoaNode) => {
    const [generalType, subsidiaryType, detailedType, accountSlug] = apiSlug.split('/');
    const hasRecords = accountType === 'CHECK' || hasSubLedger(accountType);
    setOpen(hasRecords ? accountType : undefined);
    if (!hasRecords && accountType !== 'ACCOUNT') {
      clear();
      return;
    }
    write({
      ...initialVi,
      ...{ generalType, subsidiaryType, detailedType, accountSlug },
      defaultDebitCredit: debitCredit,
      selectedAccountTitle: name,
    });
  };

  const title = t(viValues.selectedAccountTitle || '');
  const accountName = t(accountNameOf(viValues, coaJson));
  return (
    <View>
      <FieldButton
        ref={button}
        title={
          title ? (accountName && accountName !== title ? `${accountName} - ${title}` : title) : t('CHOOSE_ACCOUNT')
        }
        icon="chevron-down"
        onPress={() => setOpen('tree')}
        style={{ paddingVertical: 8 }}
      />
      {title ? (
        <FloatingLabel text={t('CHOOSE_ACCOUNT')} isRaised raisedTop={-7} colour={minor} background={major} />
      ) : null}
      {open === 'tree' ? (
        <VoucherLineSelectAccountModal
          onModalClose={() => setOpen(undefined)}
          handleAccountSelect={handleAccountSelect}
          coaJson={coaJson}
          isCoaPending={isLoading}
          notice={isError ? <LoadFailed onRetry={() => void refetch()} /> : null}
        />
      ) : null}
      {open && open !== 'tree' ? (
        <AccountRecordPicker
          accountType={open}
          // Received and issued cheques stand on different accounts.
          restrictType={viValues.defaultDebitCredit === 'CREDIT' ? 'ISSUED' : 'RECEIVED'}
          onPick={({ accCode, title: name }) => {
            setOpen(undefined);
            pick(accCode, name);
          }}
          onClose={(isGivenUp) => {
            setOpen(undefined);
            if (isGivenUp) clear();
          }}
        />
      ) : null}
    </View>
  );
});
