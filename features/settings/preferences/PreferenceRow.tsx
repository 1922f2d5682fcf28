import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { useInert } from '@/ui/look/useInert';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';

interface PreferenceRowProps {
  icon: IconName;
  title: string;
  description: string;
  /** What is chosen here is being saved. */
  isSaving?: boolean;
  /** Something else is being saved: the control can be seen, but not used. */
  isLocked?: boolean;
  /** The control at the end. */
  children?: ReactNode;
}

/** Something that the user can set about the app. */
export const PreferenceRow = observer(function PreferenceRow({
  icon,
  title,
  description,
  isSaving,
  isLocked = false,
  children,
}: PreferenceRowProps) {
  const { neutralBody, darkGray } = preferencesStore.NEWCOLORS;
  const inert = useInert(isLocked);
  return (
    <View style={{ minHeight: 72, flexDirection: 'row', alignItems: 'center', gap: 12 }}>
      <Badge size={40} radius={12} fill={neutralBody}>
        <AppIcon name={icon} size={24} />
      </Badge>
      <View style={{ flex: 1, gap: 4 }}>
        <AppText style={{ fontSize: 14, fontWeight: '500' }}>{title}</AppText>
        <AppText style={{ fontSize: 12, color: darkGray }}>{description}</AppText>
      </View>
      {isSaving ? (
        <View style={{ width: 44, height: 44 }}>
          <Loading small />
        </View>
      ) : (
        <View {...inert} style={isLocked && { opacity: 0.5, pointerEvents: 'none' }}>
          {children}
        </View>
      )}
    </View>
  );
});
