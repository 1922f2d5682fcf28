import { useEffect, useState, type ReactNode } from 'react';
import { onlineManager } from '@tanstack/react-query';
import { DrawnPicture, type DrawnPictureProps } from '@/core/platform/pictures/DrawnPicture';

interface PictureProps extends Omit<DrawnPictureProps, 'onError'> {
  /** Stands in the place of a picture that there isn't, or that can't be had. */
  fallback?: ReactNode;
}

const addressOf = (source: DrawnPictureProps['source']) =>
  source && typeof source === 'object' && 'uri' in source ? source.uri : source;

/** Any picture. Without a label it only decorates, and screen readers pass over it. One that failed is fetched again once the device is back online. */
export function Picture({ fallback, ...props }: PictureProps) {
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
    <DrawnPicture
      // A new key makes a new image: the old one doesn't load the same address again.
      key={attempt}
      accessibilityLabel=""
      {...props}
      // A browser would draw its sign of a broken picture. Where the picture says something, its label stands beside that.
      source={hasFailed && !props.accessibilityLabel ? undefined : props.source}
      onError={() => setFailedAddress(address)}
    />
  );
}
