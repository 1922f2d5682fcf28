import { useEffect, useRef, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Check } from '@/api/checks';
import type { FundSource } from '@/api/payments';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { voucherLineCodeForDisplay, type VoucherLineDraft } from '@/features/accounting/shared/voucherLines';
import { AccountRecordPicker } from '@/features/treasury/shared/AccountRecordPicker';
import type { NewCheckDefaults } from '@/features/treasury/shared/CheckPickerCreateModal';
import { FieldButton } from '@/ui/buttons/FieldButton';
import { AppText } from '@/ui/text/AppText';
import { AccountTypeSelectModal } from './AccountTypeSelectModal';
import { FIRST_PAYMENT_METHOD } from './paymentRules';
import type { QuickAccounts, TitledOption } from './usePaymentAccounts';

interface PaymentAccountPickerProps extends NewCheckDefaults {
  viValues: VoucherLineDraft;
  /** Also gets the cheque, when one was chosen. */
  setViValues: (line: VoucherLineDraft, check?: Check) => void;
  /** The account at the beginning, to which the payment returns when the user cancels a choice. */
  initialVi?: VoucherLineDraft;
  /** The way of paying, which decides what accounts there are to choose from. */
  method?: string;
  /** Called with the first way of paying when the user cancels a choice, as the account is that way's again. */
  setMethod?: (method: FundSource) => void;
  quicks?: readonly QuickAccounts[];
  /** The money leaves the business. */
  isPurchase?: boolean;
  restrictType?: Check['type'];
}

const recordTypes = ['CASH', 'BANK', 'PETTY_CASH', 'CHECK'] as const;
type Sheet = 'types' | (typeof recordTypes)[number];

/** The account that a payment's money leaves or comes into, down to the very cash box, bank account or cheque. */
export const PaymentAccountPicker = observer(function PaymentAccountPicker({
  viValues,
  setViValues,
  initialVi,
  method,
  setMethod,
  quicks,
  isPurchase = false,
  restrictType,
  ...newCheck
}: PaymentAccountPickerProps) {
  const { t } = useTranslation();
  const [sheet, setSheet] = useState<Sheet>();
  const accounts = quicks?.find(({ key }) => key === method)?.accounting ?? [];

  const clearAccount = () =>
    setViValues({
      ...viValues,
      generalType: initialVi?.generalType,
      subsidiaryType: initialVi?.subsidiaryType,
      detailedType: initialVi?.detailedType,
      accountSlug: initialVi?.accountSlug,
      accountSlug2: initialVi?.accountSlug2,
      defaultDebitCredit: initialVi?.defaultDebitCredit,
      selectedAccountTitle: initialVi?.selectedAccountTitle,
    });

  const openSubSelectorForQuickAccount = (option: TitledOption) => {
    if (!initialVi) return;
    const { generalType, subsidiaryType, detailedType, accountSlug, debitCredit, name, accountType } = option;
    const isPlain = accountType === 'ACCOUNT';
    // The business's choice comes first. Whoever has one of this kind already wants another one.
    if (option.accountSlug2 && !(viValues.accountSlug2 && viValues.accountSlug === accountSlug)) {
      setViValues({ ...option, defaultDebitCredit: debitCredit } as VoucherLineDraft);
      setSheet(undefined);
      return;
    }
    setViValues({
      ...{ generalType, subsidiaryType, detailedType, accountSlug, debitCredit },
      defaultDebitCredit: debitCredit,
      selectedAccountTitle: name,
      ...(isPlain && { accountSlug2: initialVi.accountSlug2 }),
    });
    setSheet(isPlain ? undefined : (accountType as Sheet));
  };

  const handleAccountSelect = (option: TitledOption) => {
    setSheet(undefined);
    if (['ACCOUNT', ...recordTypes].includes(option.accountType)) openSubSelectorForQuickAccount(option);
    else clearAccount();
  };

  // Each way of paying has other accounts, so a change opens the picker. The first one, when the screen opens, doesn't.
  const knownMethod = useRef<string>(undefined);
  const followMethod = useLatestCallback(() => {
    if (!method || !quicks?.length || !initialVi?.generalType || method === knownMethod.current) return;
    const isFirst = knownMethod.current === undefined;
    knownMethod.current = method;
    if (isFirst) return;
    setSheet(undefined);
    const types = new Set(accounts.flatMap(({ accountType }) => accountType || []));
    if (types.size === 1) openSubSelectorForQuickAccount(accounts.find(({ accountType }) => accountType)!);
    else if (types.size > 1) {
      setViValues({ ...initialVi, accountSlug2: undefined, selectedAccountTitle: undefined });
      setSheet('types');
    }
  });
  useEffect(followMethod, [followMethod, method, quicks, initialVi]);

  const giveUp = () => {
    clearAccount();
    if (!setMethod || method === FIRST_PAYMENT_METHOD) return;
    knownMethod.current = FIRST_PAYMENT_METHOD;
    setMethod(FIRST_PAYMENT_METHOD);
  };

  const { selectedAccountTitle } = viValues;
  return (
    <View style={{ gap: 8, marginTop: 16 }}>
      <AppText style={{ fontSize: 14, fontWeight: '500' }}>{t(isPurchase ? 'PAYMENT_FROM' : 'PAYMENT_TO')}</AppText>
      <FieldButton
        code={selectedAccountTitle && voucherLineCodeForDisplay(viValues)}
        title={t(selectedAccountTitle || (isPurchase ? 'CHOOSE_PAYMENT_FROM' : 'CHOOSE_PAYMENT_TO'))}
        icon="chevron-down"
        onPress={() => setSheet('types')}
      />
      {sheet === 'types' ? (
        <AccountTypeSelectModal
          onModalClose={() => setSheet(undefined)}
          items={accounts}
          handleAccountSelect={handleAccountSelect}
        />
      ) : null}
      {sheet && sheet !== 'types' ? (
        <AccountRecordPicker
          {...newCheck}
          accountType={sheet}
          restrictType={restrictType}
          onlyEligibleForPaymentAccounting
          onPick={({ accCode, title, record }) => {
            setSheet(undefined);
            setViValues(
              { ...viValues, accountSlug2: accCode, selectedAccountTitle: title },
              sheet === 'CHECK' ? (record as Check) : undefined,
            );
          }}
          onClose={(isGivenUp) => {
            setSheet(undefined);
            if (isGivenUp) giveUp();
          }}
        />
      ) : null}
    </View>
  );
});
