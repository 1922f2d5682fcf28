import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { Badge } from '@/ui/icons/Badge';
import { AppText } from '@/ui/text/AppText';
import type { ChosenFile, PictureRules } from './choosePicture';
import { usePictureSources, type PictureSource } from './usePictureSources';

interface PictureSourceTilesProps {
  /** In their order. */
  sources: readonly PictureSource[];
  onChosen: (chosen: ChosenFile, source: PictureSource) => void;
  /** Asked at each press, before anything opens; it says itself why not. */
  canChoose?: () => boolean;
  rules?: PictureRules;
  /** The side of a tile. */
  size?: number;
  disabled?: boolean;
  /** Already translated, in the place of the sources' own names. */
  labels?: Partial<Record<PictureSource, string>>;
  /** The title of the button that allows the camera, already translated. */
  permissionAction?: string;
  fileIcon?: IconName;
}

/** The places from which a picture can come, side by side. */
export const PictureSourceTiles = observer(function PictureSourceTiles({
  sources,
  onChosen,
  canChoose = () => true,
  rules,
  size = 100,
  disabled = false,
  labels: ownLabels,
  permissionAction,
  fileIcon = 'attachment',
}: PictureSourceTilesProps) {
  const { t } = useTranslation();
  const { choose, permissionDialog } = usePictureSources(onChosen, rules, permissionAction);
  const icons = { gallery: 'image', camera: 'camera', file: fileIcon } as const;
  const labels = { gallery: t('GALLERY'), camera: t('CAMERA'), file: t('FILE'), ...ownLabels };
  return (
    <View style={{ flexDirection: 'row', justifyContent: 'space-evenly', gap: 12 }}>
      {sources.map((source) => (
        <Pressable
          key={source}
          accessibilityRole="button"
          accessibilityLabel={labels[source]}
          disabled={disabled}
          onPress={() => canChoose() && choose(source)}
          style={({ pressed }) => [{ alignItems: 'center', gap: 8 }, (pressed || disabled) && { opacity: 0.4 }]}
        >
          <Badge
            size={size}
            radius={12}
            style={{ borderWidth: 1, borderStyle: 'dashed', borderColor: preferencesStore.NEWCOLORS.neutralLight }}
          >
            <AppIcon name={icons[source]} size={size / 2} />
          </Badge>
          <AppText style={{ fontWeight: '700' }}>{labels[source]}</AppText>
        </Pressable>
      ))}
      {permissionDialog}
    </View>
  );
});
