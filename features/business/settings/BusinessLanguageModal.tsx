import { useState } from 'react';
import { updateBusinessLanguage } from '@/api/company';
import { businessStore, type CompanyLanguage } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useCompanyLanguages } from '@/features/business/shared/useCompanyLanguages';
import { Line } from '@/ui/cards/Line';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { Loading } from '@/ui/waiting/Loading';
import { DialogButtons } from '@/ui/dialogs/DialogButtons';
import { DropdownLine } from '@/ui/choices/DropdownLine';
import { SettingsDialog, type SettingsDialogProps } from '@/ui/dialogs/SettingsDialog';
import { useSettingsSave } from './useSettingsSave';

/** The business's language comes first, then the user's. */
function findDefaultValue(languages: CompanyLanguage[]): number {
  const indexOf = (code: string) => languages.findIndex(({ lang }) => lang === code);
  const own = indexOf(businessStore.selectedBusinessSettings.lang);
  return own >= 0 ? own : Math.max(indexOf(userAccountStore.selectedLang), 0);
}

/** The language of the business's documents; that of the app is the user's own. */
export const BusinessLanguageModal = whileOpen(function BusinessLanguageModal(dialog: SettingsDialogProps) {
  const { t } = useTranslation();
  const { availableLanguages } = businessStore;
  const [picked, setPicked] = useState<string>();
  const { isSaving, save } = useSettingsSave(dialog.onModalClose);
  const { isFetching, error, refetch } = useCompanyLanguages(true);

  const handleLanguageChange = () => {
    if (!picked || picked === businessStore.selectedBusinessSettings.lang) dialog.onModalClose();
    else save({ lang: picked }, (companyId) => updateBusinessLanguage(companyId, picked));
  };

  const hasLanguages = availableLanguages.length > 0;
  return (
    <SettingsDialog onClose={dialog.onModalClose} title={t('businessLanguage')}>
      <Line />
      {isFetching && !hasLanguages ? <Loading height={96} /> : null}
      {error && !isFetching && !hasLanguages ? (
        <LoadFailed isInset failure={error.message} onRetry={() => void refetch()} />
      ) : null}
      {hasLanguages ? (
        <DropdownLine
          isFramed
          title={t('language')}
          items={availableLanguages.map(({ name }) => name)}
          defaultValueByIndex={findDefaultValue(availableLanguages)}
          handleSelect={(name) => setPicked(availableLanguages.find((language) => language.name === name)?.lang)}
        />
      ) : null}
      <DialogButtons
        onSave={hasLanguages ? handleLanguageChange : undefined}
        onCancel={dialog.onModalClose}
        isSaving={isSaving}
      />
    </SettingsDialog>
  );
});
