import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import type { Catalog, CatalogSettings } from '@/api/catalogue';
import { BuildFlags } from '@/core/buildFlags';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useCompanyLanguages } from '@/features/business/shared/useCompanyLanguages';
import { catalogPage } from '@/features/catalogue/records/catalogPage';
import { useCatalogSave } from '@/features/catalogue/records/useCatalogSave';
import { useCatalogSettings } from '@/features/catalogue/records/useCatalogSettings';
import { EntryRow } from '@/ui/buttons/EntryRow';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { LoadFailed } from '@/ui/lists/LoadFailed';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import { Loading } from '@/ui/waiting/Loading';
import { CatalogDeletion } from './CatalogDeletion';
import { CatalogLanguageModal } from './CatalogLanguageModal';
import { CheckoutAddressRuleModal, OutOfStockRuleModal } from './CatalogRuleModals';

/** The name of the language that the catalogue speaks, or would speak without one of its own. */
function getSelectedLang({ lang }: Catalog): string {
  const nameOf = (code: string) => businessStore.availableLanguages.find((language) => language.lang === code)?.name;
  const buildsOwn = BuildFlags.isPersianVersion ? 'فارسی' : 'English';
  return nameOf(lang) ?? nameOf(businessStore.selectedBusinessSettings.lang) ?? buildsOwn;
}

/** How the catalogue speaks, groups its items and sells them, and the way to delete it. */
export default catalogPage(
  'CATALOG_SETTINGS',
  observer(function CatalogSettingsScreen({ catalog, header }) {
    const { t } = useTranslation();
    const { catalogSettings, isLoading, retry } = useCatalogSettings();
    const [isChoosingLanguage, setIsChoosingLanguage] = useState(false);
    const { isSaving, save } = useCatalogSave();
    useCompanyLanguages();
    const selectedLang = getSelectedLang(catalog);

    return (
      <ScreenContainer {...header} style={{ gap: 12 }}>
        <EntryRow
          icon="language"
          title={t('CATALOG_LANGUAGE')}
          value={selectedLang}
          onPress={() => setIsChoosingLanguage(true)}
        />
        {isSaving ? (
          <Loading small height={56} />
        ) : (
          <SwitchRow
            title={t('CATALOG_CATEGORIZATION')}
            value={catalog.isCategorization ?? false}
            onValueChange={(isCategorization) => save({ isCategorization }, { isQuiet: true })}
            containerStyle={{ minHeight: 56, marginTop: 0, borderRadius: 16 }}
          />
        )}
        {catalogSettings ? <Rules {...catalogSettings} /> : null}
        {isLoading ? <Loading height={124} /> : null}
        {catalogSettings || isLoading ? null : <LoadFailed onRetry={retry} />}
        {businessStore.hasAuthority('DELETE_ALL_ITEM') ? <CatalogDeletion navigation={header.navigation} /> : null}
        {isChoosingLanguage ? (
          <CatalogLanguageModal onModalClose={() => setIsChoosingLanguage(false)} selectedLang={selectedLang} />
        ) : null}
      </ScreenContainer>
    );
  }),
);

/** What a catalogue does for which no rule was chosen. */
function Rules({ outOfStockRule = 'SHOW', checkoutAddressRule }: CatalogSettings) {
  const { t } = useTranslation();
  const [open, setOpen] = useState<'stock' | 'address'>();
  const dialog = { onModalClose: () => setOpen(undefined) };
  const addressRule = checkoutAddressRule || 'OPTIONAL';
  return (
    <>
      <EntryRow
        icon="inventory"
        title={t('OUT_OF_STOCK_RULE')}
        value={t(outOfStockRule)}
        onPress={() => setOpen('stock')}
      />
      <EntryRow
        icon="shipping-address"
        title={t('CHECKOUT_ADDRESS_RULE')}
        value={t(addressRule)}
        onPress={() => setOpen('address')}
      />
      {open === 'stock' ? <OutOfStockRuleModal {...dialog} selectedRule={outOfStockRule} /> : null}
      {open === 'address' ? <CheckoutAddressRuleModal {...dialog} selectedRule={addressRule} /> : null}
    </>
  );
}
