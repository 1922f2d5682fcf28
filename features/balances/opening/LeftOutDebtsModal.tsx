import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { VoucherItem } from '@/api/vouchers';
import { preferencesStore } from '@/core/stores/preferences';
import type { FinancialYear } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { financialYearTitle } from '@/features/accounting/shared/financialYears';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { AppText } from '@/ui/text/AppText';
import { summaryOf } from './openingLines';

interface LeftOutDebtsModalProps {
  /** The lines that the opening balance lacks. */
  leftOut: VoucherItem[];
  yearBefore: FinancialYear;
  /** Nothing is saved. */
  onClose: () => void;
  onAnswer: (isTakenIn: boolean) => void;
  isSaving: boolean;
}

/** Asks whether an opening balance takes in what people owed and were owed. */
export const LeftOutDebtsModal = observer(function LeftOutDebtsModal({
  leftOut,
  yearBefore,
  onClose,
  onAnswer,
  isSaving,
}: LeftOutDebtsModalProps) {
  const { t } = useTranslation();
  const { major, minor } = preferencesStore.NEWCOLORS;
  const { debitSum, creditSum } = summaryOf(leftOut);
  return (
    <ConfirmModal
      onModalClose={onClose}
      alertTitle={`${t('LEFT_FROM')} ${financialYearTitle(yearBefore)}`}
      actionButtonText={t('YES')}
      cancelButtonText={t('NO')}
      confirmBg={minor}
      titleStyle={{ color: major }}
      isLoading={isSaving}
      handleConfirm={() => onAnswer(true)}
      handleDecline={() => onAnswer(false)}
    >
      <View style={{ gap: 8 }}>
        {(
          [
            ['DEBITORS', debitSum],
            ['CREDITORS', creditSum],
          ] as const
        ).map(([title, sum]) =>
          sum ? (
            <View key={title} style={{ flexDirection: 'row', justifyContent: 'space-between', gap: 8 }}>
              <AppText>{t(title)}</AppText>
              <CurrencyText>{sum}</CurrencyText>
            </View>
          ) : null,
        )}
        <AppText style={{ fontSize: 12 }}>{t('TAKE_IN_DEBTS_CONFIRM')}</AppText>
      </View>
    </ConfirmModal>
  );
});
