import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { InvoiceMark } from '@/features/figures/invoiceState';
import { Palette } from '@/ui/look/Palette';
import { StatePill } from './StatePill';

type Mark = InvoiceMark | 'HAS_RETURNS';

const fills: Partial<Record<Mark, string>> = {
  paid: Palette.primaryDark,
  PARTIAL_PAYMENT: Palette.successLight,
  UNPAID: Palette.errorLight,
  overdue: Palette.warningLight,
  NOT_DELIVERED: Palette.secondaryLighter,
  PARTIALLY_DELIVERED: Palette.secondaryLighter,
  DELIVERED: Palette.secondaryLighter,
};

/** What can be said about an invoice, in pills that share the row; one alone takes half of it. */
export const InvoiceStateChips = observer(function InvoiceStateChips({ marks }: { marks: readonly Mark[] }) {
  const { t } = useTranslation();
  const { errorRed } = preferencesStore.NEWCOLORS;
  return (
    <View style={{ flexDirection: 'row', gap: 8 }}>
      {marks.map((mark) => {
        const fill = fills[mark];
        return (
          <StatePill
            key={mark}
            text={t(mark)}
            fill={fill ?? errorRed}
            isStrong={!fill}
            style={{ flex: 1, maxWidth: '50%' }}
          />
        );
      })}
    </View>
  );
});
