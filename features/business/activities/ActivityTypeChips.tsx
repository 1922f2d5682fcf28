import { observer } from 'mobx-react-lite';
import { Pressable, ScrollView, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { ACTIVITY_TYPES, type ActivityType } from './useActivityLogs';

interface ActivityTypeChipsProps {
  selected: ActivityType;
  onSelect: (kind: ActivityType) => void;
  /** Shown on the selected chip unless it is 0. */
  count: number;
}

/** Chooses the kind of record whose activity is listed. */
export const ActivityTypeChips = observer(function ActivityTypeChips({
  selected,
  onSelect,
  count,
}: ActivityTypeChipsProps) {
  const { t } = useTranslation();
  const { border, major, minor } = preferencesStore.NEWCOLORS;
  const text = { fontSize: 12, fontWeight: '500' } as const;
  return (
    <ScrollView
      horizontal
      accessibilityRole="tablist"
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0, flexShrink: 0 }}
      contentContainerStyle={{ gap: 8, paddingHorizontal: 16, paddingVertical: 8 }}
    >
      {ACTIVITY_TYPES.map((kind) => {
        const isSelected = kind === selected;
        return (
          <Pressable
            key={kind}
            accessibilityRole="tab"
            aria-selected={isSelected}
            onPress={() => onSelect(kind)}
            style={{ height: 44, justifyContent: 'center' }}
          >
            <View
              style={{
                height: 36,
                flexDirection: 'row',
                alignItems: 'center',
                gap: 8,
                paddingStart: 16,
                paddingEnd: isSelected && count > 0 ? 4 : 16,
                borderWidth: isSelected ? 0 : 1,
                borderRadius: 18,
                borderColor: border,
                backgroundColor: isSelected ? Palette.primary : undefined,
              }}
            >
              <AppText style={[text, { color: isSelected ? Palette.neutralDarkest : minor }]}>{t(kind)}</AppText>
              {isSelected && count > 0 ? (
                <View
                  style={{
                    minWidth: 28,
                    height: 28,
                    alignItems: 'center',
                    justifyContent: 'center',
                    paddingHorizontal: 6,
                    borderRadius: 14,
                    backgroundColor: minor,
                  }}
                >
                  <AppText style={[text, { color: major }]}>{count}</AppText>
                </View>
              ) : null}
            </View>
          </Pressable>
        );
      })}
    </ScrollView>
  );
});
