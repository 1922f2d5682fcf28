import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ImageAttachmentPicker } from '@/ui/files/ImageAttachmentPicker';
import { noFile } from '@/ui/pictures/fileNames';
import type { BusinessForm } from './useBusinessForm';

type BusinessImagesSectionProps = Omit<BusinessForm, 'isSavingData' | 'handleUpdateBusiness' | 'updateInitialData'>;

/** The logo, the signature and the seal. Picked images go up when the form is saved. */
export const BusinessImagesSection = observer(function BusinessImagesSection({
  businessDetails,
  setBusinessDetails,
  logoFile,
  setLogoFile,
  signatureFile,
  setSignatureFile,
  signatureUrl,
  setSignatureUrl,
  setShouldDeleteSignature,
  sealFile,
  setSealFile,
  sealUrl,
  setSealUrl,
  setShouldDeleteSeal,
}: BusinessImagesSectionProps) {
  const { t } = useTranslation();
  const isReadOnly = businessStore.role !== 'MANAGER';
  return (
    <View style={{ gap: 24 }}>
      <ImageAttachmentPicker
        disabled={isReadOnly}
        attachmentTitle={t('businessLogo')}
        file={logoFile}
        setFile={setLogoFile}
        url={businessDetails.logoUrl}
        aspectRatio={[1, 1]}
        handleDelete={() => {
          setLogoFile(noFile);
          setBusinessDetails((details) => ({ ...details, logoUrl: '' }));
        }}
      />
      <ImageAttachmentPicker
        disabled={isReadOnly}
        attachmentTitle={t('signature')}
        file={signatureFile}
        setFile={setSignatureFile}
        url={signatureUrl}
        aspectRatio={[2, 1]}
        hasDoodleOption
        handleDelete={() => {
          setSignatureFile(noFile);
          setSignatureUrl('');
          setShouldDeleteSignature(true);
        }}
      />
      <ImageAttachmentPicker
        disabled={isReadOnly}
        attachmentTitle={t('COMPANY_SEAL')}
        file={sealFile}
        setFile={setSealFile}
        url={sealUrl}
        aspectRatio={[1, 1]}
        handleDelete={() => {
          setSealFile(noFile);
          setSealUrl('');
          setShouldDeleteSeal(true);
        }}
      />
    </View>
  );
});
