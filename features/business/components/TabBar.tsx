import { memo } from 'react';
import { View } from 'react-native';
import { isRtl } from '@/app/platform/direction';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { AppText } from '@/ui/AppText';
import { IconButton } from '@/ui/IconButton';
import { Palette } from '@/ui/Palette';

interface TabBarProps {
  onGoBack: () => void;
  isFirstBusiness: boolean;
}

/** The header of the business list. */
export const TabBar = memo(function TabBar({ onGoBack, isFirstBusiness }: TabBarProps) {
  const { t } = useTranslation();
  return (
    <View
      style={{
        height: 56,
        flexDirection: 'row',
        alignItems: 'center',
        paddingHorizontal: 8,
        backgroundColor: Palette.primary,
      }}
    >
      <IconButton icon={isRtl() ? 'arrow-right' : 'arrow-left'} color="black" label={t('BACK')} onPress={onGoBack} />
      <AppText
        accessibilityRole="header"
        numberOfLines={1}
        style={{ flex: 1, fontSize: 16, fontWeight: '700', textAlign: 'center', color: Palette.neutralDarkest }}
      >
        {t(isFirstBusiness ? 'BUSINESS_CREATE' : 'MY_BUSINESSES')}
      </AppText>
      <View style={{ width: 40 }} />
    </View>
  );
});
