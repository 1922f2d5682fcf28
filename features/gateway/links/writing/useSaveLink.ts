import { useNavigation } from '@react-navigation/native';
import { getPaymentLinkDetails, type PaymentLink } from '@/api/gateway';
import { logEvent, sendAttributionEvent } from '@/core/telemetry';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useCreatePaymentLink, useUpdatePaymentLink } from '@/features/gateway/links/linkQueries';
import type { LinkRoutes } from '@/features/gateway/links/linkRoutes';
import { useSelectedTerminal } from '@/features/gateway/terminals/selectedTerminal';
import { leaveUnasked } from '@/ui/pages/LeaveQuestion';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { toastMutationCatchError, ToastItAlert } from '@/ui/toasts/toasts';
import { useBusy } from '@/ui/waiting/useBusy';
import { changedLinkBody, linkBody, type LinkForm, type RowsOf } from './linkRules';

const GENERATED_TOKEN = process.env.EXPO_PUBLIC_PAYMENT_LINK_GENERATED_TOKEN ?? '';

/** Saves the link. A new one opens its page for sharing, a changed one leads back to the gateway. For observers. */
export function useSaveLink(opened?: PaymentLink, rowsOf?: RowsOf) {
  const { t } = useTranslation();
  const navigation = useNavigation<StackNavigation<LinkRoutes>>();
  const terminalId = useSelectedTerminal()?.id ?? '';
  const { mutateAsync: create } = useCreatePaymentLink(terminalId);
  const { mutateAsync: update } = useUpdatePaymentLink(opened?.terminalId || terminalId);
  const { isBusy, run } = useBusy();

  const save = (form: LinkForm) =>
    void run(async (isHere) => {
      try {
        if (opened) {
          const newest = await getPaymentLinkDetails(opened.id);
          if (!newest?.success) throw new Error(newest?.message || 'problem');
          await update({ linkId: opened.id, linkObj: changedLinkBody(form, opened, newest.data!, rowsOf) });
          if (isHere()) leaveUnasked(() => navigation.navigate('Tabs', { screen: 'PeloraPayDashboardScreen' }));
          return;
        }
        const { data: linkData } = await create(linkBody(form));
        logEvent('pelora_payment_link_generated', { type: form.type });
        sendAttributionEvent(GENERATED_TOKEN, { type: form.type });
        if (!isHere()) return;
        // Removes the steps, so that "back" leads to the new link and then to the gateway.
        leaveUnasked(() =>
          navigation.reset({
            index: 1,
            routes: [
              { name: 'LinkDetailsScreen', params: { linkData } },
              { name: 'SharePaymentUrlScreen', params: { linkData } },
            ],
          }),
        );
      } catch (error) {
        toastMutationCatchError(error, ToastItAlert, t, 'problem');
      }
    });
  return { isBusy, save };
}
