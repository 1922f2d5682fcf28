/*
 * Turns a list of marks into a row of equally wide, translated pills. The caller decides which
 * marks apply and in what order; the table of fills here decides only their look.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import type { InvoiceMark } from './invoiceState';

/**
 * Returns are no invoice mark of their own in InvoiceMark, so they are added here.
 */
type Mark = InvoiceMark | 'HAS_RETURNS';

/**
 * Partial on purpose of use: a mark without an entry, such as HAS_RETURNS, is drawn as a warning
 * in red with bold white text. A new mark gets that look until it is given a fill.
 */
const fills: Partial<Record<Mark, string>> = {
  paid: Palette.primaryDark,
  PARTIAL_PAYMENT: Palette.successLight,
  UNPAID: Palette.errorLight,
  overdue: Palette.warningLight,
  NOT_DELIVERED: Palette.secondaryLighter,
  PARTIALLY_DELIVERED: Palette.secondaryLighter,
  DELIVERED: Palette.secondaryLighter,
};

/** What can be said about an invoice, in pills that share the row. */
export const InvoiceStateChips = observer(function InvoiceStateChips({ marks }: { marks: readonly Mark[] }) {
  const { t } = useTranslation();
  const { errorRed } = preferencesStore.NEWCOLORS;
  return (
    <View style={{ flexDirection: 'row', gap: 8 }}>
      {marks.map((mark) => {
        // This one lookup settles background and text together, so dark text never lands on the
        // red. The mark is also the React key, so it may occur only once in a list.
        const fill = fills[mark];
        return (
          <View
            key={mark}
            style={{
              flex: 1,
              justifyContent: 'center',
              paddingVertical: 4,
              paddingHorizontal: 6,
              borderRadius: 100,
              backgroundColor: fill ?? errorRed,
            }}
          >
            <AppText
              style={{
                fontSize: 10,
                textAlign: 'center',
                ...(fill ? { color: Palette.neutralDarkest } : { color: 'white', fontWeight: '700' }),
              }}
            >
              {t(mark)}
            </AppText>
          </View>
        );
      })}
    </View>
  );
});
