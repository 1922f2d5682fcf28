/*
 * Shows an estimate with its price, its dates and its state, and opens its details on a press. The
 * state is looked up in a shared table, which supplies the pill's text and look and says whether
 * the estimate can expire at all. The time left or gone by is worked out on each render from the
 * due date and the present moment.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { Estimate } from '@/api/estimates';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { isDayOver } from '@/features/figures/invoiceState';
import { estimateStates } from '@/features/states/estimateStates';
import { forState } from '@/core/forState';
import { CurrencyText } from '@/ui/amounts/CurrencyText';
import { distanceFromNow, endOfDay, startOfDay } from '@/ui/dates/dates';
import { DateText } from '@/ui/dates/DateText';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { StatePill } from '@/ui/text/StatePill';
import { AmountLine, DueCard } from './DueCard';

/**
 * Both lines of the body push their two parts to the ends and wrap when these don't fit side by
 * side.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 } as const;

interface EstimateCardProps {
  estimateData: Estimate;
  navigation: AppNavigation;
}

export const EstimateCard = observer(function EstimateCard({ estimateData, navigation }: EstimateCardProps) {
  const { t } = useTranslation();
  const { customerInfo, estimateNumber, totalEstimatePrice, createDate, dueDate, state } = estimateData;
  // For a state without an entry there is no pill, but the expiry is still shown: only an explicit
  // canExpire of false hides it.
  const facts = forState(estimateStates, state);
  // An offer stands until the end of its last day.
  const expiry = dueDate && startOfDay(dueDate) === startOfDay(Date.now()) ? endOfDay(dueDate) : dueDate;
  // For an estimate due today at 08:00 and seen at 15:00, the distance runs to the end of the day,
  // about nine hours ahead, rather than seven hours back. On other days it is measured from the
  // due date itself.
  return (
    <DueCard
      name={customerInfo?.customerDisplayName}
      number={estimateNumber}
      icon="estimate"
      onPress={() =>
        navigation.navigate('AddInvoiceStack', {
          screen: 'EstimateDetailsScreen',
          params: { estimateDetails: estimateData },
        })
      }
    >
      <View style={row}>
        <CurrencyText style={{ fontSize: 16, fontWeight: '900' }}>{totalEstimatePrice}</CurrencyText>
        <DateText value={createDate} />
      </View>
      <View style={row}>
        {totalEstimatePrice !== undefined ? (
          <AmountLine label={t('amount')} amount={totalEstimatePrice} color={preferencesStore.NEWCOLORS.darkOrange} />
        ) : null}
        {dueDate && expiry && facts?.canExpire !== false ? (
          <AppText>
            {`${isDayOver(dueDate) ? t('wasExpired') : t('willExpire')} ${distanceFromNow(expiry, userAccountStore.language)}`}
          </AppText>
        ) : null}
      </View>
      {facts ? <StatePill text={t(facts.text)} look={facts.calendarLook} style={{ alignSelf: 'flex-start' }} /> : null}
    </DueCard>
  );
});
