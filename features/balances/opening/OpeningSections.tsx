/*
 * Draws the opening balance as a summary card followed by assets, liabilities and equity. Each
 * section has one row for each of its kinds, a row for whatever belongs to no kind, and a total.
 * The figures are derived from the voucher lines on each render, so nothing here needs to be kept
 * in step with them. Pressing a row only reports its kind to the parent, which opens the window
 * for it.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { VoucherItem } from '@/api/vouchers';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { Card } from '@/ui/cards/Card';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { successColour } from '@/ui/look/successColour';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import {
  allKinds,
  balanceBesideKinds,
  balanceOfKind,
  openingKinds,
  openingTotal,
  type OpeningAccounts,
  type OpeningKind,
} from './openingLines';

interface OpeningSectionsProps {
  lines: readonly VoucherItem[];
  accounts: OpeningAccounts;
  /** Every row can be opened; otherwise only the owners. */
  isDraft: boolean;
  /**
   * Called with the kind of the pressed row. Without a draft only the owners' row can call it,
   * because their window merely shows amounts.
   */
  onOpen: (kind: OpeningKind) => void;
}

/**
 * The order here is the order on the screen. The section names must match those in openingKinds,
 * as they select the kinds and the totals, and as const keeps them and the text keys as literal
 * types.
 */
const sections = [
  { section: 'assets', title: 'ASSETS', total: 'OPENING_ASSET_TOTAL', colour: successColour },
  {
    section: 'liabilities',
    title: 'LIABILITY',
    total: 'OPENING_LIABILITY_TOTAL',
    // A function, so that the colour is read while the observer component renders and follows a
    // change of the observable colours. A plain value would be fixed when the module loads.
    colour: () => preferencesStore.NEWCOLORS.errorRed,
  },
  { section: 'equity', title: 'EQUITY', total: 'OPENING_EQUITY_TOTAL', colour: () => Palette.warning },
] as const;

/** The balance sheet with which a year opens. */
export const OpeningSections = observer(function OpeningSections({
  lines,
  accounts,
  isDraft,
  onOpen,
}: OpeningSectionsProps) {
  const { t } = useTranslation();
  return (
    <>
      <Card style={{ gap: 12, padding: 16 }}>
        <View style={{ flexDirection: 'row', gap: 16 }}>
          <Total title="EQUITIES" colour={successColour()}>
            {openingTotal(lines, 'equity')}
          </Total>
          <Total title="LIABILITIES" colour={preferencesStore.NEWCOLORS.errorRed}>
            {openingTotal(lines, 'liabilities')}
          </Total>
        </View>
        <View style={{ flexDirection: 'row' }}>
          <Total title="ASSETS">{openingTotal(lines, 'assets')}</Total>
        </View>
      </Card>
      {sections.map(({ section, title, total, colour }) => (
        <View key={section} style={{ gap: 8 }}>
          <Heading size={14}>{t(title)}</Heading>
          <View style={{ paddingHorizontal: 12, borderWidth: 1, borderRadius: 10, borderColor: colour() }}>
            {allKinds
              .filter((kind) => openingKinds[kind].section === section)
              .map((kind) => (
                <Row
                  key={kind}
                  title={t(openingKinds[kind].title)}
                  amount={balanceOfKind(lines, kind, accounts)}
                  onPress={isDraft || kind === 'owner' ? () => onOpen(kind) : undefined}
                />
              ))}
            <OtherRow amount={balanceBesideKinds(lines, section, accounts)} />
            <Row isTotal title={t(total)} amount={openingTotal(lines, section)} />
          </View>
        </View>
      ))}
    </>
  );
});

/** Shows the rest, so that the rows add up to the total. */
const OtherRow = observer(function OtherRow({ amount }: { amount: number }) {
  // An amount of 0 shows no row. With a section total of 1000 and kinds of 700 and 250, this row
  // shows the remaining 50.
  const { t } = useTranslation();
  return amount ? <Row title={t('OTHER')} amount={amount} /> : null;
});

const Total = observer(function Total({
  title,
  colour,
  children,
}: {
  /**
   * A text key, which Total translates itself. Row differs in this and takes finished text.
   */
  title: TextKey;
  /**
   * Left out for the assets, which keep the text's usual colour.
   */
  colour?: string;
  children: number;
}) {
  const { t } = useTranslation();
  return (
    <View style={{ flex: 1, gap: 4 }}>
      <AppText style={{ fontSize: 12 }}>{t(title)}</AppText>
      <CurrencyText isFitted style={[{ fontSize: 14, fontWeight: '700' }, colour ? { color: colour } : null]}>
        {children}
      </CurrencyText>
    </View>
  );
});

interface RowProps {
  title: string;
  amount: number;
  isTotal?: boolean;
  /**
   * Its presence decides whether the row acts as a button. Without it the row is disabled and has
   * neither the button role nor the arrow.
   */
  onPress?: () => void;
}

const Row = observer(function Row({ title, amount, isTotal, onPress }: RowProps) {
  // Shared by the title and the amount, so that both turn bold together in the row of the total.
  const weight = { fontSize: 14, fontWeight: isTotal ? '700' : '400' } as const;
  return (
    <Pressable
      accessibilityRole={onPress ? 'button' : undefined}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => ({
        minHeight: 48,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 8,
        borderTopWidth: isTotal ? 1 : 0,
        borderColor: preferencesStore.NEWCOLORS.border,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <AppText style={[weight, { flexShrink: 1 }]}>{title}</AppText>
      <View style={{ flex: 1, alignItems: 'flex-end' }}>
        <CurrencyText isFitted style={weight}>
          {amount}
        </CurrencyText>
      </View>
      {onPress ? <AppIcon name={isRtl() ? 'chevron-left' : 'chevron-right'} size={16} /> : null}
    </Pressable>
  );
});
