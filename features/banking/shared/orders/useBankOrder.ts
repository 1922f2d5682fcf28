import { useEffect, useRef, useState } from 'react';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { bankMoment } from '@/core/request/neoBankApi';
import { t } from '@/core/translations/LanguageProvider';
import { waitAtMost } from '@/core/waitAtMost';
import { bankSession } from '@/session/bankSession';
import { ToastIt } from '@/ui/toasts/toasts';
import { useHeldScreen } from '@/ui/waiting/heldScreen';
import { useIsHere } from '@/ui/waiting/useIsHere';
import { lostReply } from './lostReply';
import { isResultUnknown, refreshBankData, reportBankFailure } from './reportBankFailure';

/** How long the screen is held for an answer. The order itself goes on. */
const PATIENCE_MS = 60_000;

interface BankOrderOptions {
  /**
   * For orders that move money: the number of the deposit that it leaves. Without an answer a dialog then leads to its
   * statement.
   */
  source?: string;
  /** Empties the code or PIN, once nobody knows the result: whoever sends again has to ask for a new one. */
  forget?: () => void;
  /** Follows once the user was told that nobody knows the result. They may have gone elsewhere by then. */
  onUnknown?: (isHere: () => boolean) => void;
  /** Tells a refusal elsewhere than in a toast. */
  showRefusal?: (message: string) => void;
}

/**
 * Has the bank do something, one thing at a time: a double press does it once, and the screen can't be left meanwhile.
 * Never by `useMutation`, whose cache keeps what was sent, PINs included.
 *
 *     const { isBusy, order } = useBankOrder({ source: depositNumber, forget: () => setCode('') });
 *     order(
 *       () => bankTransferInternal(bankId, request),
 *       ({ data }) => openReceipt(navigation, { screen: 'InternalTransferResultScreen', params: { … } }),
 *     );
 */
export function useBankOrder({ source, forget, onUnknown, showRefusal }: BankOrderOptions = {}) {
  const [isBusy, setIsBusy] = useState(false);
  const isHere = useIsHere();
  /** The order that is under way, or was the last. */
  const latest = useRef<{ isRunning: boolean }>(undefined);
  const isMounted = useRef(true);
  const whenFree = useRef<() => void>(undefined);
  useHeldScreen(isBusy);

  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  // What holds the screen would hold back what follows, too, until it is gone.
  useEffect(() => {
    if (isBusy) return;
    whenFree.current?.();
    whenFree.current = undefined;
  }, [isBusy]);

  const order = <P>(
    send: () => Promise<ApiEnvelope<P> | undefined>,
    /**
     * The user may have gone elsewhere by then: whatever opens or closes something asks `isHere` first. With a `source`
     * it is only called when they are still here, and a toast tells it otherwise.
     */
    onSuccess: (reply: ApiEnvelope<P>, isHere: () => boolean) => void,
    /** That toast, where a success may need other words. */
    tellSuccess: (reply: ApiEnvelope<P>) => void = () => ToastIt(t('TRANSACTION_SUCCESFUL')),
  ): void => {
    if (latest.current?.isRunning) return;
    const current = { isRunning: true };
    const isSameSession = bankMoment();
    latest.current = current;
    setIsBusy(true);

    const free = (next?: () => void) => {
      current.isRunning = false;
      if (isMounted.current) {
        whenFree.current = next;
        setIsBusy(false);
      } else next?.();
    };
    const succeed = (reply: ApiEnvelope<P>) => {
      if (source && !(isHere() && latest.current === current)) tellSuccess(reply);
      else onSuccess(reply, isHere);
    };
    const tellUnknown = () => {
      forget?.();
      if (source && isHere()) {
        refreshBankData();
        lostReply.show(source);
      } else reportBankFailure(undefined);
      onUnknown?.(isHere);
    };
    const tell = (reply: ApiEnvelope<P> | undefined) => {
      if (reply?.success) {
        refreshBankData();
        succeed(reply);
      } else reportBankFailure(reply, showRefusal);
    };

    void (async () => {
      let answer: { reply: ApiEnvelope<P> | undefined } | undefined;
      const coming = send().then(
        (reply) => (answer = { reply }),
        () => (answer = { reply: undefined }),
      );
      await waitAtMost(PATIENCE_MS, coming);
      const reply = answer?.reply;
      // What is being written outlasts the session, but not to be sent a second time.
      if (source && (reply?.success || isResultUnknown(reply))) {
        if (isSameSession()) bankSession.set('isPerhapsSent', true);
        else bankSession.resetDrafts();
      }
      if (!isResultUnknown(reply)) {
        free(() => tell(reply));
        return;
      }
      free(tellUnknown);
      if (answer) return;
      const late = (await coming).reply;
      if (isResultUnknown(late)) return;
      lostReply.close();
      tell(late);
    })();
  };
  return { isBusy, order };
}
