import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { isAddressFree, isValidSlug } from '@/features/gateway/terminals/create/payAddress';
import { PayAddressField } from '@/features/gateway/terminals/create/PayAddressField';
import { isPageTitleValid, PageTextFields } from '@/features/gateway/terminals/create/PageTextFields';
import { ImageAttachmentPicker } from '@/ui/files/ImageAttachmentPicker';
import { AppText } from '@/ui/text/AppText';
import { useBusy } from '@/ui/waiting/useBusy';
import { RequestStepLayout } from './RequestStepLayout';
import { useRequestStep } from './useRequestStep';

/** The payment page that the gateway will have. Goes on once nobody else has its address. */
export function RequestGatewayStep6TerminalInfoScreen() {
  const { t } = useTranslation();
  const { copy, change, goOn } = useRequestStep('terminalInfo');
  const [isUploading, setIsUploading] = useState(false);
  const { isBusy, run } = useBusy();
  const isComplete = isValidSlug(copy.identity) && isPageTitleValid(copy.title) && Boolean(copy.logoImageMediaId);
  const handleNext = () =>
    run(async (isHere) => {
      if ((await isAddressFree(copy.identity)) && isHere()) goOn('RequestGatewayStep7Screen');
    });
  return (
    <RequestStepLayout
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
        hasCamera
        url={copy.imageUrl}
        setUrl={(imageUrl) => change({ imageUrl })}
        setMediaId={(logoImageMediaId) => change({ logoImageMediaId })}
        isUploading={isUploading}
        setIsUploading={setIsUploading}
      />
    </RequestStepLayout>
  );
}
