import { useEffect, useState } from 'react';
import type { DocumentType } from '@/api/onboarding';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { rememberFile, useSending } from '@/features/onboarding/ownFiles';
import { StepPage } from '@/features/onboarding/StepPage';
import type { FormMemory, StepProps } from '@/features/onboarding/stepProps';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FloatingLabelInput } from '@/ui/fields/FloatingLabelInput';
import { ImageAttachmentPicker } from '@/ui/files/ImageAttachmentPicker';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { emptyForm, submitDocuments, whatIsMissing, type DocumentsForm } from './documentsForm';
import { IdCardImageUploader } from './IdCardImageUploader';

const CARD: [number, number] = [8.5, 5.5];

/** Kept for each type, as a birth certificate has other pictures than a card. */
export type DocumentsForms = Partial<Record<DocumentType, DocumentsForm>>;

interface DocumentsStepProps extends StepProps {
  documentType: DocumentType;
  initialValues?: DocumentsForms;
  formRef?: FormMemory<DocumentsForms>;
}

/** The pictures of the applicant's identity papers, and their number. */
export function DocumentsStep({
  requestId,
  documentType,
  initialValues,
  formRef,
  onComplete,
  onGoBack,
}: DocumentsStepProps) {
  const { t } = useTranslation();
  const [form, setForm] = useState(initialValues?.[documentType] ?? emptyForm);
  const { isBusy, send } = useSending('UPLOAD_FAILED');
  useEffect(() => {
    if (formRef) formRef.current = { ...formRef.current, [documentType]: form };
  }, [form, formRef, documentType]);

  const image = (name: 'firstImageFile' | 'secondImageFile') => ({
    file: form[name],
    setFile: (file: PickedFile) => {
      rememberFile(file.uri);
      setForm((old) => ({ ...old, [name]: file }));
    },
  });
  const number = (name: 'nationalCardSerialNumber' | 'nationalCardReceiptNumber') => ({
    required: true,
    value: form[name],
    onChangeText: (text: string) => setForm((old) => ({ ...old, [name]: text })),
  });

  const missing = whatIsMissing(documentType, form);
  const submit = () =>
    send(async () => {
      const failure = missing ?? (await submitDocuments(requestId, documentType, form));
      if (failure) ToastItAlert(t(failure));
      else onComplete();
    });

  return (
    <StepPage
      title={t('UPLOAD_DOCUMENTS')}
      subtitle={t('UPLOAD_DOCUMENTS_DESCRIPTION')}
      onGoBack={onGoBack}
      isBusy={isBusy}
      footer={
        <PrimaryButton
          title={t('NEXT')}
          deactive={missing !== undefined}
          isLoading={isBusy}
          onPress={() => void submit()}
        />
      }
    >
      {documentType === 'NATIONAL_CARD' ? (
        <>
          <FloatingLabelInput placeholder={t('NATIONAL_CARD_SERIAL_NUMBER')} {...number('nationalCardSerialNumber')} />
          <IdCardImageUploader
            attachmentTitle={t('IDENTITY_CARD_FRONT')}
            aspectRatio={CARD}
            {...image('firstImageFile')}
          />
          <IdCardImageUploader
            attachmentTitle={t('IDENTITY_CARD_BACK')}
            aspectRatio={CARD}
            {...image('secondImageFile')}
          />
        </>
      ) : (
        <>
          <ImageAttachmentPicker attachmentTitle={t('BIRTH_CERTIFICATE_FIRST_PAGE')} {...image('firstImageFile')} />
          <FloatingLabelInput
            placeholder={t('NATIONAL_CARD_RECEIPT_TRACKING_NUMBER')}
            {...number('nationalCardReceiptNumber')}
          />
        </>
      )}
    </StepPage>
  );
}
