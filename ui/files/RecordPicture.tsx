import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Picture } from '@/ui/look/Picture';
import { storedFileAddress } from './storedFiles';

export interface RecordPictureSize {
  /** The width; as wide as its place when left out. */
  size?: number;
  /** How many times as wide as high. */
  aspectRatio?: number;
  /** The size of what stands for a record without a picture. */
  iconSize?: number;
  borderRadius?: number;
}

interface RecordPictureProps extends RecordPictureSize {
  /** As the record has it: a whole address, or the id of a stored file. */
  picture: string | null | undefined;
  /** The sign of the record's type. */
  icon: IconName | undefined;
}

/** The picture of a person, an item or the like, or the sign of its type. */
export const RecordPicture = observer(function RecordPicture({
  picture,
  icon,
  size,
  aspectRatio = 1,
  iconSize = 24,
  borderRadius = 10,
}: RecordPictureProps) {
  return (
    <View
      aria-hidden
      style={{
        width: size ?? '100%',
        aspectRatio,
        alignItems: 'center',
        justifyContent: 'center',
        overflow: 'hidden',
        borderRadius,
        backgroundColor: preferencesStore.NEWCOLORS.neutralBody,
      }}
    >
      <Picture
        source={picture ? storedFileAddress(picture) : undefined}
        cachePolicy="memory"
        contentFit="cover"
        fallback={<AppIcon name={icon} size={iconSize} />}
        style={{ width: '100%', height: '100%' }}
      />
    </View>
  );
});
