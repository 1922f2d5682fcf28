import { Picture } from '@/ui/look/Picture';

/** The sign of the loyalty points. */
export function CoinPicture({ size = 24 }: { size?: number }) {
  return (
    <Picture source={require('@/assets/images/pelora-coin.svg')} aria-hidden style={{ width: size, height: size }} />
  );
}
