import type { ClientForm } from '@/features/customers/shared/clientQueries';

/** What each part of the form shows and changes. All that is saved of the person is there. */
export interface FormPartProps {
  formState: ClientForm;
  /** Changes some fields of the form. After a request pass a function, as the form may have changed meanwhile. */
  updateFormState: (patch: Partial<ClientForm> | ((before: ClientForm) => Partial<ClientForm>)) => void;
}

export interface FormSectionProps extends FormPartProps {
  isExpanded: boolean;
  onToggle: () => void;
}
