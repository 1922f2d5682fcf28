/*
 * Lists the first steps of the selected business, ticks off those taken and highlights the first
 * open one. The flags come from the company statistics, and a fixed table joins each flag to a
 * title and a destination. StepsRoom stands in while anything loads; when all steps are taken, or
 * loading failed with no statistics at hand, nothing is drawn. Since the content below then
 * shifts, presses are held at that moment, and a finished list is noted in the user account store.
 */
import { useEffect, useLayoutEffect } from 'react';
import { observer } from 'mobx-react-lite';
import { LayoutAnimation, Pressable, View } from 'react-native';
import { svgIcons } from '@/assets/newIcons';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useCompanyStatisticsData, type BusinessSteps } from '@/features/business/shared/companyStatisticsQueries';
import { IconButton } from '@/ui/buttons/IconButton';
import { IconDrawing } from '@/ui/icons/IconDrawing';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Palette } from '@/ui/look/Palette';
import { holdAllPresses, pressOnce } from '@/ui/look/heldPresses';
import type { AppNavigation, PageDestination } from '@/ui/pages/pageNavigation';
import { useOnReturn } from '@/ui/pages/useOnReturn';
import { AppText } from '@/ui/text/AppText';
import { Heading } from '@/ui/text/Heading';
import { StepsRoom } from './StepsRoom';

/**
 * The order matters, as the first step whose flag is unset becomes the next one: with a business
 * and a contact but no item, CREATE_FIRST_ITEM is highlighted. The flags also serve as React keys
 * and must stay unique. 'satisfies' checks them against BusinessSteps while 'as const' keeps the
 * literal types.
 */
const steps = [
  { title: 'CREATE_BUSINESS', flag: 'hasCreatedBusiness', leadsTo: ['BusinessStack'] },
  { title: 'CREATE_FIRST_ITEM', flag: 'hasCreatedItem', leadsTo: ['AddItemStack', { screen: 'ItemsScreen' }] },
  {
    title: 'CREATE_FIRST_CONTACT',
    flag: 'hasCreatedContact',
    leadsTo: ['AddClientStack', { screen: 'ClientsScreen' }],
  },
  {
    title: 'CREATE_PAYMENT_OPTIONS',
    flag: 'hasCreatedPaymentOptions',
    leadsTo: ['BusinessStack', { screen: 'BusinessPaymentGatewaysScreen' }],
  },
  {
    title: 'CREATE_FIRST_INVOICE',
    flag: 'hasCreatedInvoice',
    leadsTo: ['AddInvoiceStack', { screen: 'InvoicesScreen' }],
  },
  { title: 'CONNECT_NEO_BANK_ACCOUNT', flag: 'hasNeoBankAccounts', leadsTo: ['BankStack'] },
  { title: 'CONNECT_PELORA_PAY', flag: 'hasPeloraPay', leadsTo: ['PeloraPayDashboardScreen'] },
] as const satisfies { title: string; flag: keyof BusinessSteps; leadsTo: PageDestination }[];

interface BusinessStepsChecklistProps {
  navigation: AppNavigation;
  /** The selected business is still being loaded. */
  isLoadingInitialData: boolean;
}

