import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { DepositBean } from '@/api/bankDeposits';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { BankingRoutes } from '@/features/banking/bankingRoutes';
import { BalanceBox } from '@/features/banking/shared/deposits/BalanceBox';
import { CopyCard } from '@/features/banking/shared/numbers/CopyCard';
import { GreyRow } from '@/ui/cards/GreyRow';
import { convertBankDateToMiliseconds } from '@/ui/dates/bankDates';
import { displayDate } from '@/ui/dates/dates';
import { ScreenContainer } from '@/ui/pages/frames/ScreenContainer';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';

/** All that the app knows of a deposit. */
export default observer(function DepositDetailsScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<BankingRoutes, 'DepositDetailsScreen'>>();
  const deposit: Partial<DepositBean> = params?.depositData ?? {};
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
      <BalanceBox {...deposit} />
      <AppText style={{ fontSize: 16, fontWeight: '700', textAlign: 'center' }}>{deposit.depositTitle}</AppText>
      <CopyCard title={t('CIF')} value={deposit.referenceCif} />
      <CopyCard title={t('DEPOSIT_NUMBER')} value={deposit.depositNumber} />
      <CopyCard title={t('DEPOSIT_IBAN')} value={deposit.ibanNumber} />
      {facts.map(([title, value]) => (value ? <GreyRow key={title} title={title} value={value} /> : null))}
    </ScreenContainer>
  );
});
