import { View } from 'react-native';
import { TransactionLoading } from '@/features/banking/shared/statements/TransactionLoading';
import { Skeleton } from '@/ui/waiting/Skeleton';

/** Holds the place of the recent statement. */
export function StatementSkeleton() {
  return (
    <View style={{ gap: 12 }}>
      <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
        <Skeleton width="50%" height={16} />
        <Skeleton width="20%" height={16} />
      </View>
      <TransactionLoading />
      <TransactionLoading />
    </View>
  );
}

/** Holds the place of the whole page. */
export function AccountSkeleton() {
  return (
    <View style={{ flex: 1, gap: 16, paddingHorizontal: 16, overflow: 'hidden' }}>
      <View style={{ height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' }}>
        <Skeleton width="30%" height={20} />
        <Skeleton width="30%" height={20} />
      </View>
      <Skeleton width="100%" height={262} style={{ borderRadius: 20 }} />
      <StatementSkeleton />
    </View>
  );
}
