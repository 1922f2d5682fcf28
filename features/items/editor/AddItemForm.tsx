import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ItemRoutes } from '@/features/items/itemRoutes';
import { categoryTypeOf } from '@/features/items/shared/itemCategoryQueries';
import { toItemCopy, type ItemForm } from '@/features/items/shared/itemForm';
import { hasTrueProperty } from '@/ui/amounts/checks';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useOpenSections } from '@/ui/cards/useOpenSections';
import { DraftNotice } from '@/ui/dialogs/DraftNotice';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { LeaveQuestion } from '@/ui/pages/LeaveQuestion';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { useBarcodeScanner } from '@/ui/pictures/useBarcodeScanner';
import { CatalogImagesSection } from './CatalogImagesSection';
import { ItemBarcodeSection } from './ItemBarcodeSection';
import { ItemCategorySection } from './ItemCategorySection';
import { ItemImageSection } from './ItemImageSection';
import { ItemInfoSection } from './ItemInfoSection';
import { ItemVatSection } from './ItemVatSection';
import { useCatalogImages } from './useCatalogImages';
import { useItemForm } from './useItemForm';
import { useItemSave } from './useItemSave';
import { VariationOptionsModal } from './VariationOptionsModal';

const titleOf = ({ _id, type }: ItemForm) => {
  if (_id) return 'EDIT_ITEM';
  return type === 'PRODUCT' ? 'ADD_PRODUCT' : 'ADD_SERVICE';
};

export const AddItemForm = observer(function AddItemForm({
  item,
  isDuplicate,
  fromCatalog,
  type,
}: NonNullable<ItemRoutes['AddItemScreen']>) {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  // A draft of changes still belongs to its item.
  const form = useItemForm(item && isDuplicate && !item.isDraft ? toItemCopy(item) : item, type);
  const { formState, updateFormState, pricingErrors } = form;
  const { images, saveImages, hasChangedImages } = useCatalogImages(item?.images);
  const save = useItemSave({ ...form, saveCatalogImages: fromCatalog ? saveImages : undefined });
  const { scan, scannerDialogs } = useBarcodeScanner();
  const [isAddingVariations, setIsAddingVariations] = useState(false);
  const [isUploadingImage, setIsUploadingImage] = useState(false);
  const openState = useOpenSections();

  const section = (name: string) => ({ formState, updateFormState, ...openState(name) });

  const hasErrors =
    hasTrueProperty(pricingErrors) || formState.availableVariants.some(({ errors }) => hasTrueProperty(errors));

  return (
    <ScreenContainer
      navigation={navigation}
      title={t(titleOf(formState))}
      isHeld={save.isSaving}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton
            title={t('save')}
            deactive={!formState.name.trim() || hasErrors || isUploadingImage}
            isLoading={save.isSaving}
            onPress={save.handleSaveItem}
          />
        </View>
      }
    >
      <ItemInfoSection
        {...form}
        onAddVariations={() => setIsAddingVariations(true)}
        handleVariationBarcodeScan={(place) =>
          scan((barcode) =>
            updateFormState(({ availableVariants }) => ({
              availableVariants: availableVariants.map((variant, index) =>
                index === place ? { ...variant, barcode } : variant,
              ),
            })),
          )
        }
      />
      <ItemVatSection {...section('vat')} />
      <ItemBarcodeSection
        {...section('barcode')}
        handleBarcodeScanning={() => scan((barcode) => updateFormState({ barcode }))}
      />
      <ItemCategorySection {...section('category')} />
      <ItemImageSection
        {...section('image')}
        isUploadingImage={isUploadingImage}
        setIsUploadingImage={setIsUploadingImage}
      />
      {fromCatalog ? <CatalogImagesSection {...section('catalog')} {...images} /> : null}

      <LeaveQuestion
        isAsked={(form.hasInput || hasChangedImages) && !save.isSaving}
        isHeld={save.isSaving}
        // A draft has no place for the catalogue's pictures.
        onKeepDraft={hasChangedImages ? undefined : save.handleKeepDraft}
      />
      <VariationOptionsModal
        isModalVisible={isAddingVariations}
        onModalClose={() => setIsAddingVariations(false)}
        itemType={categoryTypeOf(formState.type)}
        onSave={form.handleSaveVariation}
      />
      {scannerDialogs}
      <DraftNotice
        reason={save.draftReason}
        title={t('ITEM_DRAFT_SAVED')}
        explanation={t('ITEM_DRAFT_EXPLANATION')}
        listTitle={t('GO_TO_ITEMS')}
        goToList={save.goToDrafts}
        onClose={save.closeDraftNotice}
      />
    </ScreenContainer>
  );
});
