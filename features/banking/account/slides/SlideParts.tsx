import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, StyleSheet, View } from 'react-native';
import { copyText } from '@/core/platform/copyText';
import { t } from '@/core/translations/LanguageProvider';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { IconTile } from '@/ui/buttons/IconTile';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Palette } from '@/ui/look/Palette';
import { passThrough } from '@/ui/look/passThrough';
import { FittedText } from '@/ui/text/FittedText';
import { ToastIt } from '@/ui/toasts/toasts';
import type { SlideLook } from './slideLook';

async function copy(text: string) {
  if (text && (await copyText(text))) ToastIt(t('COPIED'));
}

interface CopyNumberProps {
  value: string;
  /** As it is shown, where that differs. */
  shown?: string;
  ink: string;
  fontSize?: number;
  isBold?: boolean;
}

/** A number that a press copies. */
export const CopyNumber = observer(function CopyNumber({
  value,
  shown = value,
  ink,
  fontSize = 12,
  isBold = false,
}: CopyNumberProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${t('COPY')} ${leftToRightText(shown)}`}
      onPress={() => void copy(value)}
      // It answers to touches on more than it takes of the layout.
      style={({ pressed }) => ({
        height: 44,
        marginVertical: -10,
        flexShrink: 1,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 6,
        opacity: pressed ? 0.3 : 1,
      })}
    >
      <FittedText style={{ flexShrink: 1, fontSize, fontWeight: isBold ? '700' : '500', color: ink }}>
        {leftToRightText(shown)}
      </FittedText>
      <AppIcon name="copy" size={16} ink={ink} />
    </Pressable>
  );
});

interface SlideFaceProps {
  /** What the press opens, for a screen reader. */
  label: string;
  onPress: () => void;
  children: ReactNode;
}

/** The part of a slide that opens its details wherever nothing else is to be pressed. */
export function SlideFace({ label, onPress, children }: SlideFaceProps) {
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        onPress={onPress}
        style={[StyleSheet.absoluteFill, { borderRadius: 12 }]}
      />
      <View style={[{ gap: 8 }, passThrough]}>{children}</View>
    </View>
  );
}

/** What a deposit or card holds. */
export const BalancePill = observer(function BalancePill({
  balance,
  tile,
}: Pick<SlideLook, 'tile'> & { balance?: number }) {
  return (
    <View
      style={{
        height: 38,
        justifyContent: 'center',
        paddingHorizontal: 16,
        borderRadius: 19,
        backgroundColor: tile,
        pointerEvents: 'none',
      }}
    >
      <RialAmountText style={{ fontSize: 12, fontWeight: '700', color: Palette.primary }}>{balance}</RialAmountText>
    </View>
  );
});

interface ShortcutProps extends SlideLook {
  icon: IconName;
  /** Already translated. */
  title: string;
  onPress: () => void;
}

/** Begins a transfer from what the slide shows. */
export const Shortcut = ({ tile, ink, ground: _ground, ...action }: ShortcutProps) => (
  <IconTile
    {...action}
    fill={tile}
    isWhite
    badgeSize={50}
    style={{ flex: 1, gap: 4 }}
    titleStyle={{ fontSize: 10, color: ink }}
  />
);
