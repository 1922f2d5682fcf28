import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { DepositBean } from '@/api/bankDeposits';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BankingRoutes } from '@/features/banking/bankingRoutes';
import { CopyButton } from '@/features/banking/shared/CopyButton';
import { RialAmountText } from '@/ui/amounts/RialAmountText';
import { GreyRow } from '@/ui/cards/GreyRow';
import { convertBankDateToMiliseconds } from '@/ui/dates/bankDates';
import { displayDate } from '@/ui/dates/dates';
import { leftToRightText } from '@/ui/look/leftToRight';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';

/** All that the app knows of a deposit. */
export default observer(function DepositDetailsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<BankingRoutes, 'DepositDetailsScreen'>>();
  const deposit: Partial<DepositBean> = params?.depositData ?? {};
  const { border, neutralBody } = preferencesStore.NEWCOLORS;

  const numbers = [
    [t('CIF'), deposit.referenceCif],
    [t('DEPOSIT_NUMBER'), deposit.depositNumber],
    [t('DEPOSIT_IBAN'), deposit.ibanNumber],
  ] as const;
  const openedAt = convertBankDateToMiliseconds(deposit.inaugurationDate);
  const facts = [
    [t('DEPOSIT_INAUGRATION_DATE'), displayDate(openedAt, userAccountStore.language)],
    [t('DEPOSIT_STATUS'), deposit.depositStatus && t(`DEPOSIT_STATUS_${deposit.depositStatus}`)],
    [t('DEPOSIT_TYPE'), t(deposit.depositType)],
    [t('DEPOSIT_GROUP'), t(deposit.group)],
    [t('DEPOSIT_PERSONALITY'), t(deposit.personality)],
    [t('DEPOSIT_SIGNATURE'), t(deposit.signature)],
    [t('DEPOSIT_OWNERSHIP'), t(deposit.owner)],
  ] as const;
  return (
    <ScreenContainer navigation={navigation} title={t('DEPOSIT_DETAILS')} style={{ gap: 12 }}>
      <View style={{ gap: 8, padding: 16, borderRadius: 16, backgroundColor: neutralBody }}>
        <AppText>{t('DEPOSIT_BALANCE')}</AppText>
        <RialAmountText style={{ fontSize: 20, fontWeight: '900' }}>{deposit.balance}</RialAmountText>
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 4 }}>
          <AppText>{`${t('DEPOSIT_AVAILABLE_BALANCE')}:`}</AppText>
          <RialAmountText>{deposit.availableBalance}</RialAmountText>
        </View>
      </View>
      <AppText style={{ fontSize: 16, fontWeight: '700', textAlign: 'center' }}>{deposit.depositTitle}</AppText>
      {numbers.map(([title, value]) =>
        value ? (
          <View
            key={title}
            style={{
              flexDirection: 'row',
              alignItems: 'center',
              gap: 8,
              padding: 12,
              borderWidth: 1,
              borderRadius: 12,
              borderColor: border,
            }}
          >
            <View style={{ flex: 1, gap: 4 }}>
              <AppText>{title}</AppText>
              <AppText style={{ fontSize: 14, fontWeight: '700' }}>{leftToRightText(value)}</AppText>
            </View>
            <CopyButton title={title} value={value} />
          </View>
        ) : null,
      )}
      {facts.map(([title, value]) => (value ? <GreyRow key={title} title={title} value={value} /> : null))}
    </ScreenContainer>
  );
});
