import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SimpleScreenContainer } from '@/ui/pages/frames/SimpleScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';

/** Stands in the place of an opening balance that can't be shared out yet. */
export function OwnersNotValid({ navigation }: { navigation: AppNavigation }) {
  const { t } = useTranslation();
  return (
    <SimpleScreenContainer navigation={navigation} title={t('OPENING_BALANCE')} style={{ gap: 16, padding: 16 }}>
      <Heading>{t('OWNER_LIST_NOT_VALID_TITLE')}</Heading>
      <AppText style={{ fontSize: 14 }}>{t('OWNER_LIST_NOT_VALID_DESCRIPTION')}</AppText>
      <View style={{ marginTop: 8 }}>
        <PrimaryButton
          title={t('GO_OWNERS_PAGE_LINK_TITLE')}
          onPress={() => navigation.navigate('BookKeepingStack', { screen: 'OwnersEquityScreen' })}
        />
      </View>
    </SimpleScreenContainer>
  );
}
