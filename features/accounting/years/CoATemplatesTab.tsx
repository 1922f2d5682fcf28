import { useCallback, useState } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { getCoaReplaceEligibility } from '@/api/chartOfAccounts';
import { coaKeys } from '@/core/queryClient';
import { businessStore } from '@/core/stores/business';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useTabYearId } from '@/features/accounting/chart/coaTabFy';
import { usePostReplaceCoa } from '@/features/accounting/shared/coaChanges';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { AppText } from '@/ui/text/AppText';
import { ToastIt, ToastItAlert, toastMutationCatchError } from '@/ui/toasts/toasts';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { ChartSourceForm } from './ChartSourceForm';
import { parseEligibility, replaceRequest } from './chartSources';
import { ReplaceChartDialog } from './ReplaceChartDialog';
import { useChartSource } from './useChartSource';

/** Replaces all accounts of the tabs' year, as long as nothing is entered in it. Asks for nothing until it is opened. */
export const CoATemplatesTab = observer(function CoATemplatesTab() {
  const fyId = useTabYearId();
  const [hasOpened, setHasOpened] = useState(false);
  useFocusEffect(useCallback(() => setHasOpened(true), []));
  return hasOpened ? <Replacement key={fyId} fyId={fyId} /> : <Loading />;
});

const Replacement = observer(function Replacement({ fyId }: { fyId: string }) {
  const { t } = useTranslation();
  const { errorRed } = preferencesStore.NEWCOLORS;
  const companyId = businessStore.selectedBusinessId;
  const [isConfirming, setIsConfirming] = useState(false);
  const { isBusy, run } = useBusy();
  const { mutateAsync: replace } = usePostReplaceCoa(companyId, fyId);
  const chart = useChartSource(fyId);
  const eligibility = useQuery({
    queryKey: coaKeys.eligibilityFor(companyId, fyId),
    enabled: Boolean(companyId && fyId),
    queryFn: async () => {
      const reply = await getCoaReplaceEligibility(companyId, fyId);
      const answer = parseEligibility(reply);
      if (!answer) throw new Error('problem', { cause: reply });
      return answer;
    },
    staleTime: 0,
  });
  const reload = () => {
    void eligibility.refetch();
    chart.reload();
  };

  const request = eligibility.data?.canReplace ? replaceRequest(chart.source) : undefined;
  const runReplace = () =>
    run(async () => {
      if (!request) return;
      try {
        const reply = await replace(request);
        if (reply.success) {
          ToastIt(t('SAVED'));
          setIsConfirming(false);
        } else ToastItAlert(t(reply.message || 'ERROR_IN_OPERATION'));
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'ERROR_IN_OPERATION');
        // A colleague may have entered something in the year.
        void eligibility.refetch();
      }
    });

  if (eligibility.isLoading || chart.isLoading) return <Loading />;
  if (eligibility.isError) {
    return (
      <View style={{ flex: 1, justifyContent: 'center', gap: 16, padding: 16 }}>
        <AppText style={{ fontSize: 14, textAlign: 'center' }}>{t('problem')}</AppText>
        <PrimaryButton title={t('PLEASE_WAIT_AND_TRY_AGAIN')} isLoading={eligibility.isFetching} onPress={reload} />
      </View>
    );
  }
  return (
    <ScrollView
      // Focusable, so that keys can scroll the page when it has no buttons.
      tabIndex={0}
      contentContainerStyle={{ padding: 16 }}
    >
      <AppText style={{ fontSize: 14 }}>{t('COA_TEMPLATES_HELP')}</AppText>
      {eligibility.data?.canReplace === false ? (
        <View style={{ marginTop: 16, padding: 16, borderWidth: 1, borderRadius: 10, borderColor: errorRed }}>
          <AppText style={{ fontSize: 14, color: errorRed }}>{t('COA_REPLACE_BLOCKED')}</AppText>
        </View>
      ) : (
        <>
          <ChartSourceForm chart={chart} />
          <PrimaryButton
            title={t('COA_REPLACE_APPLY')}
            deactive={!request}
            isLoading={isBusy}
            onPress={() => setIsConfirming(true)}
            style={{ marginTop: 24 }}
          />
        </>
      )}
      {isConfirming && request !== undefined ? (
        <ReplaceChartDialog
          isPending={isBusy}
          onConfirm={() => void runReplace()}
          onCancel={() => setIsConfirming(false)}
        />
      ) : null}
    </ScrollView>
  );
});
