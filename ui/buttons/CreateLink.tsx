import { observer } from 'mobx-react-lite';
import { Pressable } from 'react-native';
import { AppIcon, type IconName } from '@/ui/icons/AppIcon';
import { successColour } from '@/ui/look/successColour';
import { AppText } from '@/ui/text/AppText';

interface CreateLinkProps {
  icon: IconName;
  /** Already translated. */
  title: string;
  onPress: () => void;
}

/** Stands above a list of records, and leads to the form for a new one. Its border tells it from a title. */
export const CreateLink = observer(function CreateLink({ icon, title, onPress }: CreateLinkProps) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => ({
        minHeight: 44,
        flexDirection: 'row',
        alignItems: 'center',
        alignSelf: 'flex-start',
        gap: 8,
        marginStart: 16,
        paddingHorizontal: 12,
        borderWidth: 1,
        borderRadius: 10,
        borderColor: successColour(),
        opacity: pressed ? 0.5 : 1,
      })}
    >
      <AppIcon name={icon} size={24} ink={successColour()} />
      <AppText style={{ fontSize: 14, fontWeight: '700', color: successColour() }}>{title}</AppText>
    </Pressable>
  );
});
