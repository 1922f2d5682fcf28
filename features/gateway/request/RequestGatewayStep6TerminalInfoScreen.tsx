import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { isValidSlug, useFreeAddress } from '@/features/gateway/terminals/create/payAddress';
import { PayAddressField } from '@/features/gateway/terminals/create/PayAddressField';
import { isPageTitleValid, PageTextFields } from '@/features/gateway/terminals/create/PageTextFields';
import { ImageAttachmentPicker } from '@/ui/files/ImageAttachmentPicker';
import { AppText } from '@/ui/text/AppText';
import { RequestStepLayout } from './RequestStepLayout';
import { useRequestStep } from './draft/useRequestStep';

/** The payment page that the gateway will have. Goes on once nobody else has its address. */
export function RequestGatewayStep6TerminalInfoScreen() {
  const { t } = useTranslation();
  const { copy, change, goOn, work } = useRequestStep('terminalInfo');
  const [isUploading, setIsUploading] = useState(false);
  const { isBusy, handleNext } = useFreeAddress(copy.identity, () => goOn('RequestGatewayStep7Screen'));
  const isComplete = isValidSlug(copy.identity) && isPageTitleValid(copy.title) && Boolean(copy.logoImageMediaId);
  return (
    <RequestStepLayout
      work={work}
      heading={t('TERMINAL_INFO')}
      step={7}
      isNextOff={!isComplete || isUploading}
      isBusy={isBusy}
      onNext={() => void handleNext()}
      style={{ gap: 16 }}
    >
      <View style={{ marginTop: 16, gap: 4 }}>
        <AppText style={{ fontWeight: '500' }}>{t('ENTER_PELORA_PAY_URL')}</AppText>
        <AppText>{t('ENTER_PELORA_PAY_URL_DESCRIPTION')}</AppText>
      </View>
      <PayAddressField identity={copy.identity} onChange={(identity) => change({ identity })} />
      <PageTextFields texts={copy} onChange={change} />
      <ImageAttachmentPicker
        attachmentTitle={t('IPG_LOGO')}
        mediaCategory="ipg-contract"
        url={copy.imageUrl}
        setUrl={(imageUrl) => change({ imageUrl })}
        setMediaId={(logoImageMediaId) => change({ logoImageMediaId })}
        isUploading={isUploading}
        setIsUploading={setIsUploading}
      />
    </RequestStepLayout>
  );
}
