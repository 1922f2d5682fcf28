import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { generateOpeiningVoucherFromAnotherYear } from '@/api/balances';
import { compareCoA } from '@/api/chartOfAccounts';
import type { Voucher } from '@/api/vouchers';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import type { FinancialYear } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FinancialYearDropdown } from '@/features/accounting/shared/years/FinancialYearDropdown';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { DialogFrame } from '@/ui/dialogs/DialogFrame';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';

interface OpeningFromAnotherYearModalProps {
  isModalVisible: boolean;
  onModalClose: () => void;
  /** The year that is opened. */
  selectedFY: FinancialYear;
  /** Saves what the server has made of the other year, and tells the user what came of it. */
  handleSaveOpeningBalance: (voucher: Voucher) => Promise<void>;
}

/** Opens a year with what another one has closed with. */
export const OpeningFromAnotherYearModal = observer(function OpeningFromAnotherYearModal({
  isModalVisible,
  onModalClose,
  selectedFY,
  handleSaveOpeningBalance,
}: OpeningFromAnotherYearModalProps) {
  const { t } = useTranslation();
  const { selectedBusinessId: companyId, financialYears } = businessStore;
  const years = financialYears.filter(({ _id }) => _id !== selectedFY._id);
  const [sourceId, setSourceId] = useState('');
  const [hasOtherCharts, setHasOtherCharts] = useState(false);
  const { isBusy, run } = useBusy();

  const close = () => {
    setSourceId('');
    onModalClose();
  };

  const handleGenerate = () =>
    run(async () => {
      const compared = await compareCoA(companyId, sourceId, selectedFY._id);
      // Without an answer nobody knows whether they differ.
      if (compared?.itemInfo === undefined) {
        ToastItAlert(t(compared?.message || 'problem'));
        return;
      }
      const isSame = Boolean(compared.success && compared.itemInfo);
      setHasOtherCharts(!isSame);
      if (!isSame) {
        ToastItAlert(t('COAS_ARE_NOT_SAME'));
        return;
      }
      const generated = await generateOpeiningVoucherFromAnotherYear(companyId, sourceId);
      if (!generated?.success || !generated.itemInfo) {
        ToastItAlert(t(generated?.message || 'problem'));
        return;
      }
      await handleSaveOpeningBalance(generated.itemInfo);
      close();
    });

  return (
    <DialogFrame
      isModalVisible={isModalVisible}
      label={t('GENERATE_FROM_CLOSING_BALANCE')}
      // Closing would not stop what runs, and would hide what comes of it.
      onBack={isBusy ? () => undefined : close}
    >
      <View style={{ gap: 12, padding: 16, borderRadius: 20, backgroundColor: preferencesStore.NEWCOLORS.major }}>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
          <Heading style={{ flex: 1 }}>{t('GENERATE_FROM_CLOSING_BALANCE')}</Heading>
          <IconButton icon="close" size={16} label={t('CLOSE')} onPress={isBusy ? () => undefined : close} />
        </View>
        <AppText>{t('GENERATE_FROM_CLOSING_BALANCE_DESCRIPTION')}</AppText>
        <AppText>{t('YOU_MUST_HAVE_CLOSING_BALANCE_IN_ANOTHER_YEAR')}</AppText>
        {isModalVisible ? (
          <FinancialYearDropdown
            noDefault
            financialYears={years}
            selectorTitle={t('SELECT_SOURCE_FINANCIAL_YEAR')}
            onSelect={(_title, index) => setSourceId(years[index]._id)}
          />
        ) : null}
        {hasOtherCharts && !isBusy ? (
          <AppText style={{ fontWeight: '700', textAlign: 'center', color: preferencesStore.NEWCOLORS.errorRed }}>
            {t('COAS_ARE_NOT_SAME')}
          </AppText>
        ) : null}
        {isBusy ? (
          <Loading small height={48} />
        ) : (
          <PrimaryButton title={t('GENERATE')} deactive={!sourceId} onPress={() => void handleGenerate()} />
        )}
      </View>
    </DialogFrame>
  );
});
