import { useState } from 'react';
import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { FlatList } from 'react-native';
import { getCurrencySymbolsList } from '@/api/company';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore, type Currency } from '@/core/stores/business';
import { usualDecimalPlaces } from '@/core/stores/businessDefaults';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { RetryRow } from '@/ui/lists/RetryRow';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { ChoiceRow } from '@/ui/dialogs/ChoiceRow';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { SettingsDialog, type SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';
import { leftToRightText } from '@/ui/look/leftToRight';
import { useBusy } from '@/ui/waiting/useBusy';
import { hasAmounts } from './hasAmounts';
import { useSettingsSave } from './useSettingsSave';

interface CurrencyModalProps extends SettingsDialogProps {
  selectedCurrency?: Currency;
  /** Takes the choice over; without it, the business changes its currency. */
  handleSelectCurrency?: (currency: Currency) => void;
}

export const CurrencyModal = whileOpen(function CurrencyModal({
  selectedCurrency,
  handleSelectCurrency,
  ...dialog
}: CurrencyModalProps) {
  const { t } = useTranslation();
  const { currencyList } = businessStore;
  const { isFetching, isError, refetch } = useCurrencyListLoad();
  const [chosen, setChosen] = useState(() => selectedCurrency ?? businessCurrency());
  const { isSaving, save } = useSettingsSave(dialog.onModalClose, 'problemSavingCurrency');

  const { isBusy: isLookingBack, run } = useBusy();
  const [isAsked, setIsAsked] = useState(false);

  const changeIt = () =>
    save(({ currencyCode, currencyDecimalPlaces }) => changeCurrency(currencyCode, currencyDecimalPlaces, chosen));

  const handleSaveCurrency = () => {
    if (handleSelectCurrency) {
      handleSelectCurrency(chosen);
      dialog.onModalClose();
    } else if (chosen.code === businessCurrency().code) changeIt();
    else
      void run(async (isHere) => {
        const isAskedFirst = await hasAmounts(businessStore.selectedBusinessId);
        if (!isHere()) return;
        if (isAskedFirst) setIsAsked(true);
        else changeIt();
      });
  };

  if (isAsked) {
    return (
      <ConfirmModal
        onModalClose={() => setIsAsked(false)}
        alertTitle={`${t('CHANGE_CURRENCY')}: ${leftToRightText(`${businessCurrency().code} → ${chosen.code}`)}`}
        modalMessage={t('CHANGE_CURRENCY_WARNING')}
        cancelButtonText={t('cancel')}
        actionButtonText={t('CHANGE_CURRENCY')}
        isLoading={isSaving}
        handleConfirm={changeIt}
      />
    );
  }
  return (
    <SettingsDialog onClose={dialog.onModalClose} isTall title={t('currency')}>
      {isError && !isFetching ? <RetryRow text={t('LIST_NOT_RENEWED')} onRetry={() => void refetch()} /> : null}
      {isFetching || currencyList.length === 0 ? (
        <Loading />
      ) : (
        <FlatList
          accessibilityRole="radiogroup"
          accessibilityLabel={t('currency')}
          data={currencyList}
          extraData={chosen}
          keyExtractor={({ code }) => code}
          renderItem={({ item }) => <CurrencyRow {...item} selectedCurrency={chosen} setSelectedCurrency={setChosen} />}
          windowSize={5}
        />
      )}
      {chosen.code === 'IRR' && userAccountStore.isPersian ? (
        <AppText style={{ fontSize: 12, color: preferencesStore.NEWCOLORS.darkGray }}>{t('TOMANS_IN_WORDS')}</AppText>
      ) : null}
      <DialogButtons onSave={handleSaveCurrency} onCancel={dialog.onModalClose} isSaving={isSaving || isLookingBack} />
    </SettingsDialog>
  );
});

/** Replaces the number of decimals only if it was the old currency's usual one. */
const changeCurrency = (oldCode: string, places: string, { code, symbol }: Currency) => ({
  currencyCode: code,
  currencySymbol: symbol,
  currencyDecimalPlaces: places === usualDecimalPlaces(oldCode) ? usualDecimalPlaces(code) : places,
});

function businessCurrency(): Currency {
  const { currencyCode, currencySymbol } = businessStore.selectedBusinessSettings;
  return currencyCode ? { code: currencyCode, symbol: currencySymbol } : { code: 'USD', symbol: '$' };
}

/** Loads the currencies if the store has only the built-in ones. After a failure these stay. */
const useCurrencyListLoad = () =>
  useQuery({
    queryKey: ['currencies'],
    enabled: businessStore.currencyList.length < 3,
    queryFn: async () => {
      const { currencySymbols = {} } = await expectSuccess(getCurrencySymbolsList());
      const currencies = Object.entries(currencySymbols).map(([code, symbol]) => ({ code, symbol }));
      businessStore.updateCurrencyList(currencies);
      return currencies;
    },
    retry: false,
    staleTime: 0,
  });

interface CurrencyRowProps extends Currency {
  selectedCurrency: Currency;
  setSelectedCurrency: (currency: Currency) => void;
}

const CurrencyRow = observer(function CurrencyRow({
  code,
  symbol,
  selectedCurrency,
  setSelectedCurrency,
}: CurrencyRowProps) {
  const isChosen = code === selectedCurrency.code;
  return (
    <ChoiceRow
      label={code}
      isChosen={isChosen}
      barColour="#6ab13d"
      onPress={() => setSelectedCurrency({ code, symbol })}
      end={
        <AppText style={{ fontSize: 14, color: isChosen ? 'black' : preferencesStore.NEWCOLORS.minor }}>
          {symbol}
        </AppText>
      }
    />
  );
});
