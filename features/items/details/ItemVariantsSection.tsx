import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useWindowDimensions } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { getOptionsString } from '@/features/items/shared/itemLabels';
import type { ItemRecord } from '@/features/items/shared/itemRecord';
import { PageTabs } from '@/ui/tabs/PageTabs';
import { AppText } from '@/ui/text/AppText';
import { ItemFigureRows } from './ItemFigureRows';

interface ItemVariantsSectionProps {
  /** At least one. */
  availableVariants: NonNullable<ItemRecord['availableVariants']>;
  itemData: ItemRecord;
}

/** The variants of an item, one of them with its prices and its stock. */
export const ItemVariantsSection = observer(function ItemVariantsSection({
  availableVariants,
  itemData,
}: ItemVariantsSectionProps) {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  // In drafts, variants have no id yet.
  const variants = availableVariants.map((variant, index) => ({ ...variant, id: variant.id ?? String(index) }));
  const [selectedId, setSelectedId] = useState(variants[0].id);
  const selected = variants.find(({ id }) => id === selectedId) ?? variants[0];
  const properties = Object.keys(variants[0].variantInfo)
    .map((name) => t(name))
    .filter(Boolean);
  return (
    <>
      {properties.length > 0 ? (
        <AppText style={{ fontSize: 14, fontWeight: '700' }}>
          {[t('VARIANTS_BASED_ON'), properties.join(' و ')].join(' ')}
        </AppText>
      ) : null}
      <PageTabs
        minTabWidth={width / 3}
        tabs={variants.map(({ id, variantInfo }) => ({ name: id, label: getOptionsString(variantInfo) ?? '' }))}
        activeName={selected.id}
        onSelect={setSelectedId}
      />
      <ItemFigureRows itemData={itemData} selectedVariant={selected} />
    </>
  );
});
