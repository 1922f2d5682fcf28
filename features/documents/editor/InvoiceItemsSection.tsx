/*
 * Lists a document's lines, with a button for choosing more and a foot with their count and total.
 * The lines belong to the parent: deleting hands it a new array, while editing just tells it an
 * index. The arrays shares and totals are read by the same index as items, so the three must agree
 * in order and length.
 */
import { useDeferredValue } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { VatAccount } from '@/api/registers';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { sumOf } from '@/features/figures/documentFigures';
import { invoiceItemsCount } from '@/features/figures/linePrices';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { IconTitleButton } from '@/ui/buttons/IconTitleButton';
import { figureText } from '@/ui/fields/typedAmount';
import { AppText } from '@/ui/text/AppText';
import type { FormLine } from './formLine';
import { InvoiceItemRow } from './InvoiceItemRow';
import { SectionTitle } from './SectionTitle';

interface InvoiceItemsSectionProps {
  items: FormLine[];
  vatList: readonly VatAccount[];
  /** Each line's part of the document's discount. */
  shares: readonly number[];
  /** What each line comes to once the discount is off, with its VAT. */
  totals: readonly number[];
  isPurchase: boolean;
  /**
   * Gets the whole list that remains, not the line that went.
   */
  onItemsChange: (items: FormLine[]) => void;
  onOpenItemSelectModal: () => void;
  onEditItem: (index: number) => void;
}

/** The document's lines. They are changed in a window of their own. */
export const InvoiceItemsSection = observer(function InvoiceItemsSection({
  items,
  vatList,
  shares,
  totals,
  isPurchase,
  onItemsChange,
  onOpenItemSelectModal,
  onEditItem,
}: InvoiceItemsSectionProps) {
  const { t } = useTranslation();
  // The rows are memoized, and a new function at each drawing would make them all redraw.
  const handleEditItem = useLatestCallback(onEditItem);
  // Deletes by place: from A, B, C the index 1 leaves A and C. The result is a new array, and the
  // parent's own stays as it was.
  const handleDeleteItem = useLatestCallback((index: number) =>
    onItemsChange(items.filter((_, place) => place !== index)),
  );
  // The key is the lineId and not the index, so that after a deletion the rows behind keep their
  // own state, such as an unfolded calculation, instead of taking over a neighbour's.
  const rows = items.map((item, index) => (
    <InvoiceItemRow
      key={item.lineId}
      item={item}
      index={index}
      vatList={vatList}
      invoiceDiscountShare={shares[index]}
      total={totals[index]}
      isPurchase={isPurchase}
      onEdit={handleEditItem}
      onDelete={handleDeleteItem}
    />
  ));
  // The document's discount changes all rows. Deferred, so that typing it stays quick.
  const shownRows = useDeferredValue(rows);
  // Count and total come from the current props and not from the deferred rows, so for a moment
  // they can be ahead of the rows above them.
  return (
    <View style={{ gap: 12 }}>
      <SectionTitle title={t('ITEMS')} description={items.length ? t('ITEMS_DESCRIPTION') : undefined} />
      {shownRows}
      <IconTitleButton icon="search" title={t('SELECT_ITEMS')} onPress={onOpenItemSelectModal} />
      <View
        style={{
          flexDirection: 'row',
          flexWrap: 'wrap',
          justifyContent: 'space-between',
          gap: 8,
          padding: 12,
          borderRadius: 10,
          backgroundColor: preferencesStore.NEWCOLORS.neutralBody,
        }}
      >
        <AppText>{`${t('TOTAL_COUNT')}: ${figureText(invoiceItemsCount(items))}`}</AppText>
        <View style={{ flexDirection: 'row', gap: 4 }}>
          <AppText>{`${t('TOTAL_PRICE')}:`}</AppText>
          <CurrencyText style={{ fontWeight: '700' }}>{sumOf(totals)}</CurrencyText>
        </View>
      </View>
    </View>
  );
});