/** The first steps of a new business, each leading to where it is taken. Gone when all are. */
export const BusinessStepsChecklist = observer(function BusinessStepsChecklist({
  navigation,
  isLoadingInitialData,
}: BusinessStepsChecklistProps) {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  const { selectedBusinessId } = businessStore;
  // The selected id is withheld during the initial load. On return to the page refetch runs with
  // cancelRefetch false, so a request already under way is kept rather than started again.
  const { businessSteps, statistics, isLoading, isError, refetch } = useCompanyStatisticsData(
    isLoadingInitialData ? '' : selectedBusinessId,
  );
  // Counts the initial load as waiting too, whatever the query itself reports in that time.
  const isWaiting = isLoading || isLoadingInitialData;
  // A failed refresh doesn't count while earlier statistics are at hand: the list then stays, with
  // the flags it had.
  const hasFailed = isError && !statistics;
  const next = steps.find(({ flag }) => !businessSteps[flag]);
  // Waiting rules this out, because flags that are still loading say nothing about which steps are
  // open.
  const isGone = !isWaiting && (hasFailed || !next);

  // configureNext affects only the next layout change, so it is called in a layout effect, on
  // mounting and whenever the initial load starts or ends.
  useLayoutEffect(() => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
  }, [isLoadingInitialData]);
  // Some steps are taken by colleagues, or by the bank.
  useOnReturn(() => selectedBusinessId && refetch({ cancelRefetch: false }));
  useLayoutEffect(() => {
    if (!isGone) return undefined;
    // All that lies below has moved.
    holdAllPresses();
    // As the cleanup it holds presses once more when the list comes back or the component is
    // unmounted, since the content moves then as well.
    return holdAllPresses;
  }, [isGone]);
  useEffect(() => {
    // Tests next rather than isGone: a failed load hides the list too, but open steps must not be
    // recorded as taken. It runs in an effect because a render must not write to a store.
    if (!isWaiting && !next) userAccountStore.noteAllSteps(selectedBusinessId);
  }, [isWaiting, next, selectedBusinessId]);

  // These returns stand below all hooks, which React must meet in the same order in each render.
  if (isGone) return null;
  if (isWaiting) return <StepsRoom />;
  return (
    <View style={{ padding: 16, borderRadius: 20, backgroundColor: NEWCOLORS.backgroundGray }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
        <Heading style={{ flex: 1 }}>{t('FEW_LAST_STEPS')}</Heading>
        <IconButton
          icon="close"
          size={20}
          label={t('CLOSE')}
          onPress={() => pressOnce(() => userAccountStore.updateShowBusinessSteps(false))}
        />
      </View>
      {steps.map((step) => {
        const isDone = businessSteps[step.flag];
        const isNext = step === next;
        // The next step is dark on the primary colour, steps taken are grey, and other open ones
        // use the minor colour. A step can't be both taken and next, as find skips the set flags.
        const ink = isNext ? Palette.neutralDarkest : isDone ? NEWCOLORS.grey : NEWCOLORS.minor;
        // Only steps taken are disabled; the open ones can be pressed in any order. The label says
        // in words what the tick shows. A margin of -8 with a padding of 8 widens the highlight on
        // both sides while the content stays in line with the heading.
        return (
          <Pressable
            key={step.flag}
            accessibilityRole="button"
            accessibilityLabel={isDone ? `${t(step.title)} – ${t('STEP_TAKEN')}` : t(step.title)}
            disabled={isDone}
            onPress={() => navigation.navigate(...step.leadsTo)}
            style={({ pressed }) => ({
              height: 48,
              flexDirection: 'row',
              alignItems: 'center',
              gap: 12,
              marginHorizontal: -8,
              paddingHorizontal: 8,
              borderRadius: 12,
              backgroundColor: isNext ? Palette.primary : undefined,
              opacity: pressed ? 0.5 : 1,
            })}
          >
            <View style={{ width: 24, alignItems: 'center' }}>
              {isDone ? (
                <IconDrawing picture={svgIcons['check-circle']} size={24} colour={NEWCOLORS.primary} />
              ) : (
                <View style={{ width: 18, height: 18, borderRadius: 9, borderWidth: 1, borderColor: ink }} />
              )}
            </View>
            <AppText
              style={{
                flex: 1,
                fontSize: 14,
                fontWeight: isDone ? '500' : '700',
                color: ink,
              }}
            >
              {t(step.title)}
            </AppText>
            {isDone ? null : (
              <SvgIcon
                name={userAccountStore.selectedLangDir === 'rtl' ? 'chevron-back' : 'chevron-forward'}
                size={20}
                color={ink}
              />
            )}
          </Pressable>
        );
      })}
    </View>
  );
});
