import { useRef, useState } from 'react';
import { Pressable, View } from 'react-native';
import { shareFile } from '@/core/platform/files/shareFile';
import { captureView } from '@/core/platform/pictures/captureView';
import { businessStore } from '@/core/stores/business';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { catalogAddress } from '@/features/catalogue/records/catalogAddress';
import { selectedCatalog } from '@/session/selectedCatalog';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SwitchRow } from '@/ui/choices/SwitchRow';
import { ThemeColorPickerModal } from '@/ui/choices/ThemeColorPickerModal';
import { BottomSheetModal } from '@/ui/dialogs/BottomSheetModal';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { AppIcon } from '@/ui/icons/AppIcon';
import { MAX_WIDTH } from '@/ui/look/layout';
import { imageUrlToBase64 } from '@/ui/pictures/imageUrlToBase64';
import { QrCode } from '@/ui/pictures/QrCode';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';

const QUIET_ZONE = 20;
const EXPORTED_WIDTH = 1080;

interface CatalogQrCodeModalProps {
  setIsModalVisible: (isVisible: boolean) => void;
  onModalClose?: () => void;
}

/** The address of the catalogue's page as a code to be printed or sent. */
export const CatalogQrCodeModal = whileOpen(function CatalogQrCodeModal({
  setIsModalVisible,
  onModalClose,
}: CatalogQrCodeModalProps) {
  const { t } = useTranslation();
  const { logoUrl = '' } = businessStore.selectedBusinessData ?? {};
  const [colour, setColour] = useState('#000000');
  const [isPickingColour, setIsPickingColour] = useState(false);
  const [hasLogo, setHasLogo] = useState(false);
  const [logo, setLogo] = useState<string>();
  const { isBusy: isLoadingLogo, run: load } = useBusy({ isLeavable: true });
  const { isBusy: isExporting, run } = useBusy({ isLeavable: true });
  const picture = useRef<View>(null);
  const catalog = selectedCatalog();
  if (!catalog) return null;

  /** The logo as data: a picture of the code can't contain a file from elsewhere. */
  const saveLogoBase64 = async () => setLogo((await imageUrlToBase64(logoUrl)) ?? undefined);
  const switchLogo = (isOn: boolean) => {
    setHasLogo(isOn);
    if (isOn && !logo && logoUrl.length >= 4) void load(saveLogoBase64);
  };
  const handleImageExport = async () => {
    const name = `${catalog.path}.png`;
    await shareFile(await captureView(picture, { format: 'png', width: EXPORTED_WIDTH, fileName: catalog.path }), name);
  };

  return (
    <BottomSheetModal
      onModalClose={() => {
        onModalClose?.();
        setIsModalVisible(false);
      }}
      hasCloseBtn
      modalHeight="35%"
      label={t('QRCODE')}
      style={{ paddingHorizontal: 16, paddingTop: 48 }}
    >
      {isLoadingLogo ? (
        <Loading />
      ) : (
        <View style={{ alignItems: 'center', gap: 16, paddingBottom: 16 }}>
          <View style={{ width: '75%', flexDirection: 'row', alignItems: 'center', gap: 8 }}>
            <AppText style={{ flex: 1, fontSize: 14, fontWeight: '700' }}>{`${t('QR_COLOR')}:`}</AppText>
            <View style={{ width: 20, height: 20, borderRadius: 10, backgroundColor: colour }} />
            <Pressable
              accessibilityRole="button"
              onPress={() => setIsPickingColour(true)}
              style={({ pressed }) => ({
                minHeight: 44,
                flexDirection: 'row',
                alignItems: 'center',
                gap: 4,
                opacity: pressed ? 0.3 : 1,
              })}
            >
              <AppIcon name="eye-dropper" size={20} />
              <AppText style={{ fontSize: 14 }}>{t('change')}</AppText>
            </Pressable>
          </View>
          {logoUrl ? (
            <SwitchRow
              title={t('SHOW_LOGO')}
              titleStyle={{ fontWeight: '700' }}
              value={hasLogo}
              onValueChange={switchLogo}
              helperText={`* ${t('LOGO_QR_DESCRIPTION')}`}
              containerStyle={{ width: '75%', marginTop: 0 }}
            />
          ) : null}
          <View ref={picture} collapsable={false}>
            <QrCode
              value={catalogAddress(catalog)}
              size={MAX_WIDTH * 0.7 + 2 * QUIET_ZONE}
              quietZone={QUIET_ZONE}
              label={t('QRCODE')}
              colour={colour}
              logo={hasLogo ? logo : undefined}
              logoSize={90}
            />
          </View>
          <PrimaryButton
            title={t('save')}
            deactive={isExporting}
            onPress={() => void run(() => handleImageExport().catch(() => undefined))}
          />
        </View>
      )}
      {isPickingColour ? (
        <ThemeColorPickerModal
          setIsModalVisible={setIsPickingColour}
          selectedColor={colour}
          handleSelectColor={setColour}
        />
      ) : null}
    </BottomSheetModal>
  );
});
