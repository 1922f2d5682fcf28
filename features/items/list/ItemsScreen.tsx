/*
 * Shows the current items of the selected business and starts the creation of new ones. One state
 * from useItemFilters serves both the toolbar and the rows, so a change in the toolbar reaches the
 * list. The dialog for the item type opens from the floating button or from a route param, and
 * leads on to the form. The second header button opens the archive.
 */
import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import type { ItemRoutes } from '@/features/items/itemRoutes';
import type { ItemRecord } from '@/features/items/shared/itemRecord';
import { FloatingAddButton, useCollapse } from '@/ui/buttons/FloatingAddButton';
import { screenOfBusiness } from '@/ui/pages/screenOfBusiness';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { CreateItemTypeModal } from './CreateItemTypeModal';
import { ItemRows } from './ItemRows';
import { ItemsToolbar } from './ItemsToolbar';
import { useItemFilters } from './useItemFilters';

/** What the selected business sells and uses, with the drafts that this device keeps. */
const ItemsScreen = observer(function ItemsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<ItemRoutes>>();
  // Params are undefined when the screen is opened without any, hence the optional access below.
  const { params } = useRoute<RouteProp<ItemRoutes, 'ItemsScreen'>>();
  const [isTypeModalVisible, setIsTypeModalVisible] = useState(false);
  // The two belong together: the rows report their scrolling to onScroll, and the button follows
  // isCollapsed.
  const { isCollapsed, onScroll } = useCollapse();
  const list = useItemFilters();

  // Turns the param into local state. A request with createIsVisible true opens the dialog and
  // then clears the param; that change runs the effect once more, which stops at the first line.
  // Were the param to stay, it would still read true after the dialog is closed.
  useEffect(() => {
    if (!params?.createIsVisible) return;
    setIsTypeModalVisible(true);
    // Removed, so that the next request works while the screen stays open.
    navigation.setParams({ createIsVisible: undefined });
  }, [params, navigation]);
  const openItem = useLatestCallback((itemData: ItemRecord) => navigation.navigate('ItemDetailsScreen', { itemData }));

  // Passing selectUseCase makes the rows draw their chips, and leaving out isArchived brings in
  // the drafts. The button is drawn only with the authority to create items.
  return (
    <ScreenContainer
      navigation={navigation}
      title={t('ITEMS')}
      hasSecondBtn
      secondBtnIcon="archive"
      secondBtnLabel={t('ITEMS_ARCHIVE')}
      secondBtnPress={() => navigation.navigate('ItemArchiveListScreen')}
      hasFlatlist
    >
      <ItemsToolbar list={list} />
      <ItemRows
        {...list.question}
        selectUseCase={list.selectUseCase}
        restart={list.restart}
        openItem={openItem}
        onScroll={onScroll}
      />
      {businessStore.hasAuthority('CREATE_ITEM') ? (
        <FloatingAddButton
          title={t('CREATE_NEW_ITEM')}
          isCollapsed={isCollapsed}
          onPress={() => setIsTypeModalVisible(true)}
        />
      ) : null}
      <CreateItemTypeModal
        isModalVisible={isTypeModalVisible}
        onModalClose={() => setIsTypeModalVisible(false)}
        navigation={navigation}
      />
    </ScreenContainer>
  );
});

/**
 * The default export is what the route table loads on demand.
 */
export default screenOfBusiness('ITEMS', ItemsScreen);
