import { observer } from 'mobx-react-lite';
import { createDrawerNavigator, useDrawerStatus, type DrawerContentComponentProps } from '@react-navigation/drawer';
import { useEffect, useState, type ReactElement } from 'react';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { sessionKnown } from '@/session/startupCheck';
import { useCover } from '@/ui/look/covers';
import { Palette } from '@/ui/look/Palette';
import { holdSecondPress } from '@/ui/look/heldPresses';
import { useInert } from '@/ui/look/useInert';
import { noHeader } from '@/ui/pages/appStack';
import { NotShown } from '@/ui/pages/NotShown';
import { lazily } from '@/ui/waiting/lazily';
import { Loading } from '@/ui/waiting/Loading';
import { MainTabsNavigator } from './MainTabsNavigator';

const Drawer = createDrawerNavigator();

/** Waits for the session check, as the stored list of businesses may be out of date. */
const SideMenu = lazily<DrawerContentComponentProps>(
  async () => (await Promise.all([import('./menu/SideMenu'), sessionKnown()]))[0],
  (_props, failure) => (
    <View
      style={{
        flex: 1,
        marginEnd: 22,
        borderBottomEndRadius: 60,
        backgroundColor: failure ? preferencesStore.NEWCOLORS.major : Palette.neutralDarkest,
      }}
    >
      {failure ? <NotShown error={failure.error} /> : <Loading />}
    </View>
  ),
);

const MENU_DELAY_MS = 1000;

/** Drawn at its first opening, or after a while, so that it doesn't slow down home. */
function LateMenu(props: DrawerContentComponentProps) {
  const isOpen = useDrawerStatus() === 'open';
  const [isDue, setIsDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsDue(true), MENU_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  if (isOpen && !isDue) setIsDue(true);
  if (!isDue) return null;
  return <SideMenu {...props} />;
}

const drawerContent = (props: DrawerContentComponentProps) => <LateMenu {...props} />;

/** While the drawer lies over them, the tabs are out of reach for the keyboard and the screen reader too. */
function CoveredByDrawer({ children }: { children: ReactElement }) {
  const isCovered = useDrawerStatus() === 'open';
  const inert = useInert(isCovered);
  useCover(isCovered);
  useEffect(holdSecondPress, [isCovered]);
  return (
    <View {...inert} style={{ flex: 1 }}>
      {children}
    </View>
  );
}

const screenLayout = ({ children }: { children: ReactElement }) => <CoveredByDrawer>{children}</CoveredByDrawer>;

export const DrawerNavigator = observer(function DrawerNavigator() {
  const { t } = useTranslation();
  return (
    <Drawer.Navigator
      initialRouteName="MainTabs"
      drawerContent={drawerContent}
      screenLayout={screenLayout}
      screenOptions={{
        ...noHeader,
        drawerType: 'front',
        overlayAccessibilityLabel: t('CLOSE'),
        overlayColor: 'rgba(36,36,36,0.6)',
        swipeEnabled: true,
        sceneStyle: { backgroundColor: 'transparent' },
        drawerStyle: {
          width: '80%',
          backgroundColor: 'transparent',
          borderTopEndRadius: 0,
          borderBottomEndRadius: 60,
        },
      }}
    >
      {/* Another business discards the whole tab tree and begins at home. */}
      <Drawer.Screen
        name="MainTabs"
        component={MainTabsNavigator}
        navigationKey={businessStore.selectedBusinessId || 'no-business'}
      />
    </Drawer.Navigator>
  );
});
