import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { InvoiceMark } from '@/features/figures/invoiceState';
import { invoiceMarks } from '@/features/states/invoiceMarks';
import { StatePill } from '@/ui/text/StatePill';

/** What can be said about an invoice, in pills that share the row; one alone takes half of it. */
export function InvoiceStateChips({ marks }: { marks: readonly InvoiceMark[] }) {
  const { t } = useTranslation();
  return (
    <View style={{ flexDirection: 'row', gap: 8 }}>
      {marks.map((mark) => (
        <StatePill key={mark} text={t(mark)} look={invoiceMarks[mark].look} style={{ flex: 1, maxWidth: '50%' }} />
      ))}
    </View>
  );
}
