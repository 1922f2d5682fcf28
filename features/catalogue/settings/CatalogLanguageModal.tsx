import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useCatalogSave } from '@/features/catalogue/records/useCatalogSave';
import type { SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';
import { useCompanyLanguages } from '@/features/business/shared/useCompanyLanguages';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { CatalogChoiceModal } from './CatalogChoiceModal';

interface CatalogLanguageModalProps extends SettingsDialogProps {
  /** The language's own name. */
  selectedLang: string;
}

/** The language that the catalogue's page speaks to its visitors. */
export const CatalogLanguageModal = observer(function CatalogLanguageModal({
  selectedLang,
  ...dialog
}: CatalogLanguageModalProps) {
  const { t } = useTranslation();
  const { availableLanguages } = businessStore;
  const { error, isFetching, refetch } = useCompanyLanguages(true);
  const [picked, setPicked] = useState<string>();
  const chosen = picked ?? availableLanguages.find(({ name }) => name === selectedLang)?.lang;
  const { isSaving, save } = useCatalogSave();

  const handleSave = () => {
    const language = availableLanguages.find(({ lang }) => lang === chosen);
    if (language) save({ lang: language.lang, dir: language.dir }, { onSaved: dialog.onModalClose, isQuiet: true });
    else ToastItAlert(t('problem'));
  };

  return (
    <CatalogChoiceModal
      {...dialog}
      title={t('CATALOG_LANGUAGE')}
      choices={availableLanguages.map(({ lang, name }) => ({ code: lang, label: name }))}
      chosen={chosen}
      onChoose={setPicked}
      onSave={handleSave}
      isSaving={isSaving}
    >
      {error && !isFetching && !availableLanguages.length ? (
        <LoadFailed isInset failure={error.message} onRetry={() => void refetch()} />
      ) : null}
    </CatalogChoiceModal>
  );
});
