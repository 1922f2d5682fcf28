import type { ReactNode } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { QueryClient, QueryClientContext } from '@tanstack/react-query';
import { appQueryClient } from '@/core/queryClient';

/** The same cache for screens that others cover: it keeps what they show, and asks for nothing. */
const coveredClient = new QueryClient({
  queryCache: appQueryClient.getQueryCache(),
  mutationCache: appQueryClient.getMutationCache(),
  defaultOptions: appQueryClient.getDefaultOptions(),
});
coveredClient.defaultQueryOptions = (options) =>
  options._defaulted
    ? appQueryClient.defaultQueryOptions(options)
    : { ...appQueryClient.defaultQueryOptions(options), enabled: false };

/** Server data of a screen are read while it is in sight: what got out of date meanwhile, as soon as the user comes back. */
export function InSight({ children }: { children: ReactNode }) {
  return <QueryClientContext value={useIsFocused() ? appQueryClient : coveredClient}>{children}</QueryClientContext>;
}
