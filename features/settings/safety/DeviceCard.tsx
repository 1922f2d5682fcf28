import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Panel } from '@/ui/cards/Panel';
import { AppText } from '@/ui/text/AppText';

interface DeviceCardProps {
  title: string;
  children?: ReactNode;
}

/** A device that is signed in to the account. */
export const DeviceCard = observer(function DeviceCard({ title, children }: DeviceCardProps) {
  return (
    <Panel style={{ gap: 4 }}>
      <AppText numberOfLines={1} style={{ fontSize: 14, fontWeight: '500' }}>
        {title}
      </AppText>
      {children}
    </Panel>
  );
});
