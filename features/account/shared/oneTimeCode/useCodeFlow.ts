import { useEffect, useRef, useState } from 'react';
import type { OtpChallenge } from '@/api/account';
import { startSmsReader } from '@/core/platform/smsReader';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import { useLatestCallback } from '@/core/useLatestCallback';
import { holdAllPresses } from '@/ui/look/heldPresses';
import { ToastItAlert } from '@/ui/toasts/toasts';
import { useTries } from '@/ui/toasts/useTries';
import { useIsHere } from '@/ui/waiting/useIsHere';
import { askForCode, codeLifetime, codeRequestFailureText, isUsedUp, type SendCode } from './codeRequest';
import { handleSms } from '@/features/account/shared/handleSms';

interface CodeFlowOptions {
  /**
   * The code request that the flow starts with. Empty if its answer was lost, and a sheet that sends the first one itself has
   * none.
   */
  verificationId?: string;
  /** Minutes for which that code counts. */
  duration?: number;
  /** A code of 0 minutes is over at once, and another can be asked for. */
  mayBeOver?: boolean;
  /** Sends the flow's first code once more. */
  send?: SendCode;
  /**
   * Tries a code, as soon as six digits are there and never twice at a time. Answers whether the flow has reached its
   * end, or hands on the reply that refused the code, which the user is then told.
   */
  verify: (code: string, verificationId: string) => Promise<boolean | ApiEnvelope | undefined>;
  /** Called at the end, unless the user has gone back or elsewhere meanwhile. */
  onDone?: () => void;
  /** Takes the code out of an incoming message too. */
  readsSms?: boolean;
  /** Starts with empty boxes after a refused code and after a new code was sent. */
  emptiesBoxes?: boolean;
  /** How failures reach the user; as alert toasts unless a sheet shows them itself. */
  tell?: (message: string) => void;
}

const isComplete = (code: string) => /^\d{6}$/.test(code);

/** One run of the flow. Late answers of an earlier run don't change the screen any more. */
const newRun = (verificationId = '') => ({
  verificationId,
  /** How the last code was sent, if not the first. */
  sendAgain: undefined as SendCode | undefined,
  code: '',
  isRequesting: false,
  isVerifying: false,
  isDone: false,
  isUntried: false,
});

/** What every screen and sheet with a one-time code does: send, count down, send again, take the code and try it. */
export function useCodeFlow(options: CodeFlowOptions) {
  const { mayBeOver, readsSms = false, emptiesBoxes = false, tell = ToastItAlert } = options;
  const [isCodeSent, setIsCodeSent] = useState(options.verificationId !== undefined);
  const [code, setShownCode] = useState('');
  /** Another code can be asked for at once where nobody knows whether one was sent. */
  const countdownOf = (verificationId: string | undefined, minutes: number | undefined) => ({
    seconds: verificationId === '' ? 0 : codeLifetime(minutes, mayBeOver),
    startTime: Date.now(),
  });
  const [countdown, setCountdown] = useState(() => countdownOf(options.verificationId, options.duration));
  const [isCountdownOver, setIsCountdownOver] = useState(false);
  const [isRequesting, setIsRequesting] = useState(false);
  const [isVerifying, setIsVerifying] = useState(false);
  const [boxesKey, setBoxesKey] = useState(0);
  const run = useRef(newRun(options.verificationId));
  const isHere = useIsHere();
  const attempt = useTries();

  const emptyBoxes = () => {
    run.current.code = '';
    setShownCode('');
    setBoxesKey((key) => key + 1);
  };

  /** Tries a code. The server tells its id again to whoever asked for it and got no answer. */
  const verify = async (tried: string, current: typeof run.current) => {
    const send = current.sendAgain ?? options.send;
    if (!current.verificationId && send) {
      const reply = await send();
      if (!reply?.success || !reply.data?.verificationId) return reply;
      current.verificationId = reply.data.verificationId;
    }
    return options.verify(tried, current.verificationId);
  };

  const tryCode = (tried: string, current: typeof run.current, isCurrent: () => boolean) =>
    attempt(async () => {
      const answer = await verify(tried, current).catch(() => undefined);
      current.isDone = answer === true;
      // The server hasn't looked at it: the user has only closed the question who they are.
      current.isUntried = typeof answer === 'object' && answer.message === 'SERVER_PROOF_NEEDED';
      // The last digit leads on by itself, while the finger may be on its way to the button.
      if (typeof answer === 'boolean') holdAllPresses();
      if (typeof answer === 'boolean' || !isCurrent()) return;
      const text = codeRequestFailureText(answer);
      if (text) tell(text);
      // A used code is worthless, so the user may ask for another one at once.
      if (isUsedUp(answer)) setIsCountdownOver(true);
    });

  const submit = async () => {
    const current = run.current;
    if (current.isVerifying || current.isDone) return;
    current.isVerifying = true;
    setIsVerifying(true);
    const isCurrent = () => run.current === current && isHere();
    let tried: string;
    do {
      tried = current.code;
      await tryCode(tried, current, isCurrent);
      // Another code may have been filled in meanwhile.
    } while (!current.isDone && isCurrent() && current.code !== tried && isComplete(current.code));
    current.isVerifying = false;
    if (run.current !== current) return;
    setIsVerifying(false);
    if (!current.isDone && !current.isUntried && emptiesBoxes) emptyBoxes();
    if (current.isDone && isHere()) options.onDone?.();
  };

  const setCode = (next: string) => {
    const isNew = next !== run.current.code;
    run.current.code = next;
    setShownCode(next);
    if (isNew && isComplete(next)) void submit();
  };

  /** Has a code sent, the first or a further one, and tells of it unless it wasn't. */
  const request = async (send = options.send): Promise<OtpChallenge | undefined> => {
    const current = run.current;
    if (current.isRequesting || !send) return undefined;
    return attempt(async () => {
      current.isRequesting = true;
      setIsRequesting(true);
      const reply = await askForCode(send);
      current.isRequesting = false;
      if (run.current !== current) return undefined;
      setIsRequesting(false);
      if (!reply?.success || !reply.data) {
        const text = codeRequestFailureText(reply);
        if (text && isHere()) tell(text);
        return undefined;
      }
      const { verificationId, validInMinute } = reply.data;
      current.verificationId = verificationId;
      current.sendAgain = send;
      setIsCodeSent(true);
      setCountdown(countdownOf(verificationId, validInMinute));
      setIsCountdownOver(false);
      if (emptiesBoxes) emptyBoxes();
      return reply.data;
    });
  };

  /** Starts over as before the first code. Late answers are ignored. */
  const reset = () => {
    run.current = newRun();
    setIsCodeSent(false);
    setIsCountdownOver(false);
    setIsRequesting(false);
    setIsVerifying(false);
    emptyBoxes();
  };

  const takeCode = useLatestCallback(setCode);
  useEffect(() => {
    if (!readsSms || !isCodeSent) return undefined;
    return startSmsReader((message) => handleSms(message, takeCode));
  }, [readsSms, isCodeSent, takeCode]);

  return {
    setCode,
    /** Nothing but digits so far. */
    isCodeValid: /^\d*$/.test(code),
    canSubmit: isComplete(code),
    submit,
    isVerifying,
    isCodeSent,
    request,
    isRequesting,
    countdown,
    isCountdownOver,
    endCountdown: () => setIsCountdownOver(true),
    /** The identity of the input: a new one has empty boxes. */
    boxesKey,
    emptyBoxes,
    reset,
  };
}

export type CodeFlow = ReturnType<typeof useCodeFlow>;
