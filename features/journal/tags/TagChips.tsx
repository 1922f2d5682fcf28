import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import type { TagDefinition, TagValue } from '@/api/analyticalTags';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { RetryRow } from '@/ui/lists/RetryRow';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { isTagValueActive, useTagDefinitionsFromStore } from './tagDefinitionQueries';

interface TagChipsProps {
  isSelected: (value: TagValue, definition: TagDefinition) => boolean;
  onToggle: (value: TagValue, definition: TagDefinition) => void;
}

/** The selected business's tags that are switched on, any number of which can be chosen. Mount it while it is to be seen. */
export const TagChips = observer(function TagChips({ isSelected, onToggle }: TagChipsProps) {
  const { t } = useTranslation();
  const { border, major, minor } = preferencesStore.NEWCOLORS;
  const { tagDefinitions, isLoading, hasFailed, refetch } = useTagDefinitionsFromStore();
  if (isLoading) return <Loading small />;
  if (hasFailed) return <RetryRow text={t('TAGS_NOT_LOADED')} onRetry={() => void refetch()} />;
  if (tagDefinitions.length === 0) return <AppText style={{ color: minor }}>{t('NO_TAG_DEFINITIONS')}</AppText>;

  return (
    <View style={{ gap: 16 }}>
      {tagDefinitions.map((definition) => {
        const values = (definition.tagValues ?? []).filter(isTagValueActive);
        if (values.length === 0) return null;
        return (
          <View key={definition._id}>
            <AppText style={{ fontWeight: '500' }}>{definition.name}</AppText>
            <View style={{ flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 }}>
              {values.map((value) => {
                const isChosen = isSelected(value, definition);
                return (
                  <Pressable
                    key={value._id}
                    accessibilityRole="checkbox"
                    aria-checked={isChosen}
                    aria-label={value.name}
                    onPress={() => onToggle(value, definition)}
                    style={{ minHeight: 44, minWidth: 44, maxWidth: '100%', justifyContent: 'center' }}
                  >
                    <View
                      style={{
                        paddingVertical: 6,
                        paddingHorizontal: 16,
                        borderWidth: 1,
                        borderRadius: 18,
                        borderColor: isChosen ? Palette.primary : border,
                        backgroundColor: isChosen ? Palette.primary : major,
                      }}
                    >
                      <AppText style={{ fontSize: 12, color: isChosen ? Palette.neutralDarkest : minor }}>
                        {value.name}
                      </AppText>
                    </View>
                  </Pressable>
                );
              })}
            </View>
          </View>
        );
      })}
    </View>
  );
});
