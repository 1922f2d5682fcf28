/*
 * Gives the dues with an amount their common look: a coloured header with name, number and icon,
 * and a body that the caller fills. DueCard keeps no state, so whether it is open and what a press
 * does are up to the card that uses it. AmountLine is a labelled amount for such a body.
 */
import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { Panel } from '@/ui/cards/Panel';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';

interface DueCardProps {
  /** Whose document it is. */
  name?: string;
  /**
   * Shown as it is given; the cheque's card puts its # in front itself.
   */
  number: string;
  icon: IconName;
  /** The document no longer counts. */
  isVoided?: boolean;
  /** Room that the header leaves at its end. */
  headerEnd?: number;
  /**
   * Left out by cards that don't unfold, so that they claim no expanded state.
   */
  isOpen?: boolean;
  /**
   * Answers for the whole surface. A further button has to lie beside the card, with headerEnd
   * keeping the header's text and icon clear of it.
   */
  onPress: () => void;
  children: ReactNode;
}

/** A document that falls due, under a strip with its customer and number. The whole card answers to a press. */
export const DueCard = observer(function DueCard({
  name,
  number,
  icon,
  isVoided,
  headerEnd = 12,
  isOpen,
  onPress,
  children,
}: DueCardProps) {
  const { NEWCOLORS } = preferencesStore;
  return (
    <Panel
      aria-expanded={isOpen}
      onPress={onPress}
      style={{
        padding: 0,
        overflow: 'hidden',
        backgroundColor: isVoided ? NEWCOLORS.backgroundBottom : NEWCOLORS.major,
      }}
    >
      <View
        style={{
          minHeight: 44,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 8,
          paddingVertical: 8,
          paddingStart: 12,
          paddingEnd: headerEnd,
          backgroundColor: isVoided ? NEWCOLORS.grey : NEWCOLORS.minor,
        }}
      >
        <AppText numberOfLines={2} style={{ flex: 1, fontSize: 13, fontWeight: '700', color: NEWCOLORS.major }}>
          {name}
        </AppText>
        <AppText style={{ color: NEWCOLORS.major, textDecorationLine: isVoided ? 'line-through' : 'none' }}>
          {number}
        </AppText>
        <AppIcon name={icon} size={18} isReverse />
      </View>
      <View style={{ gap: 8, padding: 12 }}>{children}</View>
    </Panel>
  );
});

interface AmountLineProps {
  label: string;
  amount: number | string;
  /**
   * Without it the amount keeps the colour that CurrencyText gives it.
   */
  color?: string;
  isHeavy?: boolean;
}

/**
 * The label and the amount are separate texts in a wrapping row, so a long amount moves below its
 * label instead of being squeezed.
 */
export function AmountLine({ label, amount, color, isHeavy }: AmountLineProps) {
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
      <AppText>{`${label}: `}</AppText>
      <CurrencyText style={{ fontWeight: isHeavy ? '900' : '500', ...(color && { color }) }}>{amount}</CurrencyText>
    </View>
  );
}
