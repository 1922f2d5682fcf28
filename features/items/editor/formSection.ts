import type { ItemForm } from '@/features/items/shared/itemForm';

/** What each part of the form shows and changes. It keeps nothing of the item by itself. */
export interface FormPartProps {
  formState: ItemForm;
  /** Lays the given fields over the form. */
  updateFormState: (patch: Partial<ItemForm>) => void;
}

export interface FormSectionProps extends FormPartProps {
  isExpanded: boolean;
  onToggle: () => void;
}
