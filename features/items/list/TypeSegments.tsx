import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

const TYPES = ['ALL', 'PRODUCT', 'SERVICE'] as const;

interface TypeSegmentsProps {
  selected: string;
  onSelect: (type: string) => void;
}

/** Chooses the type of items in one bar. */
export const TypeSegments = observer(function TypeSegments({ selected, onSelect }: TypeSegmentsProps) {
  const { t } = useTranslation();
  const { border, minor } = preferencesStore.NEWCOLORS;
  return (
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel={t('type')}
      style={{ flexDirection: 'row', overflow: 'hidden', borderWidth: 1, borderRadius: 10, borderColor: border }}
    >
      {TYPES.map((type, index) => {
        const isSelected = type === selected;
        return (
          <Pressable
            key={type}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => onSelect(type)}
            style={{
              flex: 1,
              minHeight: 46,
              alignItems: 'center',
              justifyContent: 'center',
              borderStartWidth: index ? 1 : 0,
              borderColor: border,
              backgroundColor: isSelected ? Palette.primary : undefined,
            }}
          >
            <AppText style={{ fontWeight: '500', color: isSelected ? Palette.neutralDarkest : minor }}>
              {t(type)}
            </AppText>
          </Pressable>
        );
      })}
    </View>
  );
});
