/*
 * Shows on the home screen how many records of five kinds fall due today, with a button that leads
 * to the calendar. The hook supplies the counts and the state of the request, and the widget turns
 * the counts into chips and picks what stands in the box from both. Because the component is an
 * observer, a change of the selected business read inside the hook renders it again with that
 * business's counts.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, View } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { TextButton } from '@/ui/buttons/TextButton';
import { Palette } from '@/ui/look/Palette';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { AppText } from '@/ui/text/AppText';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { useTodayDues } from './useTodayDues';

/** Room for the usual number of chips, so that the content below doesn't move when the answer comes. */
const TWO_ROWS = 102;

/** How much falls due today, and the way to the days before and after. */
export const TodayDuesWidget = observer(function TodayDuesWidget({ navigation }: { navigation: AppNavigation }) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  // Counts that are already there stay on view during a new request, as the skeleton needs an
  // empty box. If that request then fails, the message and the retry button stand above the old
  // chips.
  const { counts, isFetching, hasFailed, retry } = useTodayDues();
  // A kind that the answer leaves out counts as 0 and gets no chip. With invoices 2, tasks 0 and
  // nothing else, one chip remains, for the invoices.
  const chips = [
    { name: t('INVOICES'), count: counts.invoices },
    { name: t('ESTIMATES'), count: counts.estimates },
    { name: t('CHECKS'), count: counts.checks },
    { name: t('TASKS'), count: counts.tasks },
    { name: t('APPOINTMENTS'), count: counts.appointments },
  ].filter(({ count = 0 }) => count > 0);
  // This alone doesn't mean a free day: it also holds while the first answer is awaited and after
  // a failure. The text for an empty day therefore also asks that nothing is being fetched and
  // nothing has failed.
  const hasNothing = chips.length === 0;
  return (
    <View>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 }}>
        <AppText accessibilityRole="header" style={{ flexShrink: 1, fontSize: 16, fontWeight: '900' }}>
          {t('TODAY_DUES')}
        </AppText>
        <Pressable
          accessibilityRole="button"
          onPress={() => navigation.navigate('CalendarScreen')}
          style={({ pressed }) => ({ minHeight: 44, justifyContent: 'center', opacity: pressed ? 0.5 : 1 })}
        >
          <AppText style={{ fontWeight: '500', color: Palette.primaryDarker }}>{t('VIEW_CALENDAR')}</AppText>
        </Pressable>
      </View>
      <View
        style={{
          minHeight: TWO_ROWS,
          justifyContent: 'center',
          gap: 8,
          padding: 12,
          borderWidth: 1,
          borderRadius: 20,
          borderColor: NEWCOLORS.border,
        }}
      >
        {hasNothing && isFetching ? <Skeleton width="100%" height={40} /> : null}
        {hasNothing && !isFetching && !hasFailed ? (
          <AppText style={{ paddingVertical: 10, textAlign: 'center' }}>{`--- ${t('NO_DUE_TODAY')} ---`}</AppText>
        ) : null}
        {hasFailed && !isFetching ? (
          <View style={{ alignItems: 'center' }}>
            <AppText style={{ textAlign: 'center' }}>{t('problem')}</AppText>
            <TextButton title={t('RETRY')} onPress={retry} titleStyle={{ textDecorationLine: 'underline' }} />
          </View>
        ) : null}
        {chips.length > 0 ? (
          <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
            {chips.map(({ name, count }) => (
              <AppText
                key={name}
                style={{
                  paddingVertical: 8,
                  paddingHorizontal: 14,
                  borderRadius: 100,
                  overflow: 'hidden',
                  color: NEWCOLORS.minor,
                  backgroundColor: NEWCOLORS.backgroundGray,
                }}
              >
                {`${name}: ${count}`}
              </AppText>
            ))}
          </View>
        ) : null}
      </View>
    </View>
  );
});
