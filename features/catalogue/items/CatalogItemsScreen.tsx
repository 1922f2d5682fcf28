import { useState } from 'react';
import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Item } from '@/api/items';
import { expectSuccess } from '@/core/request/apiRequest';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { catalogAddress } from '@/features/catalogue/records/catalogAddress';
import { catalogPage } from '@/features/catalogue/records/catalogPage';
import { doubtCatalog, loadCatalog } from '@/features/catalogue/records/catalogRecord';
import { useCatalogSave } from '@/features/catalogue/records/useCatalogSave';
import { ADD_BUTTON_ROOM, FloatingAddButton } from '@/ui/buttons/FloatingAddButton';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { shareMessage } from '@/ui/files/shareMessage';
import { EmptyPage } from '@/ui/lists/EmptyPage';
import { List } from '@/ui/lists/List';
import { SafeScreen } from '@/ui/pages/frames/SafeScreen';
import { Loading } from '@/ui/waiting/Loading';
import { CatalogItemCard } from './CatalogItemCard';
import { CatalogItemPickerModal } from './CatalogItemPickerModal';

/** Reads the catalogue again whenever the user comes here, as its items are changed elsewhere too. */
function useNewestCatalog(catalogId: string) {
  const { isFetching, isError, error, refetch } = useQuery({
    queryKey: ['catalog', catalogId],
    queryFn: async () => {
      const asked = loadCatalog(catalogId);
      doubtCatalog(await asked);
      return (await expectSuccess(asked)).data;
    },
    staleTime: 0,
  });
  return { isFetching, hasFailed: isError && !isFetching, failure: error?.message, handlePullToRefresh: refetch };
}

/** What the catalogue offers: everything that the business sells, or what was chosen. */
export default catalogPage(
  'CATALOG_ITEMS',
  observer(function CatalogItemsScreen({ catalog, header }) {
    const { t } = useTranslation();
    const { isFetching, handlePullToRefresh, ...outcome } = useNewestCatalog(catalog._id);
    const [isPicking, setIsPicking] = useState(false);
    const [chosen, setChosen] = useState<Item>();
    const removal = useCatalogSave();
    const switching = useCatalogSave();
    const { autoItems = false, itemsIds = [] } = catalog;
    const items = (catalog.items ?? []).filter(({ deleted }) => !deleted);

    const editItem = (item: Item) =>
      header.navigation.navigate(
        'AddItemStack',
        { screen: 'AddItemScreen', params: { item, fromCatalog: true } },
        // Without this, going back would close this page: the catalogue's home lies in the same stack, below it.
        { pop: false },
      );
    const forgetItem = () => setChosen(undefined);
    const handleDeleteCatalogItem = () =>
      removal.save((newest) => ({ itemsIds: newest.itemsIds?.filter((id) => id !== chosen?._id) }), {
        onSaved: forgetItem,
      });
    const handleToggleAutoItems = (isOn: boolean) => switching.save({ autoItems: isOn });

    return (
      <SafeScreen {...header}>
        {switching.isSaving ? (
          <Loading />
        ) : (
          <>
            <View style={{ padding: 15 }}>
              <SwitchRow
                title={t('CATALOG_AUTO_ITEMS')}
                titleStyle={{ fontWeight: '700' }}
                value={autoItems}
                onValueChange={handleToggleAutoItems}
                containerStyle={{ marginTop: 0 }}
              />
            </View>
            <List
              data={items}
              keyExtractor={({ _id }) => _id}
              numColumns={2}
              // A row holds two large items, so fewer rows are drawn ahead.
              windowSize={3}
              maxToRenderPerBatch={1}
              renderItem={({ item }) => (
                <CatalogItemCard
                  itemData={item}
                  onEdit={editItem}
                  onShare={() => void shareMessage(catalogAddress(catalog, item._id))}
                  onRemove={autoItems ? undefined : setChosen}
                />
              )}
              emptyState={<EmptyPage title={t('NO_CATALOG_ITEMS')} title2={t('SELECT_ITEMS_FOR_CATALOG')} />}
              {...outcome}
              onRetry={() => void handlePullToRefresh()}
              refreshing={isFetching}
              onRefresh={() => void handlePullToRefresh()}
              contentContainerStyle={{ flexGrow: 1, paddingHorizontal: 10, paddingBottom: ADD_BUTTON_ROOM }}
            />
          </>
        )}
        {isFetching || autoItems ? null : (
          <FloatingAddButton
            icon="catalog-item-add"
            title={t('ADD_CATALOG_ITEMS')}
            isCollapsed
            onPress={() => setIsPicking(true)}
          />
        )}
        {isPicking ? <CatalogItemPickerModal setIsModalVisible={setIsPicking} selectedItemIds={itemsIds} /> : null}
        <ConfirmModal
          isModalVisible={chosen !== undefined}
          onModalClose={forgetItem}
          modalMessage={t('deleteCatalogItemAlert')}
          actionButtonText={t('delete')}
          handleConfirm={handleDeleteCatalogItem}
          isLoading={removal.isSaving}
          cancelButtonText={t('cancel')}
        />
      </SafeScreen>
    );
  }),
);
