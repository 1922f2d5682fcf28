import { useState } from 'react';
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { RequestCardModal } from '@/features/banking/shared/cards/RequestCardModal';
import type { DepositRoutes } from '@/features/deposits/depositRoutes';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Picture } from '@/ui/look/Picture';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';

/** The deposit is open. It may have a card, too. */
export default observer(function DepositCongratulationScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<DepositRoutes, 'DepositCongratulationScreen'>>();
  const { landingGreen, bottomGreen, major } = preferencesStore.NEWCOLORS;
  const [isRequestingCard, setIsRequestingCard] = useState(false);
  return (
    <ScreenFrame>
      <LinearGradient colors={[landingGreen, bottomGreen]} style={StyleSheet.absoluteFill} />
      <Picture
        source={require('@/assets/images/deposit-opened.svg')}
        aria-hidden
        contentFit="contain"
        style={{ flex: 1, width: '100%' }}
      />
      <View
        style={{
          gap: 16,
          padding: 16,
          paddingTop: 48,
          borderTopStartRadius: 64,
          backgroundColor: major,
        }}
      >
        <AppText accessibilityRole="header" style={{ fontSize: 24, fontWeight: '900', textAlign: 'center' }}>
          {t('PELORA_DEPOSIT_CONGRATULATIONS')}
        </AppText>
        <AppText style={{ fontSize: 14, textAlign: 'center' }}>
          {t('PELORA_DEPOSIT_CONGRATULATIONS_DESCRIPTION')}
        </AppText>
        <ButtonRow style={{ marginTop: 48 }}>
          <SecondaryButton title={t('GOT_IT')} onPress={() => navigation.navigate('Tabs', { screen: 'BankStack' })} />
          <PrimaryButton title={t('REQUEST_CARD')} onPress={() => setIsRequestingCard(true)} />
        </ButtonRow>
      </View>
      {isRequestingCard ? (
        <RequestCardModal
          setIsModalVisible={setIsRequestingCard}
          depositData={{
            depositNumber: params.depositNumber ?? '',
            referenceCif: businessStore.selectedBankDetailsObj.cif ?? '',
          }}
          navigation={navigation}
        />
      ) : null}
    </ScreenFrame>
  );
});
