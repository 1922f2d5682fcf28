import type { InvoiceItem } from '@/api/invoices';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useResolveItemUnit } from '@/features/items/shared/units/useItemUnits';
import { figureText } from '@/ui/fields/typedAmount';
import { AppText } from '@/ui/text/AppText';
import { DetailCard } from './DetailCard';
import { LineName } from './LineName';

interface MovedGoodsProps {
  /** The lines of which something was sent, or came back. */
  lines: (Omit<InvoiceItem, 'quantity'> & { moved: number })[];
}

/** Which goods a delivery or a return consists of. */
export function MovedGoods({ lines }: MovedGoodsProps) {
  const { t } = useTranslation();
  const resolveUnit = useResolveItemUnit();
  return lines.map((line, index) => (
    <DetailCard key={index} title={<LineName line={line} isHeading />}>
      <AppText>{`${figureText(line.moved)} ${line.unit ? resolveUnit(line.unit) : t('QTY')}`}</AppText>
    </DetailCard>
  ));
}
