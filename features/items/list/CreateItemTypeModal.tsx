/*
 * Offers product and service as two options and hands the chosen one to AddItemScreen as its type
 * param. Hiding the dialog is left to the parent's onModalClose, which runs after a choice as well
 * as on dismissal.
 */
import type { ItemCategoryType } from '@/api/items';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ItemRoutes } from '@/features/items/itemRoutes';
import { TypeChoiceModal } from '@/ui/dialogs/TypeChoice';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import type { StackNavigation } from '@/ui/pages/pageNavigation';

interface CreateItemTypeModalProps {
  onModalClose: () => void;
  navigation: StackNavigation<ItemRoutes>;
}

/** Asks whether the new item is a product or a service, and opens the form for it. */
export const CreateItemTypeModal = whileOpen(function CreateItemTypeModal({
  navigation,
  onModalClose,
}: CreateItemTypeModalProps) {
  const { t } = useTranslation();
  // Returns the press handler instead of acting at once, since open('PRODUCT') is called while the
  // options are drawn. Without the inner function, each render would navigate.
  const open = (type: ItemCategoryType) => () => {
    navigation.navigate('AddItemScreen', { type });
    onModalClose();
  };
  return (
    <TypeChoiceModal
      onClose={onModalClose}
      title={t('CREATE_NEW_ITEM')}
      description={t('CHOOSE_ITEM_TYPE')}
      options={[
        {
          icon: 'product-outline',
          title: t('PRODUCT'),
          description: t('ITEM_PRODUCT_DESCRIPTION'),
          onPress: open('PRODUCT'),
        },
        {
          icon: 'service-outline',
          title: t('SERVICE'),
          description: t('ITEM_SERVICE_DESCRIPTION'),
          onPress: open('SERVICE'),
        },
      ]}
    />
  );
});
