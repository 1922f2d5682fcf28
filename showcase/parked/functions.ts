import { useQueryClient, type QueryClient } from '@tanstack/react-query';
import { Dimensions, StatusBar } from 'react-native';
import type { AccountPath, PostingRole } from '@/api/chartOfAccounts';
import type { StaffMember } from '@/api/company';
import type { GatewayPayment } from '@/api/gateway';
import type { ItemCategory } from '@/api/items';
import { secureStorage, storageInfo } from '@/core/persistence/storage';
import { appQueryClient } from '@/core/queryClient';
import type { AccountSide } from '@/core/stores/types';
import { invalidateCoa, type CoaParts } from '@/features/accounting/shared/coaQueries';
import { ROLE_GROUPS } from '@/features/accounting/shared/postingRoles';
import { useCurrentUserStaffInfo, useStaffListWithStates } from '@/features/business/shared/staffQueries';
import { figuresOf } from '@/features/figures/documentArithmetic';
import type { ReckonedDocument } from '@/features/figures/documentFigures';
import { linkKeys, linkList, usePaymentLinksData } from '@/features/gateway/links/linkQueries';
import { getSharedTransactionDetailsActionLabelKey } from '@/features/gateway/reports/payments/paymentSource';
import { unitsCache } from '@/features/items/shared/units/units';
import { tagDefinitionKeys } from '@/features/journal/tags/tagDefinitionQueries';
import { getStyledAmount, type NumberLook } from '@/features/reports/documents/figures';
import { pagedQuery } from '@/ui/lists/usePagedList';

/* Functions that code beside the app may ask for by name, though nothing in the app does. */

export const getAllMMKVKeys = (): string[] => storageInfo(secureStorage).keys;
export const getMMKVInfo = () => storageInfo(secureStorage);

/** The height that a screen can fill, as it was when the app started. */
export const WINDOW_HEIGHT = Dimensions.get('window').height - (StatusBar.currentHeight ?? 0) - 20;

export const useIsCurrentUserInStaff = (companyId: string): boolean => useCurrentUserStaffInfo(companyId) !== null;

/** The members who are not among the given ones. */
export function useRemainingStaff(companyId: string, excludedIds: string[] = []): StaffMember[] {
  const { staffList } = useStaffListWithStates(companyId);
  return staffList.filter(({ _id }) => !excludedIds.includes(_id));
}

export function useInvalidateCoa() {
  const queryClient = useQueryClient();
  return (companyId: string, fyId: string, parts?: CoaParts) => invalidateCoa(queryClient, companyId, fyId, parts);
}

/** The same for code outside of screens. */
export const invalidateCoaCacheGlobally = (companyId: string, fyId: string) =>
  invalidateCoa(appQueryClient, companyId, fyId);

export function sortRolesByGroup<Row extends { role: PostingRole }>(rows: readonly Row[] = []): Row[] {
  const order = ROLE_GROUPS.flatMap(({ roles }) => roles);
  const placeOf = ({ role }: Row) => (order.includes(role) ? order.indexOf(role) : 999);
  return [...rows].sort((one, other) => placeOf(one) - placeOf(other));
}

export const isPathComplete = (path: AccountPath | undefined) =>
  Boolean(path?.generalType && path.subsidiaryType && path.detailedType && path.accountSlug);

export function useInvalidateTagDefinitions() {
  const queryClient = useQueryClient();
  return (companyId: string) => queryClient.invalidateQueries({ queryKey: tagDefinitionKeys.list(companyId) });
}

/** What stands below a document's lines. */
export function getInvoiceDisplayTaxBreakdownTotals(document: ReckonedDocument): InvoiceTaxBreakdown {
  const { exclTax, total, vat, vatByRate } = figuresOf(document);
  return { grandTotalExclTax: exclTax, grandTotalInclTax: total, grandTotalVat: vat, vatTotalsByRate: vatByRate };
}

export interface InvoiceTaxBreakdown {
  grandTotalExclTax: number;
  grandTotalInclTax: number;
  grandTotalVat: number;
  /** Each rate with its sum. */
  vatTotalsByRate: [rate: number, vat: number][];
}

/** A balance in one of its two columns: that of its own side. */
export const getStyledRemaining = (balance: number, side: AccountSide, column: AccountSide, look: NumberLook): string =>
  side === column ? getStyledAmount(balance, look) : '0';

/** Names the cache that holds the list of units, if it isn't the app's own. */
export function registerItemUnitsQueryClient(client: QueryClient): void {
  unitsCache.client = client;
}

type Titles = Pick<ItemCategory, 'title' | 'subCategories'> & Partial<ItemCategory>;

/** Merges two lists. A category in both comes once, with the subcategories of both, and without the id of either. */
export function mergeArrays(first: readonly Titles[], second: readonly Titles[]): Titles[] {
  const merged: Titles[] = first.map(({ title, subCategories }) => ({ title, subCategories: [...subCategories] }));
  const known = new Map(merged.map((category) => [category.title, category]));
  for (const category of second) {
    const same = known.get(category.title);
    if (same) same.subCategories.push(...category.subCategories);
    else merged.push({ ...category, subCategories: [...category.subCategories] });
  }
  return merged;
}

export const canOpenSharedTransactionSource = (payment: GatewayPayment): boolean =>
  getSharedTransactionDetailsActionLabelKey(payment) !== null;

/** How many of the links that are loaded are of which kind and state. */
export function usePaymentLinksStats(terminalId?: string, enabled: boolean | null = null) {
  const { paymentLinks } = usePaymentLinksData(terminalId, enabled);
  const countBy = (field: 'type' | 'status') => {
    const counts: Record<string, number> = {};
    for (const { [field]: name = 'UNKNOWN' } of paymentLinks) counts[name] = (counts[name] ?? 0) + 1;
    return counts;
  };
  return { total: paymentLinks.length, byType: countBy('type'), byStatus: countBy('status') };
}

/** All lists of a terminal are out of date: a link moves from one to another when it is switched. */
export const invalidatePaymentLinksCacheGlobally = (terminalId: string) =>
  appQueryClient.invalidateQueries({ queryKey: linkKeys.ofTerminal(terminalId) });

export const clearAllPaymentLinksCacheGlobally = () => appQueryClient.removeQueries({ queryKey: linkKeys.all });

export function useInvalidatePaymentLinks() {
  const client = useQueryClient();
  return (terminalId: string, enabled: boolean | null = null) =>
    client.invalidateQueries({ queryKey: linkKeys.list(terminalId, enabled), exact: true });
}

/** Loads a list's first page before it is shown. */
export function usePrefetchPaymentLinks() {
  const client = useQueryClient();
  return (terminalId: string, enabled: boolean | null = null) =>
    client.prefetchInfiniteQuery(pagedQuery(linkList(terminalId, enabled)));
}
