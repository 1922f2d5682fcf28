import { useTranslation } from '@/core/translations/LanguageProvider';
import type { DocumentFigures } from '@/features/figures/documentFigures';
import { figureText } from '@/ui/fields/typedAmount';
import { ChargeRow } from './DetailCard';

/** The VAT on the whole bill, which comes on top of that of the items. */
export function BillVatRow({ billVat, billRate }: Pick<DocumentFigures, 'billVat' | 'billRate'>) {
  const { t } = useTranslation();
  return <ChargeRow title={`${t('OVERALL_BILL_VAT')} ${figureText(billRate)}%`} value={billVat} />;
}
