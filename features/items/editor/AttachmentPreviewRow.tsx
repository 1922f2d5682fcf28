/*
 * Draws one bordered row with a small picture on the left and a red delete button on the right. It
 * keeps no state: the parent supplies the address and decides what a press or a deletion does. The
 * picture is a button for screen readers too, and it is disabled when the parent passes no
 * onPress.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { Picture } from '@/ui/look/Picture';

interface AttachmentPreviewRowProps {
  address: string;
  /** Opens a larger view. */
  onPress?: () => void;
  /**
   * The row only reports the press. It disappears when the parent takes the picture out of its own
   * list.
   */
  onDelete: () => void;
}

/** One picture that the catalogue shows of an item. */
export const AttachmentPreviewRow = observer(function AttachmentPreviewRow({
  address,
  onPress,
  onDelete,
}: AttachmentPreviewRowProps) {
  const { t } = useTranslation();
  const { border, errorRed } = preferencesStore.NEWCOLORS;
  return (
    <View
      style={{
        height: 60,
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'space-between',
        paddingHorizontal: 8,
        borderWidth: 1,
        borderRadius: 10,
        borderColor: border,
      }}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('viewFile')}
        disabled={!onPress}
        onPress={onPress}
        style={{ width: 44, height: 44, alignItems: 'center', justifyContent: 'center' }}
      >
        <Picture source={address} contentFit="contain" style={{ width: 40, height: 40 }} />
      </Pressable>
      <IconButton icon="delete-circle" ink={errorRed} label={t('removePicture')} onPress={onDelete} />
    </View>
  );
});
