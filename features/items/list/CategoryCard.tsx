/*
 * Draws one category as a card: a heading with its translated title, then a pressable row for each
 * subcategory. The card keeps no state of its own. The current choice comes in as selectedSubCat,
 * and presses go out through onSelect, onExtend and onDelete, so the parent decides what changes.
 * It observes the preferences store, from which its colours come.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { ItemCategory } from '@/api/items';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppText } from '@/ui/text/AppText';

interface CategoryCardProps {
  category: ItemCategory;
  /** Empty while none of this category is chosen. */
  selectedSubCat: string;
  /**
   * Receives the subcategory as the category holds it, not the translated text that the row shows.
   */
  onSelect: (subCategory: string) => void;
  /** Whether the user's role lets them extend and delete it. */
  mayChange: boolean;
  onExtend: () => void;
  onDelete: () => Promise<void>;
}

/** A category with its subcategories, which are what can be chosen. */
export const CategoryCard = observer(function CategoryCard({
  category: { _id, title, subCategories, editable },
  selectedSubCat,
  onSelect,
  mayChange,
  onExtend,
  onDelete,
}: CategoryCardProps) {
  const { t } = useTranslation();
  const { errorRed, major, minor, primary } = preferencesStore.NEWCOLORS;
  const name = t(title);
  // The buttons to extend and delete need an _id, the category's own editable flag and mayChange,
  // all at once. If one is missing, the heading shows the title alone.
  return (
    <View style={{ overflow: 'hidden', borderRadius: 16, backgroundColor: major }}>
      <View style={{ minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 }}>
        <AppText style={{ flex: 1, fontSize: 14, fontWeight: '700' }}>{name}</AppText>
        {_id && editable && mayChange ? (
          <>
            <IconButton icon="plus" label={`${t('addCategory')}, ${name}`} onPress={onExtend} />
            <IconButton icon="delete-circle" ink={errorRed} label={`${t('delete')} ${name}`} onPress={onDelete} />
          </>
        ) : null}
      </View>
      {subCategories.map((subCategory, index) => {
        // Compared by text, not by index. With 'Tea' chosen, a 'Tea' row turns bold white on the
        // primary colour, while a 'Coffee' row keeps the minor colour and no background.
        const isSelected = subCategory === selectedSubCat;
        const ink = isSelected ? 'white' : minor;
        return (
          <Pressable
            // Keyed by index, as titles may repeat.
            key={index}
            accessibilityRole="button"
            aria-current={isSelected}
            onPress={() => onSelect(subCategory)}
            style={({ pressed }) => ({
              minHeight: 44,
              flexDirection: 'row',
              alignItems: 'center',
              gap: 12,
              paddingHorizontal: 16,
              backgroundColor: isSelected ? primary : undefined,
              opacity: pressed ? 0.5 : 1,
            })}
          >
            <View style={{ width: 6, height: 6, borderRadius: 3, backgroundColor: ink }} />
            <AppText style={{ flex: 1, fontSize: 14, color: ink, fontWeight: isSelected ? '700' : '400' }}>
              {t(subCategory)}
            </AppText>
          </Pressable>
        );
      })}
    </View>
  );
});
