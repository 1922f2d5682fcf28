import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { hasWrongCount, type ItemLine } from '@/features/gateway/links/writing/itemLines';
import { RemovableGroup } from '@/features/gateway/links/writing/RemovableGroup';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { Heading } from '@/ui/text/Heading';

interface EditedItemsProps {
  lines: readonly ItemLine[];
  setLines: (lines: ItemLine[]) => void;
}

/** The items that a link sells already: what they are called there, and how many of each. */
export function EditedItems({ lines, setLines }: EditedItemsProps) {
  const { t } = useTranslation();
  if (!lines.length) return null;
  const change = (place: number, field: Partial<ItemLine>) =>
    setLines(lines.map((one, index) => (index === place ? { ...one, ...field } : one)));
  return (
    <View>
      <Heading size={14}>{t('ITEMS_IN_PAYMENT_LINK')}</Heading>
      {lines.map((line, place) => (
        <RemovableGroup
          key={place}
          name={line.title}
          onRemove={() => setLines(lines.filter((_, index) => index !== place))}
        >
          <FloatingLabelInput
            placeholder={t('title')}
            value={line.title}
            onChangeText={(text) => change(place, { title: text })}
          />
          <FloatingLabelInput
            placeholder={t('COUNT')}
            keyboardType="decimal-pad"
            value={line.count}
            onChangeText={(text) => change(place, { count: text })}
            hasError={hasWrongCount([line])}
            errorText={t('largeNumberError')}
          />
        </RemovableGroup>
      ))}
    </View>
  );
}
