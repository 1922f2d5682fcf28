import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { PdfRoutes } from '@/features/documents/PdfStack';
import { InvoiceShareModal } from '@/features/documents/rendering/InvoiceShareModal';
import { InvoiceWebViewRenderer } from '@/features/documents/rendering/InvoiceWebViewRenderer';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { StackNavigation } from '@/ui/pages/pageNavigation';

/** A document as its customer gets it. */
export const WebPreviewScreen = observer(function WebPreviewScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<PdfRoutes>>();
  const { params } = useRoute<RouteProp<PdfRoutes, 'WebPreview'>>();
  const { title, data, type, estimateShareId = null, ...shared } = params;
  const [isSharing, setIsSharing] = useState(false);
  const numbered = data.invoiceNumber
    ? `${t(type === 'ESTIMATE' ? 'ESTIMATE_DETAILS' : 'INVOICE_DETAILS')} ${data.invoiceNumber}`
    : t('PREVIEW');
  return (
    <ScreenContainer
      isScroll
      navigation={navigation}
      title={title || numbered}
      // Only for users who may change the look.
      hasSecondBtn={businessStore.hasAuthority('UPDATE_COMPANY_SETTINGS')}
      secondBtnIcon="color-palette"
      secondBtnLabel={t('invoiceAppearanceCustomization')}
      secondBtnPress={() => navigation.navigate('InvoicePdf', { data, type })}
      style={{ flex: 1, padding: 0 }}
      footer={
        <View style={{ padding: 16 }}>
          <PrimaryButton title={t('SHARE')} onPress={() => setIsSharing(true)} />
        </View>
      }
    >
      <InvoiceWebViewRenderer
        invoiceData={data}
        type={type}
        estimateShareId={estimateShareId}
        style={{ flex: 1, minHeight: 400 }}
      />
      <InvoiceShareModal
        {...shared}
        isModalVisible={isSharing}
        setIsModalVisible={setIsSharing}
        navigation={navigation}
        type={type}
        data={data}
        estimateShareId={estimateShareId}
      />
    </ScreenContainer>
  );
});
