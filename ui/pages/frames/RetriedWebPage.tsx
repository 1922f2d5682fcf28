import { useState } from 'react';
import { WebPage, type WebPageProps } from '@/core/platform/WebPage';
import { LoadFailed } from '@/ui/lists/LoadFailed';

/** A page of the web, or "try again" in its place where it can't be had. */
export function RetriedWebPage({ onLoadError, ...page }: WebPageProps) {
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed) return <LoadFailed onRetry={() => setHasFailed(false)} />;
  return (
    <WebPage
      {...page}
      onLoadError={(description) => {
        setHasFailed(true);
        onLoadError?.(description);
      }}
    />
  );
}
