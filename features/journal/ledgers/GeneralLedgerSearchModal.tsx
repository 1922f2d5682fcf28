import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { VoucherLineAccountChooser, type LineAccount } from '@/features/journal/editor/VoucherLineAccountChooser';
import { noAccount } from '@/features/journal/editor/voucherForm';
import { PostingDateFields, SortingFields, VoucherSearchPage } from '@/features/journal/shared/SearchFields';
import type { BookSearchProps } from '@/features/journal/shared/useBookList';
import { IconButton } from '@/ui/buttons/IconButton';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { DEFAULT_LEDGER_FILTERS, ledgerQuery, type GLHistoryFilters } from './ledgerFilters';

/** Narrows and orders the postings of a year. */
export const GeneralLedgerSearchModal = whileOpen(function GeneralLedgerSearchModal({
  onModalClose,
  filters: initial,
  handleFilter,
  selectedFY,
}: BookSearchProps<GLHistoryFilters>) {
  const { t } = useTranslation();
  const { primary, errorRed } = preferencesStore.NEWCOLORS;
  const [filters, setFilters] = useState(initial);
  const [account, setAccount] = useState<LineAccount>(noAccount);
  const [isAdvanced, setIsAdvanced] = useState(false);
  const change = (changes: Partial<GLHistoryFilters>) => setFilters((before) => ({ ...before, ...changes }));
  /** Sets all codes at once, so that none of the last account stays. */
  const chooseAccount = (next: LineAccount) => {
    setAccount(next);
    const { generalType = '', subsidiaryType = '', detailedType = '', accountSlug = '', accountSlug2: code } = next;
    const accountSlug2 = typeof code === 'string' ? code : '';
    change({ generalType, subsidiaryType, detailedType, accountSlug, accountSlug2 });
  };
  return (
    <VoucherSearchPage
      onClose={onModalClose}
      onClear={
        ledgerQuery(filters)
          ? () => {
              setFilters(DEFAULT_LEDGER_FILTERS);
              setAccount(noAccount);
            }
          : undefined
      }
      onApply={() => handleFilter(filters)}
      description={filters.description}
      setDescription={(description) => change({ description })}
      from={filters.voucherNumberFrom}
      till={filters.voucherNumberTo}
      setFrom={(voucherNumberFrom) => change({ voucherNumberFrom })}
      setTill={(voucherNumberTo) => change({ voucherNumberTo })}
    >
      {isAdvanced ? (
        <>
          <View style={{ gap: 12, marginTop: 20 }}>
            <AppText style={{ fontSize: 14, fontWeight: '500' }}>{t('SEARCH_BASED_ON_ACCOUNT')}</AppText>
            <View style={{ flexDirection: 'row', alignItems: 'center', gap: 4 }}>
              <View style={{ flex: 1 }}>
                <VoucherLineAccountChooser
                  viValues={account}
                  setViValues={chooseAccount}
                  initialVi={noAccount}
                  selectedFY={selectedFY}
                />
              </View>
              {account.accountSlug ? (
                <IconButton
                  icon="close-circle"
                  size={20}
                  ink={errorRed}
                  label={`${t('clear')}, ${t(account.selectedAccountTitle ?? '')}`}
                  onPress={() => chooseAccount(noAccount)}
                />
              ) : null}
            </View>
          </View>
          <PostingDateFields filters={filters} change={change} />
          <SortingFields numberField="voucherNumber" filters={filters} change={change} />
        </>
      ) : (
        <Pressable
          accessibilityRole="button"
          onPress={() => setIsAdvanced(true)}
          style={({ pressed }) => ({
            minHeight: 48,
            alignSelf: 'flex-start',
            flexDirection: 'row',
            alignItems: 'center',
            gap: 8,
            marginTop: 8,
            opacity: pressed ? 0.5 : 1,
          })}
        >
          <AppText style={{ fontSize: 14, fontWeight: '500', color: primary }}>{t('ADVANCED_SEARCH')}</AppText>
          <AppIcon name={isRtl() ? 'chevron-left' : 'chevron-right'} size={14} ink={primary} />
        </Pressable>
      )}
    </VoucherSearchPage>
  );
});
