/*
 * Lays out the quick action tiles in rows of four and decides what a press does. Some tiles
 * navigate directly, some first pass a role check, and others ask the parent to open a sheet
 * through the setters it hands in. The checks read the business store inside the press handlers,
 * so they use the role of that moment and not the one at the last render.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useFeatureFlag } from '@/core/flags';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconTile } from '@/ui/buttons/IconTile';
import type { IconName } from '@/ui/icons/AppIcon';
import { Palette } from '@/ui/look/Palette';
import type { AppNavigation, PageDestination } from '@/ui/pages/pageNavigation';

/**
 * The handlers here call it with true; closing is left to the owner of the sheets.
 */
type Opener = (isShown: boolean) => void;

interface HomeQuickActionsProps {
  navigation: AppNavigation;
  setShowReportsModal: Opener;
  setShowComingSoonModal: Opener;
  setIsNoAccessModalVisible: Opener;
  /**
   * Optional: without it, pressing reports with no business selected does nothing.
   */
  setShowBusinessCreateModal?: Opener;
}

interface Action {
  icon: IconName;
  title: string;
  onPress: () => void;
}

/** The most frequent actions. What a role may do is checked when a tile is pressed. */
export const HomeQuickActions = observer(function HomeQuickActions({
  navigation,
  setShowReportsModal,
  setShowComingSoonModal,
  setIsNoAccessModalVisible,
  setShowBusinessCreateModal,
}: HomeQuickActionsProps) {
  const { t } = useTranslation();
  const hasTaxHub = useFeatureFlag('merva');

  // Returns a handler and does not navigate yet; calling navigate directly while the rows are
  // built would change the page during rendering.
  const to =
    (...destination: PageDestination) =>
    () =>
      navigation.navigate(...destination);
  /** For managers and accountants, and for users without any business. */
  const forBookkeepers = (open: () => void) => () => {
    // Refuses only when a business is selected and the role in it is insufficient. With no
    // business selected the page opens, so income is reachable where reports would ask for a
    // business first.
    if (businessStore.hasSelectedBusiness && !businessStore.isManagerOrAccountant) setIsNoAccessModalVisible(true);
    else open();
  };
  // Stricter than forBookkeepers, and the order matters: the missing business is tested first, so
  // such a user is invited to create one instead of being told that access is denied.
  const openReports = () => {
    if (!businessStore.hasSelectedBusiness) setShowBusinessCreateModal?.(true);
    else if (businessStore.isManagerOrAccountant) setShowReportsModal(true);
    else setIsNoAccessModalVisible(true);
  };
  const announce = () => setShowComingSoonModal(true);

  // Rebuilt at each render, so titles follow the current language. A null stands for an empty
  // place.
  const rows: (Action | null)[][] = [
    [
      { icon: 'clients', title: t('PEOPLE'), onPress: to('AddClientStack', { screen: 'ClientsScreen' }) },
      { icon: 'items', title: t('ITEMS'), onPress: to('AddItemStack', { screen: 'ItemsScreen' }) },
      { icon: 'income', title: t('INCOME'), onPress: forBookkeepers(to('AddIncomeStack', { screen: 'IncomeScreen' })) },
      {
        icon: 'expense',
        title: t('EXPENSE'),
        onPress: forBookkeepers(to('AddExpenseStack', { screen: 'ExpensesScreen' })),
      },
    ],
    [
      { icon: 'e-catalog', title: t('catalogue'), onPress: to('AddItemStack', { screen: 'OnlineCatalogueScreen' }) },
      { icon: 'report', title: t('REPORTS'), onPress: openReports },
      {
        icon: 'check-book',
        title: t('CHECK_MANAGEMENT'),
        onPress: forBookkeepers(to('BookKeepingStack', { screen: 'CheckIssued' })),
      },
      { icon: 'tasks', title: t('TASK_MANAGEMENT'), onPress: to('TaskManagerScreen') },
    ],
  ];
  // The flag adds a third row. Its null keeps three tiles as wide as those in the full rows, since
  // every place takes an equal share.
  if (hasTaxHub) {
    rows.push([
      { icon: 'merva', title: t('TAX_PAYER_SYSTEM'), onPress: to('MervaScreen') },
      { icon: 'inventory', title: t('inventory'), onPress: announce },
      { icon: 'pos', title: t('POS'), onPress: announce },
      null,
    ]);
  }

  return (
    <View style={{ padding: 8, gap: 8, borderRadius: 20, backgroundColor: Palette.neutralBody }}>
      {rows.map((row, index) => (
        <View key={index} style={{ flexDirection: 'row' }}>
          {row.map((action, place) => (action ? <Tile key={place} {...action} /> : <View key={place} style={cell} />))}
        </View>
      ))}
    </View>
  );
});

/**
 * Used for tiles and empty places alike, which keeps the columns aligned.
 */
const cell = { flex: 1, paddingVertical: 8 } as const;

/**
 * Declared after the component that uses it, which works because rendering starts once the module
 * has been evaluated.
 */
const Tile = (action: Action) => (
  <IconTile
    {...action}
    fill="black"
    isWhite
    iconSize={28}
    style={cell}
    titleStyle={{ fontSize: 10, color: Palette.neutralDarkest }}
  />
);
