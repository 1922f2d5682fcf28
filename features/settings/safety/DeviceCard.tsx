import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppText } from '@/ui/text/AppText';

interface DeviceCardProps {
  title: string;
  children?: ReactNode;
}

/** A device that is signed in to the account. */
export const DeviceCard = observer(function DeviceCard({ title, children }: DeviceCardProps) {
  const { border } = preferencesStore.NEWCOLORS;
  return (
    <View style={{ padding: 16, gap: 4, borderWidth: 1, borderRadius: 16, borderColor: border }}>
      <AppText numberOfLines={1} style={{ fontSize: 14, fontWeight: '500' }}>
        {title}
      </AppText>
      {children}
    </View>
  );
});
