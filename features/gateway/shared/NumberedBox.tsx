import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { Panel } from '@/ui/cards/Panel';
import { Badge } from '@/ui/icons/Badge';
import { Palette } from '@/ui/look/Palette';
import { AppText } from '@/ui/text/AppText';

interface NumberedBoxProps {
  number: number;
  text: string;
  /** What there is to do, or that it is done. */
  children: ReactNode;
}

/** One of several things to do, in a frame with its number. */
export const NumberedBox = observer(function NumberedBox({ number, text, children }: NumberedBoxProps) {
  return (
    <Panel style={{ gap: 12 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <Badge size={32} fill={Palette.primaryLighter}>
          <AppText style={{ fontWeight: '700', color: Palette.neutralDarkest }}>{number}</AppText>
        </Badge>
        <AppText style={{ flex: 1 }}>{text}</AppText>
      </View>
      {children}
    </Panel>
  );
});
