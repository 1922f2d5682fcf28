import type { ClientForm } from '@/features/customers/shared/clientQueries';

/** What each part of the form shows and changes. All that is saved of the person is there. */
export interface FormPartProps {
  formState: ClientForm;
  /** Lays the given fields over the form. What comes of an answer is told from the form as it is by then. */
  updateFormState: (patch: Partial<ClientForm> | ((before: ClientForm) => Partial<ClientForm>)) => void;
}

export interface FormSectionProps extends FormPartProps {
  isExpanded: boolean;
  onToggle: () => void;
}
