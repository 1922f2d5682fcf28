import { memo } from 'react';
import { View } from 'react-native';
import { isRtl } from '@/core/platform/direction';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { ReloadButton } from '@/ui/buttons/ReloadButton';
import { Palette } from '@/ui/look/Palette';
import { Heading } from '@/ui/text/Heading';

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
      <Heading numberOfLines={1} style={{ flex: 1, textAlign: 'center', color: Palette.neutralDarkest }}>
        {t(isFirstBusiness ? 'BUSINESS_CREATE' : 'MY_BUSINESSES')}
      </Heading>
      <View style={{ width: 40 }}>
        <ReloadButton color="black" />
      </View>
    </View>
  );
});
