import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppText } from '@/ui/text/AppText';

interface ActiveFiltersProps {
  /** What each filter in force asks for, already translated. */
  texts: readonly string[];
  /** Left out where another button does it. */
  onClear?: () => void;
}

/** Says above a list why rows are missing, and can bring them back. Nothing while no filter is in force. */
export const ActiveFilters = observer(function ActiveFilters({ texts, onClear }: ActiveFiltersProps) {
  const { t } = useTranslation();
  const { minor, neutralBody } = preferencesStore.NEWCOLORS;
  if (!texts.length) return null;
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 }}>
      <View style={{ flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 }}>
        <AppText style={{ fontSize: 12 }}>{`${t('filters')}:`}</AppText>
        {texts.map((text, place) => (
          <View
            // Two may read the same.
            key={place}
            style={{
              maxWidth: '100%',
              paddingHorizontal: 10,
              paddingVertical: 4,
              borderRadius: 12,
              backgroundColor: neutralBody,
            }}
          >
            <AppText numberOfLines={1} style={{ fontSize: 12 }}>
              {text}
            </AppText>
          </View>
        ))}
      </View>
      {onClear ? (
        <IconButton icon="close-circle" size={20} color={minor} label={t('REMOVE_ALL_FILTERS')} onPress={onClear} />
      ) : null}
    </View>
  );
});
