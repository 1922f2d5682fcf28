import { useTranslation } from '@/core/translations/LanguageProvider';
import { GreyRow } from '@/ui/cards/GreyRow';
import { NameDialog } from '@/ui/fields/NameDialog';

interface CreateCategoryModalProps {
  /** What is made; the dialog is hidden without it. */
  mode: 'category' | 'subcategory' | undefined;
  onClose: () => void;
  /** The title of the category that gets the subcategory. */
  parentCategory: string;
  /** Both functions tell whether it exists now. */
  onCreateCategory: (title: string) => Promise<boolean>;
  onCreateSubcategory: (title: string) => Promise<boolean>;
  isSaving: boolean;
}

/** Asks for the name of a new category, or of a new part of one. */
export function CreateCategoryModal({
  mode,
  onClose,
  parentCategory,
  onCreateCategory,
  onCreateSubcategory,
  isSaving,
}: CreateCategoryModalProps) {
  const { t } = useTranslation();
  const isPart = mode === 'subcategory';
  const title = isPart ? t('CREATE_SUBCATEGORY') : t('CREATE_CATEGORY');
  return mode !== undefined ? (
    <NameDialog
      onClose={onClose}
      title={title}
      fieldTitle={isPart ? t('SUBCATEGORY_NAME') : t('CATEGORY_NAME')}
      actionTitle={title}
      onCreate={isPart ? onCreateSubcategory : onCreateCategory}
      isSaving={isSaving}
    >
      {isPart ? <GreyRow title={`${t('PARENT_CATEGORY')}:`} value={t(parentCategory)} /> : null}
    </NameDialog>
  ) : null;
}
