/*
 * Draws the accounting tab as groups of tiles, each of which opens a bookkeeping screen or starts
 * an action on the spot. The groups are plain data built during rendering, and one loop turns them
 * into headings and tiles, so a new entry needs no new markup. An entry's last element decides
 * what a press does: parameters are passed to the bookkeeping stack, while a function is called as
 * it is. The reordering dialog is the one action of the second kind, and its visibility is the
 * only state kept here.
 */
import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ReorderVouchersModal } from '@/features/journal/shared/ReorderVouchersModal';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { AddBusinessFirst } from '@/ui/pages/AddBusinessFirst';
import { MainPageLayout } from '@/ui/pages/frames/MainPageLayout';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import type { StackParams } from '@/ui/pages/stackOf';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import type { BookKeepingStackRoutes } from './BookKeepingStack';

/**
 * The third element is either the nested screen to open, checked against the stack's routes, or a
 * function to run. The two are told apart by typeof when the tile is drawn, so route parameters
 * must stay a plain object.
 */
type Entry = [icon: IconName, title: string, opens: StackParams<BookKeepingStackRoutes> | (() => void)];

/** The books' tab: the way to all their screens. */
export default observer(function BookKeepingMainScreen() {
  // The translation hook is used because the titles are worked out during rendering; at module
  // level they would stay in the language that was active at load time.
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  // Kept here and not in the tile, because the dialog is drawn once, beside the groups, and closes
  // itself through the same setter.
  const [isReordering, setIsReordering] = useState(false);
  // Without a business there are no books to open, so the user is asked to add one first. This
  // return has to stay below the hooks: adding the first business would otherwise change how many
  // hooks run between two renders, which React does not allow.
  if (!businessStore.businessData.length) return <AddBusinessFirst isTab />;

  // Titles also serve as React keys, so they must differ among the groups and within each group.
  // The two check lists share the word for checks and are told apart by the received or issued
  // part added to it.
  const groups: [title: string, entries: Entry[]][] = [
    [
      t('BOOKS'),
      [
        ['journal', t('JOURNAL_LEDGER'), { screen: 'JournalLedgerScreen' }],
        ['gl-history', t('GENERAL_LEDGER_HISTORY'), { screen: 'GeneralLedgerScreen' }],
        ['all-accounts', t('ACCOUNTS_REVIEW'), { screen: 'AllAccountsScreen' }],
        ['coa', t('CHART_OF_ACCOUNTS'), { screen: 'CoATabNavigator' }],
        ['labels', t('ANALYTICAL_TAGS'), { screen: 'AnalyticalTagsScreen' }],
        ['drag-handle', t('AUTO_REORDER_VOUCHERS'), () => setIsReordering(true)],
      ],
    ],
    [
      t('FINANCIAL_YEAR'),
      [
        ['financial-year', t('FINANCIAL_YEARS'), { screen: 'FinancialYearsScreen' }],
        ['opening-balance', t('OPENING_BALANCE'), { screen: 'OpeningBalanceScreen' }],
        ['closing-balance', t('CLOSING_BALANCE'), { screen: 'ClosingBalanceScreen' }],
      ],
    ],
    [
      t('CASH_AND_BANK'),
      [
        ['bank', t('BANKS'), { screen: 'BanksScreen' }],
        ['safe', t('CASH_LIST'), { screen: 'CashScreen' }],
        ['petty-cash', t('PETTY_CASH_LIST'), { screen: 'PettyCashScreen' }],
        ['owner', t('OWNERS_LIST'), { screen: 'OwnersEquityScreen' }],
        ['money-arrow-left', `${t('CHECKS')} - ${t('RECEIVED')}`, { screen: 'CheckReceived' }],
        ['money-arrow-right', `${t('CHECKS')} - ${t('ISSUED')}`, { screen: 'CheckIssued' }],
        ['check-book', t('ADD_CHECK'), { screen: 'CreateCheckScreen' }],
        ['transfer-amount', t('TRANSFER_MONEY'), { screen: 'TransferMoneyScreen' }],
      ],
    ],
    [
      t('PEOPLE'),
      [
        ['coin-receive', t('DEBITORS'), { screen: 'DebtorsStack' }],
        ['coin-spent', t('CREDITORS'), { screen: 'CreditorsStack' }],
        ['cash-flow', t('PEOPLE_ACCOUNT_LIST'), { screen: 'PeopleAccountFlowList' }],
      ],
    ],
    [
      t('VAT_AND_REPORTS'),
      [
        ['tax', t('VAT_LIST'), { screen: 'VatScreen' }],
        ['report', t('VAT_REPORT'), { screen: 'VatReportScreen' }],
        ['balance', t('TRIAL_BALANCE'), { screen: 'TrialBalanceScreen' }],
        ['tafsili-report', t('TAFSILI_REPORT'), { screen: 'SlugReportScreen' }],
        ['profit-loss', t('PROFIT_LOSS_REPORT'), { screen: 'ProfitLossScreen' }],
      ],
    ],
  ];
  // The negative margin of 4 around each row cancels the tiles' own padding of 4, so the outer
  // tiles line up with the heading while neighbouring ones stay 8 apart.
  return (
    <MainPageLayout navigation={navigation} sideMenu hasTabs nokeyboard title={t('accounting')}>
      <View style={{ gap: 24 }}>
        {groups.map(([title, entries]) => (
          <View key={title} style={{ gap: 8 }}>
            <Heading size={14}>{title}</Heading>
            <View style={{ flexDirection: 'row', flexWrap: 'wrap', margin: -4 }}>
              {entries.map(([icon, name, opens]) => (
                <Tile
                  key={name}
                  icon={icon}
                  title={name}
                  onPress={typeof opens === 'function' ? opens : () => navigation.navigate('BookKeepingStack', opens)}
                />
              ))}
            </View>
          </View>
        ))}
      </View>
      <ReorderVouchersModal isModalVisible={isReordering} onModalClose={() => setIsReordering(false)} />
    </MainPageLayout>
  );
});

/**
 * The width of 33.33% puts three tiles in a row: three make 99.99%, whereas rounding up to 33.34%
 * would make 100.02% and push the third onto the next line. A group of eight thus fills two rows
 * and leaves two tiles in a third. The padding sits on the outer view, so the gap belongs to the
 * tile's share of the width and not to its pressable area.
 */
const Tile = observer(function Tile({ icon, title, onPress }: { icon: IconName; title: string; onPress: () => void }) {
  // The colours are read inside an observer, so a change of theme redraws each tile even when its
  // props stay the same.
  const { border, major } = preferencesStore.NEWCOLORS;
  return (
    <View style={{ width: '33.33%', padding: 4 }}>
      <Pressable
        accessibilityRole="button"
        onPress={onPress}
        style={({ pressed }) => ({
          flex: 1,
          minHeight: 88,
          alignItems: 'center',
          gap: 8,
          paddingHorizontal: 4,
          paddingVertical: 12,
          borderWidth: 1,
          borderRadius: 16,
          borderColor: border,
          backgroundColor: major,
          opacity: pressed ? 0.5 : 1,
        })}
      >
        <AppIcon name={icon} size={24} />
        <AppText style={{ fontSize: 12, textAlign: 'center' }}>{title}</AppText>
      </Pressable>
    </View>
  );
});
