import { observer } from 'mobx-react-lite';
import { LayoutAnimation, View, type StyleProp, type ViewStyle } from 'react-native';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useLatestCallback } from '@/core/useLatestCallback';
import { IconButton } from '@/ui/buttons/IconButton';
import { TitledCard } from '@/ui/cards/TitledCard';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Picture } from '@/ui/look/Picture';
import type { ChosenFile } from '@/ui/pictures/choosePicture';
import { PictureSourceTiles } from '@/ui/pictures/PictureSourceTiles';
import { ToastItAlert } from '@/ui/toasts/toasts';

const MAX_COUNT = 3;

interface PaymentAttachmentsPickerProps {
  /** The form holds them, and uploads them when it saves. */
  attachments: PickedFile[];
  setAttachments: (attachments: PickedFile[]) => void;
  /** Already translated. */
  attachmentTitle?: string;
  style?: StyleProp<ViewStyle>;
}

const animateRows = () => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);

/** Collects the pictures of a payment. */
export const PaymentAttachmentsPicker = observer(function PaymentAttachmentsPicker({
  attachments,
  setAttachments,
  attachmentTitle,
  style,
}: PaymentAttachmentsPickerProps) {
  const { t } = useTranslation();
  // A large picture takes a moment to shrink: what was added or removed meanwhile must not be lost.
  const add = useLatestCallback((chosen: ChosenFile) => {
    if (typeof chosen === 'string') return;
    animateRows();
    setAttachments([...attachments, chosen]);
  });
  const canChoose = () => {
    if (attachments.length < MAX_COUNT) return true;
    ToastItAlert(t('MAX_ATTACHMENT_COUNT_REACHED'));
    return false;
  };
  return (
    <TitledCard
      cardTitle={attachmentTitle ?? t('attachments')}
      icon={<AppIcon name="attachment" size={20} ink="white" />}
      containerStyle={{ gap: 12 }}
      style={style}
    >
      {attachments.map(({ uri }, place) => (
        <View
          key={`${place} ${uri}`}
          style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}
        >
          <Picture
            accessibilityLabel={`${t('ATTACHMENT')} ${place + 1}`}
            source={uri}
            contentFit="contain"
            style={{ width: 40, height: 40 }}
          />
          <IconButton
            icon="delete"
            label={`${t('delete')} ${t('ATTACHMENT')} ${place + 1}`}
            onPress={() => {
              animateRows();
              setAttachments(attachments.filter((_file, other) => other !== place));
            }}
          />
        </View>
      ))}
      <PictureSourceTiles
        sources={['camera', 'gallery', 'file']}
        size={80}
        labels={{ camera: t('camera') }}
        permissionAction={t('continue')}
        canChoose={canChoose}
        onChosen={add}
      />
    </TitledCard>
  );
});
