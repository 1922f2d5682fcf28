import { useNavigation } from '@react-navigation/native';
import { inquirySayad, type SayadChequeInfo, type SayadReceiver } from '@/api/sayad';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import type { BankId } from '@/core/request/neoBankApi';
import { businessStore } from '@/core/stores/business';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { useBankOrder } from '@/features/banking/shared/orders/useBankOrder';
import { useOrderOnce } from '@/features/banking/shared/orders/useOrderOnce';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { ToastIt } from '@/ui/toasts/toasts';

interface ChequeOrder<Request> {
  title: TextKey;
  /** What is told of a success. */
  done: TextKey;
  request: Request;
  send: (bankId: BankId, request: Request) => Promise<ApiEnvelope | undefined>;
  /** As whom the user sees the cheque; its holder when left out. */
  source?: 'issuer' | 'holder';
  /** Whether the cheque's new state shows the change. Undefined if the user doesn't hold the cheque any more. */
  isDone: (now: SayadChequeInfo | undefined) => boolean;
}

async function lookUp(bankId: BankId, sayadId: string, source: 'issuer' | 'holder') {
  const reply = await inquirySayad(bankId, sayadId, source);
  if (reply?.success) return { success: true, cheque: reply.data?.result };
  return { success: reply?.message === 'SERVER_SAYAD_NOT_HOLDER' };
}

/**
 * Has the registry change a cheque. Done, it says so and leads back to the bank's tab. Without an answer the cheque is looked
 * up: who sends it again would hear that it isn't theirs, or is registered already.
 */
export function useChequeOrder<Request extends { sayadId: string }>(cheque: ChequeOrder<Request>) {
  const { title, done, request, send, source = 'holder', isDone } = cheque;
  const navigation = useNavigation<AppNavigation>();
  const { isBusy, order } = useBankOrder({
    subject: { title: t(title), rows: [{ label: t('SAYAD_ID'), value: request.sayadId, isNumber: true }] },
    keepsAccount: true,
  });
  const sendOnce = useOrderOnce(`${title} ${JSON.stringify(request)}`);
  const handleOrder = () => {
    const { bankId } = businessStore.selectedBankDetailsObj;
    order(
      () =>
        sendOnce(
          () => send(bankId, request),
          () => lookUp(bankId, request.sayadId, source),
          (found) => isDone(found.cheque),
        ),
      () => {
        ToastIt(t(done));
        navigation.navigate('Tabs', { screen: 'BankStack' });
      },
      () => t(done),
    );
  };
  return { isBusy, order: handleOrder };
}

type Holders = readonly Pick<SayadReceiver, 'nationalId' | 'pervasiveId'>[] | null;

const idsOf = (holders?: Holders) => (holders ?? []).map(({ nationalId, pervasiveId }) => nationalId || pervasiveId);

/** Whether both lists name the same people, in whichever order. */
export function areSameHolders(first?: Holders, second?: Holders): boolean {
  const [ids, others] = [idsOf(first), idsOf(second)];
  return ids.length === others.length && ids.every((id) => others.includes(id));
}

/** Whether a cheque has left the user's hands since they saw it. */
export const hasGoneOn = (before: SayadChequeInfo) => (now: SayadChequeInfo | undefined) =>
  !now || !areSameHolders(before.holders, now.holders);
