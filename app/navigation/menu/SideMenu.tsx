import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { Animated, FlatList, Pressable, StyleSheet, View } from 'react-native';
import { useDrawerStatus, type DrawerContentComponentProps } from '@react-navigation/drawer';
import { getAppVersion } from '@/core/platform/deviceFacts';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { CreateBusinessModal } from '@/features/business/shared/CreateBusinessModal';
import { reloadBusinesses } from '@/features/business/shared/reloadBusinesses';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { AppIcon } from '@/ui/icons/AppIcon';
import { animate } from '@/ui/look/animate';
import { Palette } from '@/ui/look/Palette';
import { useInert } from '@/ui/look/useInert';
import { useInsets } from '@/ui/look/useInsets';
import type { AppNavigation, PageDestination } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { BusinessItem } from './BusinessItem';
import { DrawerMenuRow } from './DrawerMenuRow';
import { SideMenuHeader } from './SideMenuHeader';

/**
 * Half of the close button lies outside the panel. The drawer is wider by that half, as nothing outside it takes
 * touches.
 */
const CLOSE_BUTTON_SIZE = 44;

/** The drawer: the selected business, the way to another one, and the pages about the business and the app. */
const SideMenu = observer(function SideMenu({ navigation }: DrawerContentComponentProps) {
  const { t } = useTranslation();
  const { businessData, role } = businessStore;
  const insets = useInsets();
  const isOpen = useDrawerStatus() === 'open';
  const inert = useInert(!isOpen);
  const [isListOpen, setIsListOpen] = useState(false);
  const [isLoadingBusinessData, setIsLoadingBusinessData] = useState(false);
  const [isCreating, setIsCreating] = useState(false);
  const isListShown = isOpen && isListOpen;
  useEffect(() => {
    // Also shows a business whose creation got no answer.
    if (isListShown) void reloadBusinesses();
  }, [isListShown]);

  const open = (...destination: PageDestination) => {
    navigation.closeDrawer();
    (navigation as Pick<AppNavigation, 'navigate'>).navigate(...destination);
  };
  const closeList = (hasSwitched: boolean) => {
    // The old tabs belonged to the last business, so home opens.
    if (hasSwitched) open('MainTabs', { screen: 'HomeScreen' });
    setIsListOpen(false);
  };

  return (
    <View {...inert} style={{ flex: 1 }}>
      {/* What lies beside the panel closes the drawer, like the rest of the screen. */}
      <Pressable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={() => navigation.closeDrawer()} />
      <View
        style={{
          flex: 1,
          marginEnd: CLOSE_BUTTON_SIZE / 2,
          paddingTop: insets.top + 24,
          paddingBottom: insets.bottom,
          borderBottomEndRadius: 60,
          borderEndWidth: 1,
          // The dimmed page beside it is as dark as the panel in the dark theme.
          borderColor: preferencesStore.isDarkmode ? preferencesStore.NEWCOLORS.border : Palette.neutralDarker,
          overflow: 'hidden',
          backgroundColor: Palette.neutralDarkest,
        }}
      >
        {businessData.length > 0 ? (
          <SideMenuHeader
            isListOpen={isListOpen}
            onToggleList={() => setIsListOpen(!isListOpen)}
            onOpenBusiness={() => open('BusinessStack')}
          />
        ) : (
          <DrawerMenuRow iconName="business" onPress={() => open('BusinessStack')}>
            {t('CREATE_NEW_BUSINESS')}
          </DrawerMenuRow>
        )}
        <FlatList
          style={{ flex: 1 }}
          data={isListOpen ? businessData.slice() : []}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => (
            <BusinessItem business={item} onClose={closeList} setIsLoadingBusinessData={setIsLoadingBusinessData} />
          )}
          ListFooterComponent={
            <>
              {isListOpen && businessData.length > 0 ? (
                <DrawerMenuRow
                  iconName="plus-square-o"
                  bgColod={Palette.neutralDarker}
                  onPress={() => {
                    navigation.closeDrawer();
                    setIsCreating(true);
                  }}
                >
                  {t('NEW_BUSINESS')}
                </DrawerMenuRow>
              ) : null}
              <DrawerMenuRow iconName="business" onPress={() => open('BusinessStack')}>
                {t('BUSINESS_MANAGEMENT')}
              </DrawerMenuRow>
              {role === 'MANAGER' ? (
                <>
                  <DrawerMenuRow
                    iconName="staff"
                    onPress={() => open('BusinessStack', { screen: 'StaffManagementScreen' })}
                  >
                    {t('TEAM_MANAGEMENT')}
                  </DrawerMenuRow>
                  <DrawerMenuRow
                    iconName="activities"
                    onPress={() => open('BusinessStack', { screen: 'BusinessActivitiesScreen' })}
                  >
                    {t('ACTIVITIES')}
                  </DrawerMenuRow>
                </>
              ) : null}
              <Line />
              <DrawerMenuRow iconName="settings" onPress={() => open('PreferencesScreen')}>
                {t('APPLICATION_SETTINGS')}
              </DrawerMenuRow>
              <Line />
              <DrawerMenuRow iconName="phone" onPress={() => open('SupportStack')}>
                {t('support')}
              </DrawerMenuRow>
            </>
          }
        />
        <View style={{ padding: 16 }}>
          <AppText style={{ fontSize: 10, color: Palette.neutralLight }}>{t('VERSION')}</AppText>
          <AppText style={{ fontSize: 12, color: Palette.neutralWhite }}>{getAppVersion()}</AppText>
        </View>
      </View>
      {isOpen ? <CloseButton onPress={() => navigation.closeDrawer()} /> : null}
      {isLoadingBusinessData ? (
        <ModalWindow animationType="fade" onClose={() => undefined}>
          <View style={{ flex: 1, backgroundColor: preferencesStore.NEWCOLORS.overlay }}>
            <Loading />
          </View>
        </ModalWindow>
      ) : null}
      <CreateBusinessModal
        isFromSidemenu
        isModalVisible={isCreating}
        onModalClose={() => setIsCreating(false)}
        onSuccess={() => {
          setIsCreating(false);
          navigation.navigate('Tabs', { screen: 'HomeScreen' });
        }}
      />
    </View>
  );
});

export default SideMenu;

const Line = () => <View style={{ height: 1, marginHorizontal: 16, backgroundColor: Palette.neutralDarker }} />;

/** Fades in each time the drawer opens. */
function CloseButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => animate(opacity, 1, 700), [opacity]);
  return (
    <Animated.View style={{ position: 'absolute', end: 0, bottom: 96, opacity }}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('CLOSE')}
        onPress={onPress}
        style={{
          width: CLOSE_BUTTON_SIZE,
          height: CLOSE_BUTTON_SIZE,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: CLOSE_BUTTON_SIZE / 2,
          backgroundColor: Palette.primary,
        }}
      >
        <AppIcon name="close-circle" size={24} isBlack />
      </Pressable>
    </Animated.View>
  );
}
