import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { FormPage } from '@/ui/pages/frames/FormPage';

interface DestinationPageProps {
  /** Of the page, already translated. */
  heading: string;
  /** Of the destination. */
  title: string;
  setTitle: (title: string) => void;
  /** Whether all but the title is there. */
  canSave: boolean;
  isSaving: boolean;
  onSave: () => void;
  children: ReactNode;
}

/** The form of a saved destination: its title, and below that its number. */
export const DestinationPage = observer(function DestinationPage({
  heading,
  title,
  setTitle,
  canSave,
  isSaving,
  onSave,
  children,
}: DestinationPageProps) {
  const { t } = useTranslation();
  return (
    <FormPage
      title={heading}
      onSave={onSave}
      saveTitle={t('SAVE')}
      isSaving={isSaving}
      deactive={!canSave || !title.trim()}
    >
      <FloatingLabelInput
        value={title}
        onChangeText={setTitle}
        placeholder={t('title')}
        required
        autoComplete="off"
        autoCorrect={false}
      />
      {children}
    </FormPage>
  );
});
