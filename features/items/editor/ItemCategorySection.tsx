/*
 * Lets the user mark an item as internal and file it under a category and a subcategory, both
 * stored in the form by title. The category list comes from a query that depends on the item's
 * type, and the fields appear once it has loaded without failure. Either field can open the same
 * dialog, whose mode is kept here. The dialog's callbacks go through one helper, which sends the
 * request, chooses the new title on success and tells the dialog whether it worked.
 */
import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { categoryTypeOf, useItemCategories } from '@/features/items/shared/itemCategoryQueries';
import type { ItemForm } from '@/features/items/shared/itemForm';
import { CollapsibleSection } from '@/ui/cards/CollapsibleSection';
import { Line } from '@/ui/cards/Line';
import { SelectField } from '@/ui/choices/SelectField';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { RetryRow } from '@/ui/lists/RetryRow';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { CreateCategoryModal } from './CreateCategoryModal';
import type { FormSectionProps } from './formSection';

/** Where the item is filed. Categories that are missing are made on the spot. */
export const ItemCategorySection = observer(function ItemCategorySection({
  isExpanded,
  onToggle,
  formState: { type, isInternalUseOnly = false, itemCategory = '', itemSubCategory = '' },
  updateFormState,
}: FormSectionProps) {
  const { t } = useTranslation();
  // The type decides which categories are asked for, so an item of another type may be offered
  // another list.
  const { categories, isLoading, hasFailed, refetch, createCategory, extendCategory } = useItemCategories(
    categoryTypeOf(type),
  );
  // Undefined keeps the dialog closed; otherwise the value says what it creates.
  const [dialog, setDialog] = useState<'category' | 'subcategory'>();
  const { isBusy, run } = useBusy();
  // Kept in the order of the categories, as the select field marks its choice by index. A title
  // that isn't in the list gives -1.
  const titles = categories.map(({ title }) => title);
  // Found by title, because the form holds no id. It is undefined while nothing is chosen, or when
  // the stored title isn't among the loaded categories.
  const selectedCat = categories.find(({ title }) => title === itemCategory);
  // Without a selected category this is empty, and the subcategory field isn't drawn. An editable
  // category gets the field even with an empty list, so that its first subcategory can be created.
  const subCategories = selectedCat?.subCategories ?? [];

  /** Creates the category, and chooses it. */
  const create = async (send: () => Promise<ApiEnvelope | undefined>, chosen: Partial<ItemForm>) => {
    // Set from inside the task, so it stays false unless a successful reply arrives.
    let isDone = false;
    await run(async () => {
      const reply = await send();
      // The reply can be undefined, for instance when a subcategory is asked for and no category
      // is selected. That counts as a failure and shows the general message.
      isDone = Boolean(reply?.success);
      // The form changes only after success, so it never takes a title from here that the server
      // has refused. A new category also empties the subcategory, which belonged to the previous
      // one.
      if (isDone) updateFormState(chosen);
      else ToastItAlert(t(reply?.message || 'problem'));
    });
    return isDone;
  };

  return (
    <CollapsibleSection title={t('category')} icon="category" isExpanded={isExpanded} onToggle={onToggle}>
      <SwitchRow
        title={t('IS_ITEM_INTERNAL_USE_ONLY')}
        value={isInternalUseOnly}
        valueText={isInternalUseOnly ? t('YES') : t('NO')}
        helperText={t('ITEM_INTERNAL_USE_DESCRIPTION')}
        onValueChange={(isOn) => updateFormState({ isInternalUseOnly: isOn })}
        containerStyle={{ marginTop: 0 }}
      />
      <Line style={{ marginTop: 24, marginBottom: 8 }} />
      {isLoading ? (
        <Loading />
      ) : hasFailed ? (
        <RetryRow text={t('CATEGORIES_NOT_LOADED')} onRetry={() => void refetch()} />
      ) : (
        <>
          <SelectField
            selectorTitle={t('category')}
            helperText={`${t('ITEM_CATEGORY_DESCRIPTION')} ${t('ADD_ITEM_CATEGORY_DESCRIPTION')}`}
            items={titles}
            defaultValueByIndex={titles.indexOf(itemCategory)}
            handleSelect={(title) =>
              title === itemCategory || updateFormState({ itemCategory: title, itemSubCategory: '' })
            }
            onClear={() => updateFormState({ itemCategory: '', itemSubCategory: '' })}
            createTitle={t('CREATE_CATEGORY')}
            handleCreate={() => setDialog('category')}
          />
          {subCategories.length || selectedCat?.editable ? (
            <SelectField
              selectorTitle={t('subcategory')}
              items={subCategories}
              defaultValueByIndex={subCategories.indexOf(itemSubCategory)}
              handleSelect={(title) => updateFormState({ itemSubCategory: title })}
              onClear={() => updateFormState({ itemSubCategory: '' })}
              // Only the business's own categories can get subcategories.
              createTitle={selectedCat?.editable ? t('CREATE_SUBCATEGORY') : undefined}
              handleCreate={() => setDialog('subcategory')}
            />
          ) : null}
        </>
      )}
      <CreateCategoryModal
        mode={dialog}
        onClose={() => setDialog(undefined)}
        parentCategory={itemCategory}
        onCreateCategory={(title) => create(() => createCategory(title), { itemCategory: title, itemSubCategory: '' })}
        onCreateSubcategory={(title) =>
          create(async () => selectedCat && extendCategory(selectedCat, title), { itemSubCategory: title })
        }
        isSaving={isBusy}
      />
    </CollapsibleSection>
  );
});
