import { useEffect, useState, type ReactNode } from 'react';
import { onlineManager } from '@tanstack/react-query';
// oxlint-disable-next-line no-restricted-imports -- this is what everybody else uses instead
import { Image, type ImageProps } from 'expo-image';

interface PictureProps extends ImageProps {
  /** Stands in the place of a picture that there isn't, or that can't be had. */
  fallback?: ReactNode;
}

const addressOf = (source: ImageProps['source']) =>
  source && typeof source === 'object' && 'uri' in source ? source.uri : source;

/** Any picture. Without a label it only decorates, and screen readers pass over it. One that failed is fetched again once the device is back online. */
export function Picture({ fallback, onError, ...props }: PictureProps) {
  const address = addressOf(props.source);
  const [attempt, setAttempt] = useState(0);
  const [failedAddress, setFailedAddress] = useState<typeof address>();
  const hasFailed = failedAddress !== undefined && failedAddress === address;

  useEffect(() => {
    if (!hasFailed) return undefined;
    return onlineManager.subscribe((isOnline) => {
      if (!isOnline) return;
      setFailedAddress(undefined);
      setAttempt((before) => before + 1);
    });
  }, [hasFailed]);

  if (fallback !== undefined && (hasFailed || !address)) return fallback;
  return (
    <Image
      // A new key makes a new image: the old one doesn't load the same address again.
      key={attempt}
      accessibilityLabel=""
      {...props}
      onError={(event) => {
        setFailedAddress(address);
        onError?.(event);
      }}
    />
  );
}
