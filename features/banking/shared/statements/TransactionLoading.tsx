import { View } from 'react-native';
import { Line } from '@/ui/cards/Line';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { RowFrame } from './StatementRow';

/** Holds the place of a line of a statement. */
export function TransactionLoading() {
  return (
    <RowFrame>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        <Skeleton width={44} height={44} style={{ borderRadius: 22 }} />
        <View style={{ flex: 1, gap: 8 }}>
          <Skeleton width="50%" height={14} />
          <Skeleton width="35%" height={12} />
        </View>
      </View>
      <Line />
      <Skeleton width="100%" height={12} />
      <Skeleton width="40%" height={12} />
    </RowFrame>
  );
}
