import { useCallback, useState } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { getTerminalSettings, type TerminalSettings } from '@/api/gateway';
import { businessStore } from '@/core/stores/business';
import { useSelectedTerminal } from './selectedTerminal';

/** The limits and fees for payments by this terminal, once they are known. "payment-link" stands for a first terminal. */
export function useLimitsOf(terminalId: string | undefined): TerminalSettings | undefined {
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

/** The same for the selected terminal: only the shared gateway has limits. */
export function useTerminalLimits(): TerminalSettings | undefined {
  const terminal = useSelectedTerminal();
  return useLimitsOf(terminal?.type === 'SHARED' && terminal.settlementIBAN ? terminal.id : undefined);
}
