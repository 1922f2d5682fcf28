import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { FormPage } from '@/ui/pages/frames/FormPage';

interface ChoicePageProps {
  /** Already translated. */
  title: string;
  canChoose: boolean;
  onChoose: () => void;
  /** Scrolls by itself. */
  children: ReactNode;
}

/** Chooses something for a form, which stays as it is when the page is left. */
export const ChoicePage = observer(function ChoicePage({ title, canChoose, onChoose, children }: ChoicePageProps) {
  const { t } = useTranslation();
  return (
    <FormPage
      title={title}
      noBack
      hasFlatlist
      onSave={onChoose}
      saveTitle={t('OK')}
      deactive={!canChoose}
      isSaving={false}
    >
      {children}
    </FormPage>
  );
});
