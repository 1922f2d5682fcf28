import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { AppText } from '@/ui/text/AppText';

export const cardLine = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  columnGap: 8,
} as const;

interface InvoiceCardHeadProps {
  /** The sign of its kind; an invoice's when left out. */
  icon?: IconName;
  /** The side of the sign's square. */
  iconBox?: number;
  name?: string;
  isVoided?: boolean;
  /** At the end of the name. */
  marks?: ReactNode;
  /** Below the name. */
  children: ReactNode;
}

/** The upper half of a document's card: its sign, its customer, and a line about it. */
export const InvoiceCardHead = observer(function InvoiceCardHead({
  icon = 'invoice',
  iconBox = 44,
  name,
  isVoided,
  marks,
  children,
}: InvoiceCardHeadProps) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
      <Badge size={iconBox} radius={10} fill={isVoided ? 'white' : preferencesStore.NEWCOLORS.lightLandlingGreen}>
        <AppIcon name={icon} size={24} isBlack />
      </Badge>
      <View style={{ flex: 1, gap: 4 }}>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
          <AppText numberOfLines={1} style={{ flex: 1, fontSize: 14, lineHeight: 22, fontWeight: '700' }}>
            {name}
          </AppText>
          {marks}
        </View>
        <View style={cardLine}>{children}</View>
      </View>
    </View>
  );
});

export function InvoiceNumber({ number, isVoided }: { number: string; isVoided?: boolean }) {
  return <AppText style={{ textDecorationLine: isVoided ? 'line-through' : 'none' }}>{number}</AppText>;
}
