import { View } from 'react-native';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { PaymentCard } from './PaymentParts';

/** Holds the place of a payment's card. */
export const LoadingItem = () => (
  <PaymentCard>
    <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
      <Skeleton width="50%" height={20} />
      <Skeleton width="20%" height={20} style={{ borderRadius: 10 }} />
    </View>
    <Skeleton width="70%" height={20} />
  </PaymentCard>
);
