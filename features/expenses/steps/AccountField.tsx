import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { AccountLevels, CoaNode } from '@/api/chartOfAccounts';
import type { Check } from '@/api/checks';
import type { Customer } from '@/api/customers';
import { businessStore } from '@/core/stores/business';
import type { QuickAccount } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useQuickAccounts, useResolvedPostingPaths } from '@/features/accounting/shared/coaQueries';
import { getResolvedPath } from '@/features/accounting/shared/postingPaths';
import { IncomeSelectAccountModal, SelectAccountModal } from '@/features/accounting/shared/tree/SelectAccountModal';
import { voucherLineCodeForDisplay, type VoucherLineDraft } from '@/features/accounting/shared/voucherLines';
import { useExpense } from '@/features/expenses/entry/ExpenseContext';
import { AccountTypeSelectModal } from '@/features/payments/shared/AccountTypeSelectModal';
import { hasSubLedger } from '@/features/registers/registers';
import type { RecordType } from '@/features/registers/registers';
import { AccountRecordPicker } from '@/features/treasury/shared/AccountRecordPicker';
import { sideOfChecks } from '@/features/treasury/shared/checkStatus';
import { FieldButton } from '@/ui/buttons/FieldButton';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { AppText } from '@/ui/text/AppText';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';

interface AccountFieldProps {
  side: 'from' | 'to';
  line: VoucherLineDraft;
  /** Also gets the id of the customer whose account was chosen. */
  setLine: (line: VoucherLineDraft, customerId?: string) => void;
  /** The business's default, to which the field returns when a choice is given up. */
  initialLine: VoucherLineDraft;
}

/**
 * One of the two accounts of an expense or an income, down to the very cash box, customer, cheque… On the side of the
 * money the choice begins with the kind of account, on the other one with the chart.
 */
export const AccountField = observer(function AccountField({ side, line, setLine, initialLine }: AccountFieldProps) {
  const { t } = useTranslation();
  const { kind } = useExpense();
  const [open, setOpen] = useState<'accounts' | RecordType>();
  const { data: paths, refetch } = useResolvedPostingPaths(
    businessStore.selectedBusinessId,
    businessStore.selectedFYId,
  );
  const isMoneySide = kind.moneySide === `${side}VoucherItem`;
  const close = () => setOpen(undefined);

  const handleAccountSelect = (
    levels: AccountLevels,
    account: Pick<CoaNode, 'name' | 'debitCredit' | 'accountType'> & Pick<QuickAccount, 'accountSlug2'>,
  ) => {
    const { name, debitCredit, accountType, accountSlug2: usual } = account;
    const { generalType, subsidiaryType, detailedType, accountSlug } = levels;
    // The business's choice comes first. Whoever has one of this kind already wants another one.
    if (usual && !(line.accountSlug2 && line.accountSlug === accountSlug)) {
      setOpen(undefined);
      setLine({
        ...{ generalType, subsidiaryType, detailedType, accountSlug, accountSlug2: usual },
        ...{ defaultDebitCredit: debitCredit, selectedAccountTitle: usual.name },
      });
      return;
    }
    const hasRecords = accountType === 'CHECK' || (hasSubLedger(accountType) && accountType !== 'VAT');
    setOpen(hasRecords ? accountType : undefined);
    if (hasRecords || accountType === 'ACCOUNT') {
      setLine({
        ...{ generalType, subsidiaryType, detailedType, accountSlug },
        // Emptied, as the old code would name a record of the old account.
        accountSlug2: null,
        defaultDebitCredit: debitCredit,
        selectedAccountTitle: name,
      });
    } else setLine(initialLine);
  };

  /** The field offers cheques of both kinds. Each is booked where it stands already, or else on the account of its kind. */
  const accountOfCheck = ({ type, account }: Check): VoucherLineDraft => {
    const path = account ?? getResolvedPath(paths, type === 'RECEIVED' ? 'PAYMENT_CHECK' : 'OPENING_CHECK_ISSUED');
    return path ? { ...path, defaultDebitCredit: sideOfChecks(type) } : {};
  };

  const { selectedAccountTitle } = line;
  const choice = { onModalClose: close };
  const TreeModal = kind.treeRoot === '5' ? SelectAccountModal : IncomeSelectAccountModal;
  return (
    <View style={{ width: '100%', gap: 8, marginTop: 16 }}>
      <AppText style={{ fontSize: 14, fontWeight: '500' }}>
        {t(kind.texts[side]) + (selectedAccountTitle ? '' : ` (${t('REQUIRED')})`)}
      </AppText>
      <FieldButton
        code={selectedAccountTitle && voucherLineCodeForDisplay(line)}
        title={t(selectedAccountTitle || kind.texts[side === 'from' ? 'chooseFrom' : 'chooseTo'])}
        icon="chevron-down"
        onPress={() => setOpen('accounts')}
      />
      {open === 'accounts' && isMoneySide ? (
        <QuickAccountModal onClose={close} handleAccountSelect={(account) => handleAccountSelect(account, account)} />
      ) : null}
      {open === 'accounts' && !isMoneySide ? (
        <TreeModal
          {...choice}
          handleAccountSelect={(apiSlug, account) => {
            const [generalType, subsidiaryType, detailedType, accountSlug] = apiSlug.split('/');
            handleAccountSelect({ generalType, subsidiaryType, detailedType, accountSlug }, account);
          }}
        />
      ) : null}
      {open && open !== 'accounts' ? (
        <AccountRecordPicker
          accountType={open}
          restrictType={isMoneySide ? undefined : kind.cheques}
          entrySide={side === 'from' ? 'CREDIT' : 'DEBIT'}
          onPick={({ accCode, title, record }) => {
            const isMoneyByCheck = open === 'CHECK' && isMoneySide;
            if (isMoneyByCheck && !paths && !(record as Check).account) {
              // On the account of the line, a cheque of the other kind would be booked wrongly.
              ToastItAlert(t('problem'));
              void refetch();
              return;
            }
            close();
            setLine(
              {
                ...line,
                ...(isMoneyByCheck && accountOfCheck(record as Check)),
                ...{ accountSlug2: accCode, selectedAccountTitle: title },
              },
              open === 'CUSTOMER' ? (record as Customer)._id : undefined,
            );
          }}
          onClose={(isGivenUp) => {
            close();
            if (isGivenUp) setLine(initialLine);
          }}
        />
      ) : null}
    </View>
  );
});

interface QuickAccountModalProps {
  onClose: () => void;
  handleAccountSelect: (account: QuickAccount) => void;
}

/** The kinds of accounts in which the business keeps money. */
const QuickAccountModal = observer(function QuickAccountModal({
  onClose,
  handleAccountSelect,
}: QuickAccountModalProps) {
  const { selectedBusinessId, selectedFYId } = businessStore;
  const { data, isError, refetch } = useQuickAccounts(selectedBusinessId, selectedFYId);
  return (
    <AccountTypeSelectModal
      onModalClose={onClose}
      handleAccountSelect={handleAccountSelect}
      items={data}
      notice={isError ? <LoadFailed onRetry={() => void refetch()} /> : data ? null : <Loading />}
    />
  );
});
