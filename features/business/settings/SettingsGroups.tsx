import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { AUTHORITIES } from '@/core/stores/authorities';
import { businessStore } from '@/core/stores/business';
import { noteFields } from '@/core/stores/businessDefaults';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { SectionHeading } from '@/features/business/information/SectionHeading';
import { businessCurrency } from '@/ui/amounts/businessCurrency';
import { leftToRightText } from '@/ui/look/leftToRight';
import { BusinessLanguageModal } from './BusinessLanguageModal';
import { CurrencyModal } from './CurrencyModal';
import { DefaultNotesModal } from './DefaultNotesModal';
import { DialogSetting } from '@/ui/dialogs/DialogSetting';
import { IncomeTaxSetting } from './IncomeTaxSetting';
import { NumberingSetting } from './NumberingSetting';
import { DecimalPlacesModal, getNumberFormat, NumberFormatModal } from './NumberModals';
import { TaxTypesModal } from './TaxTypesModal';

export function SettingsGroup({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={{ gap: 12 }}>
      <SectionHeading title={title} />
      {children}
    </View>
  );
}

/** Languages name themselves alike in every interface. */
const languageNames: Partial<Record<string, string>> = { fa: 'فارسی', en: 'English' };

/** Every setting of the selected business with its present value. Some roles may only read them. */
export const SettingsGroups = observer(function SettingsGroups() {
  const { t } = useTranslation();
  const settings = businessStore.selectedBusinessSettings;
  const isEditable = businessStore.hasAuthority(AUTHORITIES.UPDATE_COMPANY_SETTINGS);
  const note = noteFields.map((field) => settings[field]).find(Boolean);
  const taxPercent = leftToRightText(`${settings.taxOverallBillPercent}%`);
  return (
    <>
      <SettingsGroup title={t('DOCUMENT_NUMBERS')}>
        <NumberingSetting kind="invoice" icon="invoice" title={t('INVOICE')} isEditable={isEditable} />
        <NumberingSetting kind="estimate" icon="estimate" title={t('ESTIMATE')} isEditable={isEditable} />
        <NumberingSetting kind="expense" icon="expense" title={t('EXPENSE')} isEditable={isEditable} />
        <NumberingSetting kind="income" icon="income" title={t('INCOME')} isEditable={isEditable} />
        <NumberingSetting kind="delivery" icon="delivery-note" title={t('DELIVERY_NOTE')} isEditable={isEditable} />
      </SettingsGroup>
      <SettingsGroup title={t('AMOUNTS')}>
        <DialogSetting
          icon="cash"
          title={t('currency')}
          value={businessCurrency()}
          isEditable={isEditable}
          Dialog={CurrencyModal}
        />
        <DialogSetting
          icon="preferences"
          title={t('numberFormat')}
          value={getNumberFormat(settings.currencyformat)}
          isEditable={isEditable}
          Dialog={NumberFormatModal}
        />
        <DialogSetting
          icon="accounting"
          title={t('decimalPlaces')}
          value={settings.currencyDecimalPlaces}
          isEditable={isEditable}
          Dialog={DecimalPlacesModal}
        />
      </SettingsGroup>
      <SettingsGroup title={t('TAXES')}>
        <IncomeTaxSetting isEditable={isEditable} />
        <DialogSetting
          icon="bill-payment"
          title={t('itemTax')}
          value={settings.taxType === 'OVERALL_BILL' ? `${t('OVERALL_BILL')} ${taxPercent}` : t(settings.taxType)}
          isEditable={isEditable}
          Dialog={TaxTypesModal}
        />
      </SettingsGroup>
      <SettingsGroup title={t('DOCUMENT_TEXTS')}>
        <DialogSetting
          icon="template"
          title={t('defaultNotes')}
          value={note ?? t('NO_DEFAULT_NOTES')}
          isEditable={isEditable}
          Dialog={DefaultNotesModal}
        />
        <DialogSetting
          icon="language"
          title={t('businessLanguage')}
          value={languageNames[settings.lang] ?? settings.lang}
          isEditable={isEditable}
          Dialog={BusinessLanguageModal}
        />
      </SettingsGroup>
    </>
  );
});
