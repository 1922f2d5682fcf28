/*
 * Takes a signature as an image and sends it in two stages: the file is uploaded first, and the id
 * that comes back is then attached to the request. The picked file is held in state and copied to
 * `formRef`, if there is one, so that a wizard can show the step again with it. `onComplete` runs
 * only after the second stage has succeeded; each failure ends in a toast and leaves the file in
 * place.
 */
import { useEffect, useState } from 'react';
import { uploadOnboardingSignature } from '@/api/onboarding';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { refusalOf, rememberFile, uploadPaper, useSending } from '@/features/onboarding/ownFiles';
import { StepPage } from '@/features/onboarding/StepPage';
import type { FormMemory, StepProps } from '@/features/onboarding/stepProps';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ImageAttachmentPicker } from '@/ui/files/ImageAttachmentPicker';
import { noFile } from '@/ui/pictures/fileNames';
import { ToastItAlert } from '@/ui/toasts/toasts';

export interface SignatureForm {
  signatureFile: PickedFile;
}

interface SignatureStepProps extends StepProps {
  initialValues?: SignatureForm;
  formRef?: FormMemory<SignatureForm>;
}

/** The applicant's signature, drawn on the screen or on a picture. */
export function SignatureStep({ requestId, initialValues, formRef, onComplete, onGoBack }: SignatureStepProps) {
  const { t } = useTranslation();
  // `initialValues` counts only for the first render; a later change of it doesn't replace the
  // chosen file.
  const [signatureFile, setSignatureFile] = useState(initialValues?.signatureFile ?? noFile);
  const { isBusy, send } = useSending('SIGNATURE_ERROR');
  useEffect(() => {
    if (formRef) formRef.current = { signatureFile };
  }, [signatureFile, formRef]);

  const submit = () =>
    send(async () => {
      // `noFile` stands for "nothing chosen", so the test is for a `uri` and not for the object.
      // The button is inactive in the same case.
      if (!signatureFile.uri) {
        ToastItAlert(t('PLEASE_CREATE_SIGNATURE'));
        return;
      }
      const signatureId = await uploadPaper(signatureFile);
      if (!signatureId) {
        ToastItAlert(t('UPLOAD_FAILED'));
        return;
      }
      // The id lives only within this run: after a refusal, another press begins with
      // `uploadPaper` again.
      const reply = await uploadOnboardingSignature(requestId, signatureId);
      if (reply?.success) onComplete();
      else ToastItAlert(t(refusalOf(reply)));
    });

  return (
    <StepPage
      title={t('CREATE_SIGNATURE')}
      subtitle={t('CREATE_SIGNATURE_DESCRIPTION')}
      onGoBack={onGoBack}
      isBusy={isBusy}
      footer={
        <PrimaryButton
          title={t('NEXT')}
          deactive={!signatureFile.uri}
          isLoading={isBusy}
          onPress={() => void submit()}
        />
      }
    >
      <ImageAttachmentPicker
        attachmentTitle={t('signature')}
        hasDoodleOption
        aspectRatio={[2, 1]}
        file={signatureFile}
        setFile={(file) => {
          rememberFile(file.uri);
          setSignatureFile(file);
        }}
      />
    </StepPage>
  );
}
