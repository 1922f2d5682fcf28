import type { InvoiceItem } from '@/api/invoices';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useResolveItemUnit } from '@/features/items/shared/units/useItemUnits';
import { figureText } from '@/ui/fields/typedAmount';
import { AppText } from '@/ui/text/AppText';
import { DetailCard } from './DetailCard';

interface MovedGoodsProps {
  /** The lines of which something was sent, or came back. */
  lines: (Pick<InvoiceItem, 'name' | 'comment' | 'unit'> & { moved: number })[];
}

/** Which goods a delivery or a return consists of. */
export function MovedGoods({ lines }: MovedGoodsProps) {
  const { t } = useTranslation();
  const resolveUnit = useResolveItemUnit();
  return lines.map(({ name, comment, unit, moved }, index) => (
    <DetailCard key={index} title={[name, comment].filter(Boolean).join(' - ')}>
      <AppText>{`${figureText(moved)} ${unit ? resolveUnit(unit) : t('QTY')}`}</AppText>
    </DetailCard>
  ));
}
