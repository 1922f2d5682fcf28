import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';
import { HealthDot } from './HealthDot';
import type { GroupedRoles } from './roleGroups';

interface PostingGroupHeaderProps {
  group: GroupedRoles;
  expanded: boolean;
  onToggle: () => void;
}

/** Folds and unfolds a group of roles, and tells how many of them lead nowhere. */
export const PostingGroupHeader = observer(function PostingGroupHeader({
  group: { labelKey, allHealthy, unhealthyCount, totalCount },
  expanded,
  onToggle,
}: PostingGroupHeaderProps) {
  const { t } = useTranslation();
  const { border, errorRed } = preferencesStore.NEWCOLORS;
  return (
    <Pressable
      accessibilityRole="button"
      aria-expanded={expanded}
      onPress={onToggle}
      style={({ pressed }) => ({
        minHeight: 56,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 12,
        paddingHorizontal: 16,
        paddingVertical: 8,
        borderWidth: 1,
        borderRadius: 10,
        borderColor: allHealthy ? border : errorRed,
        backgroundColor: allHealthy ? undefined : Palette.errorLighter,
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <HealthDot isHealthy={allHealthy} />
      <View style={{ flex: 1 }}>
        <AppText style={{ fontSize: 14, fontWeight: '700' }}>{t(labelKey)}</AppText>
        {allHealthy ? null : (
          <AppText style={{ fontSize: 12, color: errorRed }}>{`${unhealthyCount} / ${totalCount}`}</AppText>
        )}
      </View>
      <AppIcon name={expanded ? 'chevron-up' : 'chevron-down'} size={20} />
    </Pressable>
  );
});
