import { useState } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { VatAccount } from '@/api/registers';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { numberOf, round, type DocumentFigures } from '@/features/figures/documentFigures';
import { DiscountFields } from '@/ui/amounts/DiscountFields';
import { discountKindOf, type DiscountKind } from '@/ui/amounts/discounts';
import { FormattedAmountInput } from '@/ui/amounts/FormattedAmountInput';
import { SelectField } from '@/ui/choices/SelectField';
import type { DocumentErrors, DocumentForm } from './documentForm';
import { TotalRow } from './InvoiceItemForm';
import { SectionTitle } from './SectionTitle';

interface InvoiceCalculationsSectionProps {
  form: DocumentForm;
  updateFormState: (patch: Partial<DocumentForm>) => void;
  figures: DocumentFigures;
  errors: DocumentErrors;
  vatList: readonly VatAccount[];
  type: 'INVOICE' | 'ESTIMATE' | 'PURCHASE_INVOICE';
}

/** The discount on the whole document, and the shipping. */
export const InvoiceCalculationsSection = observer(function InvoiceCalculationsSection({
  form,
  updateFormState,
  figures,
  errors,
  vatList,
  type,
}: InvoiceCalculationsSectionProps) {
  const { t } = useTranslation();
  const { discountFlat, discountRate, shippingAmount, shippingVatId } = form;
  const [discountType, setDiscountType] = useState(() => discountKindOf(form));
  const handleSelect = (kind: DiscountKind) => {
    setDiscountType(kind);
    updateFormState({
      ...(kind !== 'flat' && { discountFlat: '0' }),
      ...(kind !== 'percent' && { discountRate: '0' }),
    });
  };
  const title: TextKey = `${type}_CALCULATIONS`;
  return (
    <View>
      <SectionTitle title={t(title)} description={t(`${title}_DESCRIPTION`)} />
      <DiscountFields
        kind={discountType}
        onSelectKind={handleSelect}
        onChangeText={(text, field) => updateFormState({ [field]: text })}
        discountFlat={discountFlat}
        discountRate={discountRate}
        errors={errors}
        errorTexts={{
          ...(numberOf(discountFlat) > figures.netSum && { discountFlat: t('DISCOUNT_EXCEEDS_SUBTOTAL') }),
          ...(numberOf(discountRate) > 100 && { discountRate: t('DISCOUNT_RATE_EXCEED_100') }),
        }}
        percentHint={t('INVOICE_DISCOUNT_RATE_DESCRIPTION')}
      />
      <FormattedAmountInput
        placeholder={t('shippingCharges')}
        value={shippingAmount}
        onChangeText={(text) => updateFormState({ shippingAmount: text })}
        hasError={errors.shippingAmount}
      />
      {vatList.length && numberOf(shippingAmount) > 0 ? (
        <SelectField
          selectorTitle={t('WEB_SHIPPING_VAT')}
          items={['NONE', ...vatList.map(({ vatRate }) => String(vatRate))]}
          defaultValueByIndex={vatList.findIndex(({ _id }) => _id === shippingVatId) + 1}
          handleSelect={(_, index) => updateFormState(toShippingVat(vatList[index - 1]))}
        />
      ) : null}
    </View>
  );
});

const toShippingVat = (vat: VatAccount | undefined) => ({
  shippingVatId: vat?._id ?? null,
  shippingVatRate: String(vat?.vatRate ?? 0),
  shippingVatAccCode: vat?.accCode,
});

/** What the customer pays, with the VAT of each rate. */
export function EditorTotals({ exclTax, total, vatByRate }: DocumentFigures) {
  const { t } = useTranslation();
  return (
    <View style={{ gap: 8 }}>
      <TotalRow title={t('WEB_INVOICE_FOOTER_TOTAL_EXCL_TAX')}>{exclTax}</TotalRow>
      {vatByRate.map(([rate, amount]) => (
        <TotalRow key={rate} title={`${t('WEB_INVOICE_FOOTER_TAX_LABEL')} ${round(rate)}%`}>
          {amount}
        </TotalRow>
      ))}
      <TotalRow title={t('WEB_INVOICE_FOOTER_TOTAL_INCL_TAX')}>{total}</TotalRow>
    </View>
  );
}
