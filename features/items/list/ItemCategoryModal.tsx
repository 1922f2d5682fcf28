/*
 * Lists the categories of one item type, lets the user search them and pick a subcategory, and,
 * with the right authority, add to them or delete them. Data and changes come from
 * useItemCategories; the modal itself holds the search, the form and the two busy states. A pick
 * goes to handleCatSelect and then closes the modal. Adding happens in a second dialog on top,
 * which closes only when the save has succeeded.
 */
import { useState } from 'react';
import { Keyboard, View } from 'react-native';
import type { ItemCategory, ItemCategoryType } from '@/api/items';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useItemCategories } from '@/features/items/shared/itemCategoryQueries';
import { EntryRow } from '@/ui/buttons/EntryRow';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { SettingsDialog } from '@/ui/dialogs/SettingsDialog';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { FloatingSearchInput } from '@/ui/fields/FloatingSearchInput';
import { List } from '@/ui/lists/List';
import { HeaderNoTab } from '@/ui/pages/frames/HeaderNoTab';
import { ModalPage } from '@/ui/pages/frames/ModalPage';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { CategoryCard } from './CategoryCard';
import { searchCategories } from './categoryLists';

interface ItemCategoryModalProps {
  onModalClose: () => void;
  /** Whose categories are listed and created. */
  itemType: ItemCategoryType;
  /**
   * The title of the chosen category, not its _id. Together with selectedSubCat it decides which
   * card shows a selection.
   */
  selectedCat: string;
  selectedSubCat: string;
  handleCatSelect: (category: ItemCategory, subCategory: string) => void;
}

/**
 * Shared starting value of the form. It's never changed in place, as each edit builds a new
 * object.
 */
const emptyForm = { catTitle: '', subCatTitle: '' };

