import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { drawText } from '@/ui/text/AppText';

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  facts: { flex: 1, gap: 4 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, fontSize: 14, lineHeight: 22, fontWeight: '700' },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  voided: { textDecorationLine: 'line-through' },
});

export const cardLine = styles.line;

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
    <View style={styles.head}>
      <Badge size={iconBox} radius={10} fill={isVoided ? 'white' : preferencesStore.NEWCOLORS.lightLandlingGreen}>
        <AppIcon name={icon} size={24} isBlack />
      </Badge>
      <View style={styles.facts}>
        <View style={styles.title}>
          {drawText({ numberOfLines: 1, style: styles.name, children: name })}
          {marks}
        </View>
        <View style={cardLine}>{children}</View>
      </View>
    </View>
  );
});

interface InvoiceNumberProps {
  number: string;
  isVoided?: boolean;
}

export const InvoiceNumber = observer(function InvoiceNumber({ number, isVoided }: InvoiceNumberProps) {
  return drawText({ style: isVoided && styles.voided, children: number });
});
