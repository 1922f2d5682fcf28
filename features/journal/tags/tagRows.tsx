import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { TagDefinition, TagValue } from '@/api/analyticalTags';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { AppIcon } from '@/ui/icons/AppIcon';
import { AppText } from '@/ui/text/AppText';
import { isTagValueActive } from './tagDefinitionQueries';

interface MenuButtonProps {
  name: string;
  onPress: () => void;
}

function MenuButton({ name, onPress }: MenuButtonProps) {
  const { t } = useTranslation();
  return <IconButton icon="dots-vertical" label={`${t('moreActions')}, ${name}`} onPress={onPress} />;
}

interface TagDefinitionRowProps {
  tagDefinition: TagDefinition;
  onMenuPress: () => void;
}

export const TagDefinitionRow = observer(function TagDefinitionRow({
  tagDefinition: { name },
  onMenuPress,
}: TagDefinitionRowProps) {
  return (
    <View
      style={{
        minHeight: 56,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 8,
        marginTop: 12,
        paddingStart: 16,
        paddingEnd: 8,
        paddingVertical: 6,
        borderWidth: 1,
        borderRadius: 16,
        borderColor: preferencesStore.NEWCOLORS.border,
      }}
    >
      <AppText style={{ flex: 1, fontSize: 14, fontWeight: '700' }}>{name}</AppText>
      <MenuButton name={name} onPress={onMenuPress} />
    </View>
  );
});

interface TagChangeFact {
  tagValue: TagValue;
  onMenuPress: () => void;
}

/** A value below its tag; one that is switched off says so. */
export const TagValueRow = observer(function TagValueRow({ tagValue, onMenuPress }: TagChangeFact) {
  const { t } = useTranslation();
  return (
    <View
      style={{
        minHeight: 48,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 8,
        paddingStart: 32,
        // Below the button of the tag, which has a border beside it.
        paddingEnd: 9,
      }}
    >
      <AppIcon name="label" size={20} />
      <AppText style={{ flex: 1, fontSize: 14 }}>
        {isTagValueActive(tagValue) ? null : (
          <AppText
            style={{ fontSize: 12, color: preferencesStore.NEWCOLORS.errorRed }}
          >{`(${t('DISABLED')}) `}</AppText>
        )}
        {tagValue.name}
      </AppText>
      <MenuButton name={tagValue.name} onPress={onMenuPress} />
    </View>
  );
});