/** Chooses a subcategory, and changes the categories that the business has. */
export const ItemCategoryModal = whileOpen(function ItemCategoryModal({
  onModalClose,
  itemType,
  selectedCat,
  selectedSubCat,
  handleCatSelect,
}: ItemCategoryModalProps) {
  const { t } = useTranslation();
  const { neutralBody } = preferencesStore.NEWCOLORS;
  const { queryKey, categories, isLoading, hasFailed, refetch, createCategory, extendCategory, deleteCategory } =
    useItemCategories(itemType);
  // What stands in the field. Typing changes this alone, and the list stays as it is until the
  // search is submitted.
  const [searchText, setSearchText] = useState('');
  // The search that the list really applies. Empty means that all categories are shown.
  const [term, setTerm] = useState('');
  const [form, setForm] = useState(emptyForm);
  const [isAdding, setIsAdding] = useState(false);
  // Separate from deleting, because a save marks only the dialog as busy, whereas a delete puts
  // the whole list into its loading state.
  const saving = useBusy();
  const deleting = useBusy();
  const mayChange = businessStore.hasAuthority('CREATE_ITEM');
  // Finds the full category behind a card by its _id, since the cards may be drawn from search
  // results instead of the loaded list. The assertion relies on each card coming from categories.
  const wholeOf = ({ _id }: ItemCategory) => categories.find((category) => category._id === _id)!;

  // Applies the trimmed text: ' tea ' searches for 'tea', and blanks alone bring the whole list
  // back.
  const search = () => {
    Keyboard.dismiss();
    setTerm(searchText.trim());
  };
  // Without an argument the form opens with what was last typed, which survives closing the dialog
  // but not Cancel. A card's plus button passes its own title and an empty subcategory instead.
  const openForm = (next = form) => {
    setForm(next);
    setIsAdding(true);
  };
  // Adds a subcategory to an existing category or creates a new category around it. For 'Drinks'
  // and 'Tea', an editable 'Drinks' is extended with 'Tea'; otherwise a new 'Drinks' is created
  // with ['Tea'].
  const handleAdd = () =>
    saving.run(async () => {
      const { catTitle, subCatTitle } = form;
      // Both titles are required. If either is blank, nothing is sent and the dialog stays open.
      if (!catTitle.trim() || !subCatTitle.trim()) return;
      // Only editable categories count, so a title that matches a fixed one leads to a new
      // category.
      const own = categories.find(({ editable, title }) => editable && title === catTitle);
      const reply = await (own ? extendCategory(own, subCatTitle) : createCategory(catTitle, [subCatTitle]));
      // A missing reply counts as a failure too. Returning here keeps the dialog and the typed
      // titles for another try.
      if (!reply?.success) {
        ToastItAlert(t(reply?.message || 'problem'));
        return;
      }
      // Ends the search as well, so that the new entry isn't hidden by an old term.
      setSearchText('');
      setTerm('');
      setForm(emptyForm);
      setIsAdding(false);
    });
  const handleDelete = (category: ItemCategory) =>
    deleting.run(async () => {
      const reply = await deleteCategory(category);
      if (reply?.success) setTerm('');
      else ToastItAlert(t(reply?.message || 'problem'));
    });

  // While this holds, the search field and the add row are gone and the list gets no rows, so
  // nothing can be picked or deleted a second time.
  const isWaiting = isLoading || deleting.isBusy;
  return (
    <ModalPage
      onClose={onModalClose}
      title={t('ITEM_CATEGORIES')}
      header={
        <HeaderNoTab
          noBack
          title={t('ITEM_CATEGORIES')}
          hasSecondBtn
          secondBtnIcon="close"
          secondBtnPress={onModalClose}
        />
      }
      hasFlatlist
    >
      <View style={{ flex: 1, backgroundColor: neutralBody }}>
        {isWaiting ? null : (
          <View style={{ gap: 16, paddingHorizontal: 16, paddingBottom: 8 }}>
            <FloatingSearchInput
              placeholder={t('searchCategories')}
              value={searchText}
              onChangeText={setSearchText}
              returnKeyType="search"
              onSubmitEditing={search}
              hasSearchButton
              handleSearch={search}
            />
            {mayChange ? <EntryRow icon="label-add" title={t('addCategory')} onPress={() => openForm()} /> : null}
          </View>
        )}
        <List
          data={isWaiting ? [] : term ? searchCategories(categories, term) : categories}
          newRowsOf={queryKey}
          keyExtractor={({ _id }) => _id}
          isLoading={isWaiting}
          hasFailed={hasFailed}
          onRetry={() => void refetch()}
          contentContainerStyle={{ flexGrow: 1, gap: 12, padding: 16 }}
          renderItem={({ item }) => (
            <CategoryCard
              category={item}
              selectedSubCat={item.title === selectedCat ? selectedSubCat : ''}
              mayChange={mayChange}
              onExtend={() => openForm({ catTitle: item.title, subCatTitle: '' })}
              onDelete={() => handleDelete(item)}
              onSelect={(subCategory) => {
                // Passes the full category, not the card's item, so the receiver gets the same
                // object whether or not a search is on.
                handleCatSelect(wholeOf(item), subCategory);
                onModalClose();
              }}
            />
          )}
        />
      </View>
      {isAdding ? (
        <SettingsDialog onClose={() => setIsAdding(false)} isBusy={saving.isBusy} title={t('addCategory')}>
          <FloatingLabelInput
            required
            placeholder={t('categoryTitle')}
            value={form.catTitle}
            onChangeText={(catTitle) => setForm({ ...form, catTitle })}
          />
          <FloatingLabelInput
            required
            placeholder={t('subcategory')}
            value={form.subCatTitle}
            onChangeText={(subCatTitle) => setForm({ ...form, subCatTitle })}
          />
          <DialogButtons
            isOutlined
            saveTitle={t('add')}
            isSaving={saving.isBusy}
            onSave={() => void handleAdd()}
            onCancel={() => {
              // Cancel drops the typed titles, unlike closing the dialog, which keeps them for the
              // next time.
              setForm(emptyForm);
              setIsAdding(false);
            }}
          />
        </SettingsDialog>
      ) : null}
    </ModalPage>
  );
});
