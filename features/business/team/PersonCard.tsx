import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { Panel } from '@/ui/cards/Panel';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { AppText } from '@/ui/text/AppText';

interface PersonCardProps {
  name: string;
  role: string | undefined;
  /** What can be done with the person. */
  actions: ReactNode;
  /** Stands under the line. */
  children: ReactNode;
}

/** Somebody of the team, or invited to it. */
export const PersonCard = observer(function PersonCard({ name, role, actions, children }: PersonCardProps) {
  const { t } = useTranslation();
  const { border, neutralBody, neutralDarker } = preferencesStore.NEWCOLORS;
  return (
    <Panel style={{ padding: 0 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 }}>
        <Badge size={53} radius={12} fill={neutralBody}>
          <AppIcon name="user-fill" size={24} />
        </Badge>
        <View style={{ flex: 1, gap: 4 }}>
          <AppText numberOfLines={1} style={{ fontSize: 14, fontWeight: '500' }}>
            {name}
          </AppText>
          <AppText numberOfLines={1} style={{ fontSize: 12, color: neutralDarker }}>
            {t(role)}
          </AppText>
        </View>
        <View style={{ flexDirection: 'row' }}>{actions}</View>
      </View>
      <View
        style={{
          flexDirection: 'row',
          flexWrap: 'wrap',
          justifyContent: 'space-between',
          gap: 8,
          marginHorizontal: 16,
          paddingVertical: 12,
          borderTopWidth: 1,
          borderColor: border,
        }}
      >
        {children}
      </View>
    </Panel>
  );
});
