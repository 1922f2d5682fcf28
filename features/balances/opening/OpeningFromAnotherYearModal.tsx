/*
 * Fills a year's opening from the closing of the year before. The charts of accounts of both years
 * are compared first, and only if they match is the server asked for a voucher, which the parent
 * then saves. If they don't match, both charts are loaded to list the accounts that differ. The
 * steps run under one busy flag, during which the dialog can't be closed.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { generateOpeiningVoucherFromAnotherYear } from '@/api/balances';
import { compareCoA, getCoAJson } from '@/api/chartOfAccounts';
import type { Voucher } from '@/api/vouchers';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import type { FinancialYear } from '@/core/stores/types';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { chartDifferences, type ChartDifference } from '@/features/accounting/shared/chartDifferences';
import { financialYearTitle } from '@/features/accounting/shared/financialYears';
import { FinancialYearDropdown } from '@/features/accounting/shared/years/FinancialYearDropdown';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { DialogFrame } from '@/ui/dialogs/DialogFrame';
import { lineAfterName } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';

/**
 * Throws on a refused request through expectSuccess, which the caller catches. An answer without a
 * chart gives an empty list.
 */
async function loadChart(companyId: string, fyId: string) {
  const { itemInfo } = await expectSuccess(getCoAJson(companyId, fyId));
  return itemInfo?.generalTypes ?? [];
}

interface OpeningFromAnotherYearModalProps {
  isModalVisible: boolean;
  onModalClose: () => void;
  /** The year that is opened. */
  selectedFY: FinancialYear;
  /** The one directly before it. What older ones have left, it has taken over. */
  yearBefore: FinancialYear;
  /** Saves what the server has made of the other year, and tells the user what came of it. */
  handleSaveOpeningBalance: (voucher: Voucher) => Promise<void>;
}

/** Opens a year with what the one before has closed with. */
export const OpeningFromAnotherYearModal = observer(function OpeningFromAnotherYearModal({
  isModalVisible,
  onModalClose,
  selectedFY,
  yearBefore,
  handleSaveOpeningBalance,
}: OpeningFromAnotherYearModalProps) {
  const { t } = useTranslation();
  const { selectedBusinessId: companyId } = businessStore;
  // Empty until the user picks the year, and the button for generating stays inactive until then.
  // The list offers one year, yet it has to be chosen on purpose.
  const [sourceId, setSourceId] = useState('');
  /** The accounts that stand in the way; nothing when there are none. */
  const [differences, setDifferences] = useState<ChartDifference[]>();
  const { isBusy, run } = useBusy();

  // An account that is missing exists only in the year before, so that year's title is shown.
  // Otherwise it is in both charts but differs in side or type.
  const describe = ({ node, isMissing }: ChartDifference) => {
    const how = isMissing ? `${t('ONLY_IN')} ${financialYearTitle(yearBefore)}` : t('ANOTHER_SIDE_OR_TYPE');
    return lineAfterName(`${node.slug} - ${t(node.name)}`, ` (${how})`);
  };

  // Forgets the chosen year but not the differences. The component stays mounted while hidden, so
  // these appear again when it is reopened.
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
      // Both have to hold: the request succeeded and its answer is truthy. An itemInfo of false is
      // a real answer, meaning that the charts differ, and so gets past the check for undefined
      // above.
      const isSame = Boolean(compared.success && compared.itemInfo);
      if (!isSame) {
        ToastItAlert(t('COAS_ARE_NOT_SAME'));
        // The source year comes first, and chartDifferences receives the charts in that order.
        // Swapping them would turn round which accounts count as missing.
        const charts = Promise.all([sourceId, selectedFY._id].map((fyId) => loadChart(companyId, fyId)));
        // If a chart can't be loaded the list becomes empty instead of undefined. The heading
        // about differing charts still appears then, with no accounts below it.
        setDifferences(await charts.then(([one, other]) => chartDifferences(one, other)).catch(() => []));
        return;
      }
      // Removes what an earlier attempt found, since the charts match by now.
      setDifferences(undefined);
      const generated = await generateOpeiningVoucherFromAnotherYear(companyId, sourceId);
      if (!generated?.success || !generated.itemInfo) {
        ToastItAlert(t(generated?.message || 'problem'));
        return;
      }
      // Awaited inside run, so the dialog stays busy until the parent has finished saving and
      // reloading. It closes only after that.
      await handleSaveOpeningBalance(generated.itemInfo);
      close();
    });

  // Returning null hides the dialog but keeps its state, unlike unmounting the component.
  return isModalVisible ? (
    <DialogFrame
      label={t('GENERATE_FROM_CLOSING_BALANCE')}
      // Closing would not stop what runs, and would hide what comes of it.
      onClose={isBusy ? () => undefined : close}
      style={{ gap: 12, padding: 16 }}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <Heading style={{ flex: 1 }}>{t('GENERATE_FROM_CLOSING_BALANCE')}</Heading>
        <IconButton icon="close" size={16} label={t('CLOSE')} onPress={isBusy ? () => undefined : close} />
      </View>
      <AppText>{t('GENERATE_FROM_CLOSING_BALANCE_DESCRIPTION')}</AppText>
      <AppText>{t('YOU_MUST_HAVE_CLOSING_BALANCE_IN_ANOTHER_YEAR')}</AppText>
      <FinancialYearDropdown
        noDefault
        financialYears={[yearBefore]}
        selectorTitle={t('SELECT_SOURCE_FINANCIAL_YEAR')}
        onSelect={() => setSourceId(yearBefore._id)}
      />
      {differences && !isBusy ? (
        <>
          <AppText style={{ fontWeight: '700', textAlign: 'center', color: preferencesStore.NEWCOLORS.errorRed }}>
            {t('COAS_ARE_NOT_SAME')}
          </AppText>
          <ScrollView style={{ flexGrow: 0, maxHeight: 200 }} contentContainerStyle={{ gap: 8 }}>
            {differences.map((difference) => (
              <AppText key={difference.node._id} style={{ fontSize: 12 }}>
                {describe(difference)}
              </AppText>
            ))}
          </ScrollView>
        </>
      ) : null}
      {isBusy ? (
        <Loading small height={48} />
      ) : (
        <PrimaryButton title={t('GENERATE')} deactive={!sourceId} onPress={() => void handleGenerate()} />
      )}
    </DialogFrame>
  ) : null;
});
