import { View } from 'react-native';
import { AppIcon } from '@/ui/icons/AppIcon';
import { Picture } from '@/ui/look/Picture';

interface FilePreviewProps {
  /** The address of a picture; nothing for a file of another kind. */
  picture?: string;
  size: number;
  iconSize: number;
}

/** A small square that shows a picture, or the sign of a document. */
export function FilePreview({ picture, size, iconSize }: FilePreviewProps) {
  return (
    <View aria-hidden style={{ width: size, height: size, alignItems: 'center', justifyContent: 'center' }}>
      {picture ? (
        <Picture source={picture} contentFit="cover" style={{ width: size, height: size, borderRadius: 6 }} />
      ) : (
        <AppIcon name="connected-deposits" size={iconSize} />
      )}
    </View>
  );
}
