import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { businessStore } from '@/core/stores/business';
import type { TextKey } from '@/core/texts/tables';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { OutsideYearNote } from '@/features/accounting/shared/years/OutsideYearNote';
import { CollapsibleSection } from '@/ui/cards/CollapsibleSection';
import { DateField } from '@/ui/dates/DateField';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { AttachmentUploader } from '@/ui/files/AttachmentUploader';
import type { IconName } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import type { DocumentKind } from './documentKind';

export interface SectionState {
  isExpanded: boolean;
  onToggle: (isExpanded: boolean) => void;
}

interface DescribedSectionProps extends SectionState {
  title: TextKey;
  description: TextKey;
  icon: IconName;
  children: ReactNode;
}

export function DescribedSection({ title, description, children, ...section }: DescribedSectionProps) {
  const { t } = useTranslation();
  return (
    <CollapsibleSection title={t(title)} {...section}>
      <AppText style={{ fontSize: 12 }}>{t(description)}</AppText>
      {children}
    </CollapsibleSection>
  );
}

interface InvoiceNumberSectionProps extends SectionState {
  invoiceNumber: string;
  referenceNumber: string;
  onInvoiceNumberChange: (text: string) => void;
  onReferenceNumberChange: (text: string) => void;
  type?: DocumentKind['type'];
  numberLabel?: TextKey;
}

export function InvoiceNumberSection({
  invoiceNumber,
  referenceNumber,
  onInvoiceNumberChange,
  onReferenceNumberChange,
  type = 'INVOICE',
  numberLabel = 'invoiceNumber',
  ...section
}: InvoiceNumberSectionProps) {
  const { t } = useTranslation();
  return (
    <DescribedSection
      {...section}
      title={`${type}_NUMBER_N_REFRENCE`}
      description={`${type}_NUMBER_N_REFRENCE_DESCRIPTION`}
      icon="info"
    >
      <FloatingLabelInput placeholder={t(numberLabel)} value={invoiceNumber} onChangeText={onInvoiceNumberChange} />
      <FloatingLabelInput
        placeholder={t('referenceNumber')}
        helperText={t('INVOICE_REFERENCE_NUMBER_HELPER')}
        value={referenceNumber}
        onChangeText={onReferenceNumberChange}
      />
    </DescribedSection>
  );
}

interface InvoiceDatesSectionProps extends SectionState {
  createDate: number | null;
  dueDate: number | null;
  onCreateDateChange: (date: number | null) => void;
  onDueDateChange: (date: number | null) => void;
  /** The date decides the financial year. Estimates never go into the books. */
  isForBooks: boolean;
  type?: DocumentKind['infoType'];
}

export function InvoiceDatesSection({
  createDate,
  dueDate,
  onCreateDateChange,
  onDueDateChange,
  isForBooks,
  type = 'INVOICE',
  ...section
}: InvoiceDatesSectionProps) {
  const { t } = useTranslation();
  const note = isForBooks ? <OutsideYearNote date={createDate} /> : null;
  return (
    <>
      <DescribedSection {...section} title={`${type}_DATES`} description={`${type}_DATES_DESCRIPTION`} icon="calendar">
        <DateField title={t('createDate')} value={createDate} setDatePicked={onCreateDateChange} shouldNotNull />
        {note}
        <DateField
          title={t(type === 'ESTIMATE' ? 'VALID_TILL' : 'dueDate')}
          value={dueDate}
          setDatePicked={onDueDateChange}
        />
      </DescribedSection>
      {/* Shown also when the section is closed, as the user may not know the date of a draft from last year. */}
      {section.isExpanded ? null : <View style={{ marginTop: -8, marginBottom: 8 }}>{note}</View>}
    </>
  );
}

interface InvoiceAdditionalInfoSectionProps extends SectionState {
  termsAndConditions: string;
  onTermsAndConditionsChange: (text: string) => void;
  /** Only some documents say how they can be paid. */
  paymentDescription?: string;
  onPaymentDescriptionChange?: (text: string) => void;
  type?: DocumentKind['infoType'];
}

const threeLines = { multiline: true, numberOfLines: 3, style: { height: 123 } } as const;

export function InvoiceAdditionalInfoSection({
  termsAndConditions,
  onTermsAndConditionsChange,
  paymentDescription,
  onPaymentDescriptionChange,
  type = 'INVOICE',
  ...section
}: InvoiceAdditionalInfoSectionProps) {
  const { t } = useTranslation();
  return (
    <DescribedSection
      {...section}
      title={`${type}_ADDITIONAL_INFO`}
      description={`${type}_ADDITIONAL_INFO_DESCRIPTION`}
      icon="details"
    >
      <FloatingLabelInput
        {...threeLines}
        placeholder={t('termsAndConditions')}
        value={termsAndConditions}
        onChangeText={onTermsAndConditionsChange}
      />
      {onPaymentDescriptionChange ? (
        <FloatingLabelInput
          {...threeLines}
          placeholder={t('paymentDescription')}
          value={paymentDescription}
          onChangeText={onPaymentDescriptionChange}
        />
      ) : null}
    </DescribedSection>
  );
}

interface InvoiceAttachmentsSectionProps extends SectionState {
  /** New files. */
  attachments: PickedFile[];
  /** Addresses of stored files that stay. */
  currentAttachments: string[];
  onAttachmentsChange: (files: PickedFile[]) => void;
  onCurrentAttachmentsChange: (addresses: string[]) => void;
  type?: DocumentKind['type'];
}

export const InvoiceAttachmentsSection = observer(function InvoiceAttachmentsSection({
  attachments,
  currentAttachments,
  onAttachmentsChange,
  onCurrentAttachmentsChange,
  type = 'INVOICE',
  ...section
}: InvoiceAttachmentsSectionProps) {
  const { t } = useTranslation();
  return (
    <DescribedSection
      {...section}
      title={`${type}_ATTACHMENTS`}
      description={`${type}_ATTACHMENTS_DESCRIPTION`}
      icon="image"
    >
      {businessStore.hasAuthority('UPLOAD_INVOICE') ? (
        <AttachmentUploader
          attachments={attachments}
          setAttachments={onAttachmentsChange}
          currentAttachments={currentAttachments}
          setCurrentAttachments={onCurrentAttachmentsChange}
          attachmentTitle={t(`${type}_ATTACHMENTS`)}
          uploadTitle={t(`UPLOAD_${type}_ATTACHMENTS`)}
          style={{ marginTop: 16 }}
        />
      ) : null}
    </DescribedSection>
  );
});
