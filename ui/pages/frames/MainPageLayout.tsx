/*
 * Puts a bar on top of a GradientScrollPage, both inside a ScreenFrame. The bar takes navigation,
 * sideMenu and the title for itself, while the props it doesn't know go on to the scroll page.
 * Both are redrawn when the invitation list or the colours in the stores change, without new props
 * from the caller.
 */
import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { GradientScrollPage, type GradientScrollPageProps } from './GradientScrollPage';
import { Heading } from '@/ui/text/Heading';
import { openDrawer } from '@/ui/pages/pageNavigation';
import { ScreenFrame } from './ScreenFrame';

/**
 * Pull to refresh is left out of the type, so a caller can't ask for it here.
 */
interface MainPageLayoutProps extends Omit<GradientScrollPageProps, 'hasPTR' | 'handleRefresh'> {
  /**
   * Wins over centerComponent when both are given; an empty title counts as none.
   */
  title?: string;
  /** Stands in the place of a title. */
  centerComponent?: ReactNode;
  rightComponent?: ReactNode;
}

/**
 * Added to the caller's marginBottom when hasTabs is set: 20 becomes 80, and a marginBottom left
 * out becomes 60.
 */
const TAB_BAR_ROOM = 60;

/** The page of a tab: a bar with the drawer's button, and the card below it. */
export const MainPageLayout = observer(function MainPageLayout({
  navigation,
  sideMenu,
  title,
  centerComponent,
  rightComponent,
  marginBottom = 0,
  hasTabs,
  ...page
}: MainPageLayoutProps) {
  const { NEWCOLORS } = preferencesStore;
  // A missing list and an empty one both mean no invitation. The dot and the button's label hang
  // on this one value, so a screen reader is told what the dot shows.
  const hasInvitation = Boolean(userAccountStore.businessInviteList?.length);
  return (
    <ScreenFrame>
      <View
        style={{
          minHeight: 58,
          flexDirection: 'row',
          alignItems: 'center',
          paddingHorizontal: 8,
          gap: 8,
          backgroundColor: NEWCOLORS.major,
        }}
      >
        {navigation && sideMenu ? (
          <View>
            <IconButton
              icon="hamburger"
              color={NEWCOLORS.primary}
              label={hasInvitation ? t('menuWithInvitation') : t('menu')}
              onPress={() => openDrawer(navigation)}
            />
            {hasInvitation ? (
              <View
                testID="invitationDot"
                style={{
                  position: 'absolute',
                  top: 5,
                  end: 2,
                  width: 10,
                  height: 10,
                  borderRadius: 5,
                  backgroundColor: NEWCOLORS.errorRed,
                  pointerEvents: 'none',
                }}
              />
            ) : null}
          </View>
        ) : null}
        <View style={{ flex: 1 }}>{title ? <Heading>{title}</Heading> : centerComponent}</View>
        {rightComponent}
      </View>
      <GradientScrollPage {...page} marginBottom={marginBottom + (hasTabs ? TAB_BAR_ROOM : 0)} />
    </ScreenFrame>
  );
});
