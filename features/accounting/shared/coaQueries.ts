import { useEffect } from 'react';
import { useQuery, type QueryClient, type UseQueryOptions } from '@tanstack/react-query';
import {
  getCoAJson,
  getDefaultExpenseFrom,
  getDefaultExpenseTo,
  getDefaultIncomeFrom,
  getDefaultIncomeTo,
  getQuickExpenseFrom,
  getResolvedPostingPaths,
  type CoaNode,
  type DefaultAccount,
  type ResolvedPostingPaths,
} from '@/api/chartOfAccounts';
import { appQueryClient, coaKeys } from '@/core/queryClient';
import { expectSuccess } from '@/core/request/apiRequest';
import type { QuickAccount } from '@/core/stores/types';
import { useLatestCallback } from '@/core/useLatestCallback';
import { readCurrentYearId } from './yearRecords';

/** `onError` is called once when the chart can't be had. Whatever else a query takes wins over the usual. */
type CoaQueryOptions<Data> = Partial<Omit<UseQueryOptions<Data>, 'queryKey' | 'queryFn' | 'enabled'>> & {
  enabled?: boolean;
  onError?: (error: Error) => void;
};

const STALE_MS = 300_000;

type KeyOfYear = (companyId: string, fyId: string) => readonly string[];

/** Reads something of the chart of a business's year. Many screens share the answer for some minutes. */
function useCoaQuery<Data>(
  keyFor: KeyOfYear,
  companyId: string,
  fyId: string,
  load: () => Promise<Data>,
  withoutYear: Data,
  { enabled, onError, ...options }: CoaQueryOptions<Data> = {},
) {
  const hasYear = Boolean(companyId && fyId);
  const query = useQuery<Data>({
    queryKey: keyFor(companyId, fyId),
    enabled: enabled ?? hasYear,
    queryFn: async () => (hasYear ? load() : withoutYear),
    staleTime: STALE_MS,
    gcTime: 600_000,
    refetchOnWindowFocus: false,
    ...options,
  });

  // The cache calls only one reader's `onError`, while several screens read the same chart.
  const { error, errorUpdatedAt } = query;
  const report = useLatestCallback(() => {
    if (error) onError?.(error);
  });
  useEffect(report, [report, errorUpdatedAt]);
  return query;
}

const noChart: CoaNode[] = [];

/** The chart of accounts of a business's year; an empty one as long as there is none. */
export function useCoaJsonData(companyId: string, fyId: string, options?: CoaQueryOptions<CoaNode[]>) {
  const load = async () => {
    const reply = await getCoAJson(companyId, fyId);
    if (reply?.success && reply.itemInfo?.generalTypes) return reply.itemInfo.generalTypes;
    throw new Error(reply?.message || 'Failed to fetch chart of accounts', { cause: reply });
  };
  const chart = useCoaQuery(coaKeys.jsonFor, companyId, fyId, load, noChart, options);
  return { ...chart, coaJson: chart.data ?? noChart };
}

async function loadPostingPaths(companyId: string, fyId: string): Promise<ResolvedPostingPaths> {
  const reply = await getResolvedPostingPaths(companyId, fyId);
  if (!reply) throw new Error('Failed to fetch resolved posting paths');
  if (reply.itemInfo) return reply.itemInfo;
  if (reply.paths) return { paths: reply.paths };
  throw new Error('Invalid resolved posting paths response', { cause: reply });
}

/** Where each posting role leads to. */
export function useResolvedPostingPaths(
  companyId: string,
  fyId: string,
  options?: CoaQueryOptions<ResolvedPostingPaths | null>,
) {
  return useCoaQuery(coaKeys.resolvedFor, companyId, fyId, () => loadPostingPaths(companyId, fyId), null, options);
}

/** Where each posting role leads to, for a new record in a year. Fails when that can't be read. */
export const readPostingPaths = (companyId: string, fyId: string) =>
  appQueryClient.fetchQuery({
    queryKey: coaKeys.resolvedFor(companyId, fyId),
    queryFn: () => loadPostingPaths(companyId, fyId),
    staleTime: STALE_MS,
  });

/**
 * The books for a new record that names its year and its accounts: the year, and the account of each posting role, both
 * read anew. Fails when they can't be read, as the record could land in the wrong year.
 */
export async function readCurrentBooks(companyId: string) {
  const fyId = await readCurrentYearId(companyId);
  return { fyId, paths: await readPostingPaths(companyId, fyId) };
}

const isAccount = (value: unknown): value is DefaultAccount =>
  typeof value === 'object' && value !== null && 'generalType' in value;

/** The account in an answer, which may hold it one step deeper. */
export function unwrapCoaDefaultItemInfo(reply: unknown): DefaultAccount | null {
  const { itemInfo } = (reply ?? {}) as { itemInfo?: { itemInfo?: unknown } | null };
  return [itemInfo?.itemInfo, itemInfo].find(isAccount) ?? null;
}

/** An account that a form starts with; null when there is none. */
const defaultAccountQuery =
  (keyFor: KeyOfYear, getAccount: typeof getDefaultExpenseFrom) =>
  (companyId: string, fyId: string, options?: CoaQueryOptions<DefaultAccount | null>) => {
    const load = async () => unwrapCoaDefaultItemInfo(await expectSuccess(getAccount(companyId, fyId)));
    return useCoaQuery(keyFor, companyId, fyId, load, null, options);
  };
export const useDefaultExpenseFrom = defaultAccountQuery(coaKeys.defaultExpenseFromFor, getDefaultExpenseFrom);
export const useDefaultExpenseTo = defaultAccountQuery(coaKeys.defaultExpenseToFor, getDefaultExpenseTo);
export const useDefaultIncomeFrom = defaultAccountQuery(coaKeys.defaultIncomeFromFor, getDefaultIncomeFrom);
export const useDefaultIncomeTo = defaultAccountQuery(coaKeys.defaultIncomeToFor, getDefaultIncomeTo);

/** The kinds of accounts in which money is kept, to choose from. Expenses and incomes offer the same ones. */
export function useQuickAccounts(companyId: string, fyId: string, options?: CoaQueryOptions<QuickAccount[]>) {
  const load = async () => (await expectSuccess(getQuickExpenseFrom(companyId, fyId))).itemInfo ?? [];
  return useCoaQuery(coaKeys.quickAccountsFor, companyId, fyId, load, [], options);
}

export interface CoaParts {
  includeHealth?: boolean;
  includeResolved?: boolean;
  includeDefaults?: boolean;
}

/** Marks the chart of a year stale, with what follows from it; all charts when the business or the year is missing. */
export function invalidateCoa(
  queryClient: QueryClient,
  companyId: string,
  fyId: string,
  { includeHealth = true, includeResolved = true, includeDefaults = true }: CoaParts = {},
) {
  const keys: readonly (KeyOfYear | false)[] = [
    coaKeys.jsonFor,
    includeHealth && coaKeys.healthFor,
    includeResolved && coaKeys.resolvedFor,
    includeDefaults && coaKeys.defaultExpenseFromFor,
    includeDefaults && coaKeys.defaultExpenseToFor,
    includeDefaults && coaKeys.defaultIncomeFromFor,
    includeDefaults && coaKeys.defaultIncomeToFor,
    includeDefaults && coaKeys.quickAccountsFor,
  ];
  const stale = companyId && fyId ? keys.flatMap((keyFor) => (keyFor ? [keyFor(companyId, fyId)] : [])) : [coaKeys.all];
  for (const queryKey of stale) void queryClient.invalidateQueries({ queryKey });
}
