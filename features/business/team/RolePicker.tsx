import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { RadioMark } from '@/ui/choices/RadioMark';
import { AppText } from '@/ui/text/AppText';

interface RolePickerProps {
  role: string | undefined;
  onChoose: (role: string) => void;
}

/** Every role of the app with what it allows, one of them chosen. */
export const RolePicker = observer(function RolePicker({ role, onChoose }: RolePickerProps) {
  const { t, hasTranslation } = useTranslation();
  const { neutralDarker, border } = preferencesStore.NEWCOLORS;
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={t('chooseRole')}>
      {Object.keys(businessStore.rolesList).map((code, index) => {
        const isChosen = code === role;
        const description = `${code}Description`;
        return (
          <Pressable
            key={code}
            accessibilityRole="radio"
            aria-checked={isChosen}
            onPress={() => onChoose(code)}
            style={({ pressed }) => ({
              minHeight: 56,
              flexDirection: 'row',
              alignItems: 'center',
              gap: 16,
              paddingVertical: 12,
              borderTopWidth: index ? 0.5 : 0,
              borderColor: border,
              opacity: pressed ? 0.5 : 1,
            })}
          >
            <View style={{ flex: 1, gap: 4 }}>
              <AppText style={{ fontSize: 14, fontWeight: '500' }}>{t(code)}</AppText>
              {hasTranslation(description) ? (
                <AppText style={{ fontSize: 12, color: neutralDarker }}>{t(description)}</AppText>
              ) : null}
            </View>
            <RadioMark isChecked={isChosen} />
          </Pressable>
        );
      })}
    </View>
  );
});
