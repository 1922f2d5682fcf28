/*
 * Shows `WaitingArea` at 24 or 50 in a colour chosen by theme, and, as an observer, draws it again
 * in the other colour when `isDarkmode` changes.
 */
import { observer } from 'mobx-react-lite';
import { preferencesStore } from '@/core/stores/preferences';
import { Palette } from '@/ui/look/Palette';
import { WaitingArea, type WaitingProps } from './WaitingArea';

/** The sign for waiting in the theme's own ink. */
export const AnimatedLoadingIndicator = observer(function AnimatedLoadingIndicator({ small, style }: WaitingProps) {
  const colour = preferencesStore.isDarkmode ? Palette.primary : Palette.neutralDarkest;
  return <WaitingArea size={small ? 24 : 50} colour={colour} style={style} />;
});
