/*
 * Asks which kind of record to create: a picture, a heading, a description and a card for each
 * option, all in a scrolling page with a close button fixed above it. The page can be drawn by
 * itself or inside a sliding window, and both forms take the same content. A tap on a card runs
 * that option's own callback; the page neither remembers the choice nor closes itself.
 */
import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { Pressable, ScrollView, useWindowDimensions, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { MAX_WIDTH } from '@/ui/look/layout';
import { Palette } from '@/ui/look/Palette';
import { Picture } from '@/ui/look/Picture';
import { useInsets } from '@/ui/look/useInsets';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { ModalWindow } from './ModalWindow';

/** One of the kinds that a new record can have. */
interface TypeOption {
  icon: IconName;
  /** Already translated, as all texts here. */
  title: string;
  description?: string;
  /**
   * Not called while `isBusy` is set, as the card is then disabled.
   */
  onPress: () => void;
  /** What it leads to is being prepared. */
  isBusy?: boolean;
}

interface TypeChoiceProps {
  title: string;
  description: string;
  /**
   * Each title serves as the React key of its card, so titles must differ within one list.
   */
  options: readonly TypeOption[];
  /** Stands in the place of the options while nothing can be chosen yet. */
  waiting?: ReactNode;
  onClose: () => void;
}

/**
 * Each `require` needs a literal path, since the bundler resolves assets before the app runs; a
 * path put together from the theme's name would not be found. It is a function and not a constant
 * so that the flag is read while `TypeChoice` renders, and the observer then swaps the picture
 * when the theme changes.
 */
const typePicture = (): number =>
  preferencesStore.isDarkmode
    ? require('@/assets/images/item-type-select-dark.svg')
    : require('@/assets/images/item-type-select.svg');

/** A page that asks for the kind of a new record, with a button for each. */
export const TypeChoice = observer(function TypeChoice({
  title,
  description,
  options,
  waiting,
  onClose,
}: TypeChoiceProps) {
  const { major, minor } = preferencesStore.NEWCOLORS;
  // `top` is used twice: as padding for the page, and again in the offset of the close button,
  // because an absolutely placed view ignores its parent's padding.
  const { top, bottom } = useInsets();
  const window = useWindowDimensions();
  // The picture is a square that leaves 170 of the width free. A window 390 wide gives 220,
  // provided `MAX_WIDTH` is not smaller; in wider windows the size stops growing at `MAX_WIDTH` -
  // 170. The box around it has this as its minimum height, so on a low screen the page scrolls and
  // the picture keeps its size.
  const pictureSize = Math.min(window.width, MAX_WIDTH) - 170;
  return (
    <View style={{ flex: 1, paddingTop: top, paddingBottom: bottom, backgroundColor: major }}>
      <ScrollView contentContainerStyle={{ flexGrow: 1, padding: 16 }}>
        <View
          aria-hidden
          style={{ flexGrow: 1, minHeight: pictureSize, alignItems: 'center', justifyContent: 'center' }}
        >
          <Picture source={typePicture()} contentFit="contain" style={{ width: pictureSize, height: pictureSize }} />
        </View>
        <View style={{ alignItems: 'center', gap: 8, paddingVertical: 24 }}>
          <AppText accessibilityRole="header" style={{ fontSize: 18, fontWeight: '900', textAlign: 'center' }}>
            {title}
          </AppText>
          <AppText style={{ fontSize: 14, textAlign: 'center' }}>{description}</AppText>
        </View>
        <View style={{ gap: 16 }}>
          {waiting ?? options.map((option) => <OptionCard key={option.title} {...option} />)}
        </View>
      </ScrollView>
      <View style={{ position: 'absolute', top: top + 8, end: 8 }}>
        <IconButton icon="close-circle" color={minor} label={t('CLOSE')} onPress={onClose} />
      </View>
    </View>
  );
});

/**
 * While busy, the card swaps its icon for a spinner and takes no taps, but the other cards stay
 * usable. An empty description is left out like a missing one, so no blank line remains under the
 * title.
 */
const OptionCard = observer(function OptionCard({ icon, title, description, onPress, isBusy }: TypeOption) {
  const { border, darkGray } = preferencesStore.NEWCOLORS;
  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={isBusy}
      disabled={isBusy}
      onPress={onPress}
      style={({ pressed }) => ({
        minHeight: 72,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 16,
        padding: 12,
        borderWidth: 1,
        borderRadius: 20,
        borderColor: border,
        opacity: pressed ? 0.3 : 1,
      })}
    >
      <Badge size={48} fill={Palette.primaryLighter}>
        {isBusy ? <Loading small /> : <AppIcon name={icon} isBlack />}
      </Badge>
      <View style={{ flex: 1, gap: 4 }}>
        <AppText style={{ fontSize: 14, fontWeight: '700' }}>{title}</AppText>
        {description ? <AppText style={{ fontSize: 12, color: darkGray }}>{description}</AppText> : null}
      </View>
    </Pressable>
  );
});

interface TypeChoiceModalProps extends Omit<TypeChoiceProps, 'onClose'> {
  onClose: () => void;
}

/** The question as a window over the whole screen. */
export function TypeChoiceModal({ onClose, ...choice }: TypeChoiceModalProps) {
  // `onClose` is handed over twice: the window uses it for its own ways of closing, the page for
  // its close button. The title doubles as the window's label.
  return (
    <ModalWindow animationType="slide" label={choice.title} onClose={onClose}>
      <TypeChoice {...choice} onClose={onClose} />
    </ModalWindow>
  );
}
