import { useState } from 'react';
import { lazily } from '@/ui/waiting/lazily';
import { useBusy } from '@/ui/waiting/useBusy';
import { isProven } from './proof';

const ProofSheet = lazily(
  async () => ({ default: (await import('./ProofSheet')).ProofSheet }),
  () => null,
);

/**
 * For what would give the account away, as a phone may lie signed in where others find it: `prove` goes on at once if the
 * user has signed in a moment ago, and otherwise once they have shown that it is them. The caller draws `proofSheet`.
 * `proveIf` is for what only some changes need. `isSentAtOnce` is for a change that is already written: a sign-in counts longer for it.
 */
export function useProof({ isSentAtOnce = false } = {}) {
  const [next, setNext] = useState<() => void>();
  const opening = useBusy({ isLeavable: true });
  const close = () => setNext(undefined);
  /** Tells whether it goes on at once. */
  const prove = (goOn: () => void): boolean => {
    const isKnown = isProven(isSentAtOnce);
    if (isKnown) goOn();
    else
      void opening.run(async (isHere) => {
        await ProofSheet.preload();
        if (isHere()) setNext(() => goOn);
      });
    return isKnown;
  };
  const proveIf = (isNeeded: boolean, goOn: () => void) => {
    if (isNeeded) prove(goOn);
    else goOn();
  };
  const proofSheet = next ? (
    <ProofSheet
      onClose={close}
      onProven={() => {
        close();
        next();
      }}
    />
  ) : null;
  return { prove, proveIf, proofSheet };
}
