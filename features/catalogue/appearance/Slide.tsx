import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { Picture } from '@/ui/look/Picture';
import { Loading } from '@/ui/waiting/Loading';

/** Width to height, as the catalogue's page shows its slides. */
export const SLIDE_RATIO = 2.5;

interface SlideProps {
  imageUri: string;
  width: number;
  hasLink: boolean;
  onEditLink: () => void;
  onDelete: () => Promise<void>;
  /** A slide is being deleted, this one or another. */
  isDeleting: boolean;
}

const tile = { width: 40, height: 40, backgroundColor: '#ffffffb3' } as const;

/** A slide as customers see it, with what can be done to it. */
export const Slide = observer(function Slide({
  imageUri,
  width,
  hasLink,
  onEditLink,
  onDelete,
  isDeleting,
}: SlideProps) {
  const { t } = useTranslation();
  return (
    <View style={{ width, aspectRatio: SLIDE_RATIO }}>
      <Picture source={imageUri} cachePolicy="disk" contentFit="cover" style={{ width: '100%', height: '100%' }} />
      <View style={{ position: 'absolute', top: 8, start: 8, flexDirection: 'row', gap: 8 }}>
        <View style={tile}>
          <IconButton
            icon={hasLink ? 'link' : 'link-add'}
            color="black"
            label={t('ADD_LINK_TO_SLIDE')}
            onPress={onEditLink}
          />
        </View>
        <View style={tile}>
          {isDeleting ? (
            <Loading small />
          ) : (
            <IconButton
              icon="delete-circle"
              ink={preferencesStore.NEWCOLORS.errorRed}
              label={t('DELETE_SLIDE')}
              onPress={onDelete}
            />
          )}
        </View>
      </View>
    </View>
  );
});
