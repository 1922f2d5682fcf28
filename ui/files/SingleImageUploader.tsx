/*
 * Shows one of three states in a fixed order: a spinner while uploading, source tiles while there
 * is no picture, and otherwise the picture with a remove button. Both the tiles and the gallery
 * press on the picture report to the same onChosen from useImageField, so a first choice and a
 * replacement take one path.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { Picture } from '@/ui/look/Picture';
import { PictureSourceTiles } from '@/ui/pictures/PictureSourceTiles';
import { usePictureSources } from '@/ui/pictures/usePictureSources';
import { Loading } from '@/ui/waiting/Loading';
import { useImageField, type ImageFieldProps } from './useImageField';

interface SingleImageUploaderProps extends ImageFieldProps {
  /**
   * Adds the camera tile to the empty state only; pressing an existing picture opens the gallery
   * either way.
   */
  hasCamera?: boolean;
}

/**
 * Shared by the spinner's height and the picture's frame. The picture is drawn at 100 - 4 = 96,
 * which leaves one unit free inside the border on each side.
 */
const SIZE = 100;

/** The one-picture field of a sheet: a tile for each source, or the picture itself. */
export const SingleImageUploader = observer(function SingleImageUploader({
  hasCamera,
  ...field
}: SingleImageUploaderProps) {
  const { t } = useTranslation();
  const { neutralLight, errorRed } = preferencesStore.NEWCOLORS;
  const { picture, onChosen, remove } = useImageField(field);
  const { choose } = usePictureSources(onChosen);
  // Checked before the picture, so an upload hides the earlier picture and its buttons too. The
  // hooks stand above, since they must run on every render.
  if (field.isUploading) return <Loading height={SIZE} />;
  if (!picture) {
    return (
      <PictureSourceTiles
        sources={hasCamera ? ['gallery', 'camera'] : ['gallery']}
        onChosen={onChosen}
        labels={{ gallery: t('upload'), camera: t('camera') }}
      />
    );
  }
  return (
    <View style={{ alignItems: 'center' }}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('upload')}
        onPress={() => choose('gallery')}
        style={({ pressed }) => ({
          width: SIZE,
          height: SIZE,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: 1,
          borderStyle: 'dashed',
          borderRadius: 12,
          borderColor: neutralLight,
          opacity: pressed ? 0.5 : 1,
        })}
      >
        <Picture source={picture} contentFit="contain" style={{ width: SIZE - 4, height: SIZE - 4 }} />
      </Pressable>
      <TextButton title={t('remove')} titleStyle={{ color: errorRed }} onPress={remove} />
    </View>
  );
});
