import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { Panel } from '@/ui/cards/Panel';

export const spreadRow: ViewStyle = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'space-between',
  columnGap: 12,
  rowGap: 4,
};

/** The bordered panel on which the loan screens show a record. */
export const LoanPanel = ({ children, style }: { children: ReactNode; style?: ViewStyle }) => (
  <Panel style={[{ gap: 10, padding: 16 }, style]}>{children}</Panel>
);
