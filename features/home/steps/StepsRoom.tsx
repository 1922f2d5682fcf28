import { Skeleton } from '@/ui/waiting/Skeleton';

const HEIGHT = 408;

/** Holds the place of the first steps, as what lies below must not move under a finger when they are there. */
export const StepsRoom = () => <Skeleton width="100%" height={HEIGHT} style={{ borderRadius: 20 }} />;
