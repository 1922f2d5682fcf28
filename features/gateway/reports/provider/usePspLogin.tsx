import { useEffect, useState } from 'react';
import type { PayTerminal } from '@/core/stores/types';
import { useLatestCallback } from '@/core/useLatestCallback';
import { useBusy } from '@/ui/waiting/useBusy';
import { GatewayAuthModal } from './GatewayAuthModal';
import { readPspLogin } from './pspLogin';
import { toPspLogin, type PspLogin } from './pspReports';

/**
 * The login to the panel of a terminal's provider, without which a terminal of the business's own has no reports. It is
 * known as long as the caller is shown, which draws `loginDialog` and exists anew for each terminal.
 */
export function usePspLogin({ id, type }: PayTerminal) {
  const [login, setLogin] = useState<PspLogin>();
  const [isAsking, setIsAsking] = useState(false);
  const { run } = useBusy({ isLeavable: true });
  /** Uses the stored login, or asks the user for one. */
  const findLogin = useLatestCallback(() => {
    if (type === 'SHARED' || login) return;
    void run(async (isHere) => {
      const kept = await readPspLogin(id);
      if (kept) setLogin(toPspLogin(kept));
      else if (isHere()) setIsAsking(true);
    });
  });
  useEffect(findLogin, [findLogin]);
  return {
    login,
    findLogin,
    askForLogin: () => setIsAsking(true),
    loginDialog: (
      <GatewayAuthModal
        visible={isAsking}
        onClose={() => setIsAsking(false)}
        onSuccess={(typed) => setLogin((tried) => toPspLogin(typed, tried))}
        terminalId={id}
      />
    ),
  };
}
