import { useCallback, useState } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { getTerminalSettings, type TerminalSettings } from '@/api/gateway';
import { businessStore } from '@/core/stores/business';
import { useSelectedTerminal } from '@/features/gateway/terminals/selectedTerminal';

/** What a payment by the selected terminal may come to, as far as the server tells: only the shared gateway has limits. */
export function useTerminalLimits(): TerminalSettings | undefined {
  const terminal = useSelectedTerminal();
  const terminalId = terminal?.type === 'SHARED' && terminal.settlementIBAN ? terminal.id : undefined;
  const [limits, setLimits] = useState<TerminalSettings>();
  useFocusEffect(
    useCallback(() => {
      let isHere = true;
      const load = async () => {
        const reply = terminalId && (await getTerminalSettings(businessStore.selectedBusinessId, terminalId));
        if (isHere && reply && reply.data) setLimits(reply.data);
      };
      void load();
      return () => {
        isHere = false;
      };
    }, [terminalId]),
  );
  return limits;
}
