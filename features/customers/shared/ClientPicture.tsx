import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { storedFileAddress } from '@/ui/files/storedFiles';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Picture } from '@/ui/look/Picture';
import type { ClientForm } from './clients';

const typeIcons: Record<string, IconName> = { INDIVIDUAL: 'client-individual', BUSINESS: 'client-business' };

interface ClientPictureProps {
  client: ClientForm;
  size: number;
  /** The size of what stands for a person without a picture. */
  iconSize: number;
  borderRadius: number;
}

/** A person's picture, or the sign of a person or a company. */
export const ClientPicture = observer(function ClientPicture({
  client: { type, avatarUrl, uploadedImageUrl },
  size,
  iconSize,
  borderRadius,
}: ClientPictureProps) {
  // What a draft holds of its picture is the id alone.
  const address = uploadedImageUrl || avatarUrl;
  return (
    <View
      aria-hidden
      style={{
        width: size,
        height: size,
        alignItems: 'center',
        justifyContent: 'center',
        overflow: 'hidden',
        borderRadius,
        backgroundColor: preferencesStore.NEWCOLORS.neutralBody,
      }}
    >
      <Picture
        source={address ? storedFileAddress(address) : undefined}
        cachePolicy="memory"
        contentFit="cover"
        fallback={<AppIcon name={type && typeIcons[type]} size={iconSize} />}
        style={{ width: '100%', height: '100%' }}
      />
    </View>
  );
});
