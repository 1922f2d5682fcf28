import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View, type ViewStyle } from 'react-native';
import { preferencesStore } from '@/core/stores/preferences';

export const spread: ViewStyle = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'space-between',
  columnGap: 12,
  rowGap: 4,
};

/** The bordered panel on which the loan screens show a record. */
export const LoanPanel = observer(function LoanPanel({ children, style }: { children: ReactNode; style?: ViewStyle }) {
  const { NEWCOLORS } = preferencesStore;
  return (
    <View
      style={[
        {
          gap: 10,
          padding: 16,
          borderWidth: 1,
          borderRadius: 16,
          borderColor: NEWCOLORS.border,
          backgroundColor: NEWCOLORS.major,
        },
        style,
      ]}
    >
      {children}
    </View>
  );
});
