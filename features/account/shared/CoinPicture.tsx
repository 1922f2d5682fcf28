import { Image } from 'expo-image';

/** The sign of the loyalty points. */
export function CoinPicture({ size = 24 }: { size?: number }) {
  return (
    <Image source={require('@/assets/images/pelora-coin.svg')} aria-hidden style={{ width: size, height: size }} />
  );
}
