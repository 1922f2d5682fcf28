import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { AppIcon } from '@/ui/icons/AppIcon';
import { leftToRightText } from '@/ui/look/leftToRight';
import { AppText } from '@/ui/text/AppText';

interface ContactRowProps {
  /** Already translated. */
  label: string;
  value: string;
  onPress: () => void;
}

/** An address or number of the user that takes a code to change. */
export const ContactRow = observer(function ContactRow({ label, value, onPress }: ContactRowProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  return (
    <View style={{ gap: 4 }}>
      <AppText style={{ marginStart: 5, fontSize: 12 }}>{label}</AppText>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${t('edit')}: ${label}, ${value || t('NOT_SET')}`}
        onPress={onPress}
        style={({ pressed }) => ({
          minHeight: 48,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 8,
          paddingHorizontal: 16,
          paddingVertical: 8,
          borderRadius: 24,
          backgroundColor: NEWCOLORS.neutralBody,
          opacity: pressed ? 0.6 : 1,
        })}
      >
        <AppText numberOfLines={2} style={{ flex: 1, fontSize: 14, fontWeight: '500' }}>
          {value ? leftToRightText(value) : t('NOT_SET')}
        </AppText>
        <AppIcon name="edit-circle" />
      </Pressable>
    </View>
  );
});
