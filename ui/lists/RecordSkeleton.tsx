import { View } from 'react-native';
import { RecordCard } from '@/ui/cards/RecordCard';
import { Skeleton } from '@/ui/waiting/Skeleton';

interface RecordSkeletonProps {
  /** The side of the picture at the start; 0 for cards without one. */
  pictureSize?: number;
}

/** Holds the place of a record's card: its picture, its name and a line of two facts. */
export function RecordSkeleton({ pictureSize = 53 }: RecordSkeletonProps) {
  return (
    <RecordCard>
      {pictureSize ? <Skeleton width={pictureSize} height={pictureSize} style={{ borderRadius: 10 }} /> : null}
      <View style={{ flex: 1, gap: 10 }}>
        <Skeleton width="50%" height={20} />
        <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
          <Skeleton width="20%" height={12} />
          <Skeleton width="40%" height={12} />
        </View>
      </View>
    </RecordCard>
  );
}
