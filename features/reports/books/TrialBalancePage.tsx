/*
 * Shows the accounts at one level of the trial balance as a list of cards, with a total card fixed
 * below it, and offers them as a document and as a sheet. Cards and total come from the same rows,
 * while the exports start again from the general types with the same level and columns. Amounts
 * travel as arrays in the order of trialAmountKeys, from the rows through AmountCard to the
 * document, so that order must be the same throughout.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { TrialBalanceNode } from '@/api/accountingReports';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { labelsOf } from '@/features/reports/documents/labels';
import type { NumberLook } from '@/features/reports/documents/figures';
import { plainCell, type AmountCell } from '@/features/reports/documents/frame';
import { ReportExportBar } from '@/features/reports/output/ReportExportBar';
import { useDocumentLook } from '@/features/reports/output/useDocumentLook';
import { List } from '@/ui/lists/List';
import { AppText } from '@/ui/text/AppText';
import { FittedText } from '@/ui/text/FittedText';
import { Loading } from '@/ui/waiting/Loading';
import { shownAmounts } from './accountReport';
import {
  TrialBalanceFourColHtml,
  trialBalanceLabels,
  TrialBalanceTwoColHtml,
  type TrialBalanceFilters,
} from './TrialBalanceHtml';
import {
  amountsOf,
  rowsOfLevel,
  totalsOfRows,
  trialAmountKeys,
  trialBalanceSheet,
  type ReportLevel,
} from './trialBalanceRows';

interface TrialBalancePageProps {
  /** With their names in the words of the business. */
  generalTypes: readonly TrialBalanceNode[];
  level: ReportLevel;
  isTwoCols: boolean;
  /**
   * The period and the filters are merely passed to the document. Nothing is selected by them
   * here, so the general types must already have been fetched for them.
   */
  from: number | null;
  to: number | null;
  filters: TrialBalanceFilters;
}

/** The accounts of a level with their total, and the ways to hand them on. */
export const TrialBalancePage = observer(function TrialBalancePage({
  generalTypes,
  level,
  isTwoCols,
  from,
  to,
  filters,
}: TrialBalancePageProps) {
  const { t } = useTranslation();
  const look = useDocumentLook();
  // The list and the total both need the number settings from the look, so nothing is drawn before
  // it is there. The hooks stay above this return.
  if (!look) return <Loading />;

  const { settings, language, font, business } = look;
  const rows = rowsOfLevel(generalTypes, level);
  // Taken from the rows of the chosen level alone, so that amounts of parent and child accounts
  // aren't added together.
  const totals = totalsOfRows(rows);
  // A function, so that drawing the list doesn't also write the document.
  const writeHtml = () => {
    const build = isTwoCols ? TrialBalanceTwoColHtml : TrialBalanceFourColHtml;
    const labels = labelsOf(...trialBalanceLabels);
    // Takes the general types and not `rows`, since the document makes a part for each general
    // type, even for one without accounts at this level.
    return build(generalTypes, labels, ...totals, settings, language, font, level, business, from, to, filters);
  };
  return (
    <>
      <List
        // Focusable, so that keys can scroll the list, whose cards have no buttons.
        tabIndex={0}
        accessibilityLabel={t(level)}
        // A new key, so that another level starts at its top.
        key={level}
        data={rows}
        keyExtractor={(_, place) => String(place)}
        renderItem={({ item }) => <AccountCard account={item} settings={settings} isTwoCols={isTwoCols} />}
        style={{ flex: 1 }}
        contentContainerStyle={{ gap: 8, paddingHorizontal: 16, paddingBottom: 16 }}
      />
      <AmountCard
        isTotal
        title={t('TOTAL')}
        amounts={totals.map((amount) => plainCell(amount, settings))}
        isTwoCols={isTwoCols}
      />
      <ReportExportBar
        name={t('TRIAL_BALANCE')}
        sheetName="trial balance"
        writeHtml={writeHtml}
        writeRows={() => trialBalanceSheet(generalTypes, level, isTwoCols)}
      />
    </>
  );
});

interface AccountCardProps {
  account: TrialBalanceNode;
  settings: NumberLook;
  isTwoCols: boolean;
}

/** Given the account itself, so that it isn't drawn again when others come into sight. */
const AccountCard = observer(function AccountCard({ account, settings, isTwoCols }: AccountCardProps) {
  // The amounts are worked out inside the card, so they are made for an account when its card is
  // drawn and not for the whole level beforehand.
  return (
    <AmountCard
      title={`${account.slug} - ${account.name}`}
      amounts={amountsOf(account, settings)}
      isTwoCols={isTwoCols}
    />
  );
});

interface AmountCardProps {
  title: string;
  /**
   * The full set in the order of trialAmountKeys; the card itself cuts it down when two columns
   * are wanted.
   */
  amounts: readonly AmountCell[];
  isTwoCols: boolean;
  isTotal?: boolean;
}

/** What has moved on an account and what is left on it, each amount under its name. */
const AmountCard = observer(function AmountCard({ title, amounts, isTwoCols, isTotal }: AmountCardProps) {
  const { t } = useTranslation();
  const { border, darkGray, errorRed, major, neutralBody } = preferencesStore.NEWCOLORS;
  // Names and amounts are cut by the same function with the same flag, so the name at a place
  // belongs to the amount at that place. Cutting one of them otherwise would put amounts under
  // wrong names.
  const names = shownAmounts(trialAmountKeys, isTwoCols);
  // The total lies outside the list's padding, so its 28 at the sides make up for the list's 16
  // and a card's 12. Its amounts thus line up with those of the cards, but for the border of 1.
  return (
    <View
      style={[
        { gap: 6, paddingHorizontal: 12, paddingVertical: 10, borderColor: border },
        isTotal
          ? { paddingHorizontal: 28, borderTopWidth: 1, backgroundColor: neutralBody }
          : { borderWidth: 1, borderRadius: 16, backgroundColor: major },
      ]}
    >
      <AppText style={{ fontWeight: '700' }}>{title}</AppText>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', rowGap: 4 }}>
        {shownAmounts(amounts, isTwoCols).map(({ text, isNegative }, place) => (
          <View key={names[place]} style={{ width: '50%', paddingEnd: 4 }}>
            <AppText style={{ fontSize: 10, color: darkGray }}>{t(names[place])}</AppText>
            <FittedText showText style={{ fontWeight: '500', ...(isNegative && { color: errorRed }) }}>
              {text}
            </FittedText>
          </View>
        ))}
      </View>
    </View>
  );
});
