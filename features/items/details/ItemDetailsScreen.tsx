import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ItemRoutes } from '@/features/items/itemRoutes';
import { toItemCopy } from '@/features/items/shared/itemForm';
import { ItemPicture } from '@/features/items/shared/ItemPicture';
import { useDeleteItem } from '@/features/items/shared/itemQueries';
import type { ItemRecord } from '@/features/items/shared/itemRecord';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { DeleteRecordModal } from '@/ui/dialogs/DeleteRecordModal';
import { Palette } from '@/ui/look/Palette';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { useNewestDraft } from '@/ui/pages/useNewestDraft';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { AppointmentPlansSection } from './AppointmentPlansSection';
import { ArchiveItemModal } from './ArchiveItemModal';
import { ItemFigureRows } from './ItemFigureRows';
import { ItemVariantsSection } from './ItemVariantsSection';
import { percentText } from './percentText';

/** One item or draft: what is known of it, and the ways to change it. */
export default function ItemDetailsScreen() {
  const { itemData } = useRoute<RouteProp<ItemRoutes, 'ItemDetailsScreen'>>().params;
  // The page may be open already when another one asks for another item.
  return <ItemDetails key={itemData.uniqueId ?? itemData._id} itemData={itemData} />;
}

const ItemDetails = observer(function ItemDetails({ itemData }: { itemData: ItemRecord }) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<ItemRoutes>>();
  const [stored, setStored] = useState(itemData);
  const item = useNewestDraft('item', stored);
  const [dialog, setDialog] = useState<'delete' | 'archive'>();
  const { mutateAsync: deleteItem } = useDeleteItem(businessStore.selectedBusinessId);
  const closeDialog = () => setDialog(undefined);
  const { isDraft, name, description, itemCategory, itemSubCategory } = item;
  const mayCreate = businessStore.hasAuthority('CREATE_ITEM');
  const mayChange = businessStore.hasAuthority('UPDATE_ALL_ITEM');

  const archiveButton = (
    <IconButton
      icon="archive"
      label={t(item.isArchived ? 'UNARCHIVE' : 'ARCHIVE')}
      onPress={() => setDialog('archive')}
    />
  );
  return (
    <ScreenContainer
      navigation={navigation}
      title={t('ITEM_DETAILS')}
      moreButtons={isDraft ? <View style={{ width: 40 }} /> : mayChange && archiveButton}
      hasSecondBtn={isDraft || businessStore.hasAuthority('DELETE_ALL_ITEM')}
      secondBtnIcon="delete"
      secondBtnPress={() => setDialog('delete')}
      style={{ gap: 12 }}
      footer={
        mayCreate ? (
          <ButtonRow style={{ padding: 16 }}>
            {isDraft ? null : (
              <SecondaryButton
                title={t('duplicate')}
                onPress={() => navigation.navigate('AddItemScreen', { item: toItemCopy(item), isDuplicate: true })}
              />
            )}
            {isDraft || mayChange ? (
              <PrimaryButton
                title={t(isDraft ? 'EDIT_N_SAVE_DRAFT' : 'edit')}
                onPress={() => navigation.navigate('AddItemScreen', isDraft ? { item, isDuplicate: true } : { item })}
              />
            ) : null}
          </ButtonRow>
        ) : null
      }
    >
      <View>
        <ItemPicture item={item} aspectRatio={1.64} iconSize={48} borderRadius={16} />
        <VatBadge rate={item.taxable} />
      </View>
      <Heading size={18} style={{ lineHeight: 30 }}>
        {name}
      </Heading>
      {itemCategory || itemSubCategory ? (
        <AppText>
          {[itemCategory, itemSubCategory]
            .filter(Boolean)
            .map((title) => t(title))
            .join(' - ')}
        </AppText>
      ) : null}
      {description ? <AppText style={{ lineHeight: 22 }}>{description}</AppText> : null}
      <KindDetails itemData={item} />
      {dialog === 'archive' && !isDraft ? (
        <ArchiveItemModal item={item} onChange={setStored} onClose={closeDialog} />
      ) : null}
      {dialog === 'delete' ? (
        <DeleteRecordModal
          onClose={closeDialog}
          kind="item"
          record={item}
          title="ITEM_DELETE"
          message="deleteItemAlert"
          deleteRecord={deleteItem}
          failure="deleteItemProblem"
        />
      ) : null}
    </ScreenContainer>
  );
});

function KindDetails({ itemData }: { itemData: ItemRecord }) {
  const { type, availableVariants } = itemData;
  if (type === 'APPOINTMENT') return <AppointmentPlansSection itemData={itemData} />;
  if (availableVariants?.length)
    return <ItemVariantsSection availableVariants={availableVariants} itemData={itemData} />;
  return <ItemFigureRows itemData={itemData} />;
}

/** The VAT that invoices add, on the picture. */
const VatBadge = observer(function VatBadge({ rate = '' }: { rate?: number | string }) {
  const { t } = useTranslation();
  if (!(parseFloat(String(rate)) > 0)) return null;
  return (
    <View
      style={{
        position: 'absolute',
        top: 12,
        end: 12,
        paddingHorizontal: 12,
        paddingVertical: 6,
        borderRadius: 10,
        backgroundColor: Palette.neutralDarkest,
      }}
    >
      <AppText style={{ fontSize: 12, color: 'white' }}>{`${t('TAX')} ${percentText(rate)}`}</AppText>
    </View>
  );
});
