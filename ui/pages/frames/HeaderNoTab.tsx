import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type ViewStyle } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { preferencesStore } from '@/core/stores/preferences';
import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { pressOnce } from '@/ui/look/heldPresses';
import { ReloadButton } from '@/ui/buttons/ReloadButton';
import { useReloads } from '@/ui/buttons/reloads';
import type { IconName } from '@/ui/icons/AppIcon';
import { CountBadge } from '@/ui/lists/CountBadge';
import { AppText } from '@/ui/text/AppText';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { heldScreen } from '@/ui/waiting/heldScreen';
import { Loading } from '@/ui/waiting/Loading';

const BUTTON = 40;
const GAP = 8;

/** Both sides are equally wide, so that the title stands in the middle, until it needs the room. */
const sideFor = (buttonCount: number): ViewStyle => ({
  flex: 1,
  minWidth: Math.max(buttonCount, 1) * (BUTTON + GAP) - GAP,
  flexDirection: 'row',
  gap: GAP,
});

export interface HeaderProps {
  navigation?: AppNavigation;
  title?: string;
  noBack?: boolean;
  hasSecondBtn?: boolean;
  secondBtnIcon?: IconName;
  secondBtnPress?: () => void;
  /** The second button's name for screen readers, where its icon doesn't say enough. */
  secondBtnLabel?: string;
  /** Stands on the second button, such as how many filters are in force. */
  secondBtnCount?: number;
  /** What the second button has started is under way: a sign for that stands in its place. */
  isSecondBtnBusy?: boolean;
  /** Stands before the second button. */
  moreButtons?: ReactNode;
  /** Runs before the step back. */
  backBtnPress?: () => void;
  /** Takes the place of the step back. */
  backBtnNavigation?: () => void;
}

/** The standard header: back button, title in the middle, and as a rule at most one further button. */
export const HeaderNoTab = observer(function HeaderNoTab({
  navigation,
  title,
  noBack = false,
  hasSecondBtn = false,
  secondBtnIcon,
  secondBtnPress,
  secondBtnLabel,
  secondBtnCount = 0,
  isSecondBtnBusy = false,
  moreButtons,
  backBtnPress,
  backBtnNavigation,
}: HeaderProps) {
  const { NEWCOLORS } = preferencesStore;
  const goBack = () => {
    backBtnPress?.();
    if (backBtnNavigation) backBtnNavigation();
    else navigation?.goBack();
  };
  const iconLabels: Partial<Record<IconName, string>> = {
    delete: t('delete'),
    close: t('CLOSE'),
    'close-circle': t('CLOSE'),
    share: t('SHARE'),
    filter: t('filter'),
    search: t('search'),
  };
  const hasSecond = isSecondBtnBusy || (hasSecondBtn && Boolean(secondBtnIcon));
  const buttonCount = [moreButtons, useReloads(), hasSecond].filter(Boolean).length;
  return (
    <View
      style={{
        minHeight: 58,
        flexDirection: 'row',
        alignItems: 'center',
        paddingHorizontal: 8,
        gap: GAP,
        backgroundColor: NEWCOLORS.neutralBody,
        zIndex: 1,
      }}
    >
      <View style={sideFor(1)}>
        {noBack ? null : (
          <IconButton
            icon={isRtl() ? 'arrow-right' : 'arrow-left'}
            color={NEWCOLORS.minor}
            label={t('BACK')}
            disabled={heldScreen.isHeld}
            onPress={() => pressOnce(goBack)}
          />
        )}
      </View>
      <AppText
        showText
        accessibilityRole="header"
        numberOfLines={2}
        style={{ flexShrink: 1, fontSize: 16, fontWeight: '900', textAlign: 'center' }}
      >
        {title}
      </AppText>
      <View style={[sideFor(buttonCount), { justifyContent: 'flex-end' }]}>
        {moreButtons}
        <ReloadButton color={NEWCOLORS.minor} />
        {isSecondBtnBusy ? (
          <View style={{ width: BUTTON }}>
            <Loading small />
          </View>
        ) : hasSecondBtn && secondBtnIcon ? (
          <View>
            <IconButton
              icon={secondBtnIcon}
              color={NEWCOLORS.minor}
              label={[secondBtnLabel ?? iconLabels[secondBtnIcon] ?? t('moreActions'), secondBtnCount || []]
                .flat()
                .join(', ')}
              disabled={heldScreen.isHeld}
              onPress={() => secondBtnPress?.()}
            />
            {secondBtnCount > 0 ? (
              <View aria-hidden style={{ position: 'absolute', top: -2, end: -4, pointerEvents: 'none' }}>
                <CountBadge count={secondBtnCount} size={18} />
              </View>
            ) : null}
          </View>
        ) : null}
      </View>
    </View>
  );
});
