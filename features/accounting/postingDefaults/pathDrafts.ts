import type { AccountPath, CoaNode, PostingRole, PostingRoleHealth } from '@/api/chartOfAccounts';
import { isRtl } from '@/core/platform/direction';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { childrenOf, slugsOf } from '@/features/accounting/shared/coaTree';
import {
  CASH_AND_CASH_EQUIVALENTS_ROLE,
  findAccountSlugRow,
  mergeCashEquivalentsDraft,
  pathDraftFromResolved,
  ROLES_SUBLEDGER_FILLED_AT_TRANSACTION_TIME,
  type PathDraft,
} from '@/features/accounting/shared/postingRoles';
import { hasSubLedger } from '@/features/registers/registers';
import type { RecordType } from '@/features/registers/registers';
import type { SubLedgerOption } from './subLedgerOptions';

export const pathLevels = ['generalType', 'subsidiaryType', 'detailedType', 'accountSlug', 'accountSlug2'] as const;

/** The path of a role as its editor starts with it. */
export function toPathDraft({ role, resolvedPath }: PostingRoleHealth, chart: readonly CoaNode[]): PathDraft {
  const draft = pathDraftFromResolved(resolvedPath, chart);
  if (role === CASH_AND_CASH_EQUIVALENTS_ROLE) return mergeCashEquivalentsDraft(chart, draft) ?? draft;
  return ROLES_SUBLEDGER_FILLED_AT_TRANSACTION_TIME.has(role) ? { ...draft, accountSlug2: '' } : draft;
}

/** Changes one level of a path, and empties those below it. */
export function changeLevel(
  role: PostingRole,
  draft: PathDraft,
  level: keyof PathDraft,
  value: string,
  chart: readonly CoaNode[],
): PathDraft {
  if (draft[level] === value) return draft;
  const below = pathLevels.slice(pathLevels.indexOf(level) + 1);
  const changed = { ...draft, [level]: value, ...Object.fromEntries(below.map((one) => [one, ''])) };
  return role === CASH_AND_CASH_EQUIVALENTS_ROLE ? (mergeCashEquivalentsDraft(chart, changed) ?? changed) : changed;
}

/** The nodes of the chart along a path, as far as it leads. */
export function nodesAlong(draft: PathDraft, chart: readonly CoaNode[]): CoaNode[] {
  const nodes: CoaNode[] = [];
  for (const slug of slugsOf(draft)) {
    const node = (nodes.length ? childrenOf(nodes.at(-1)!) : chart).find((one) => one.slug === slug);
    if (!node) break;
    nodes.push(node);
  }
  return nodes;
}

/** The type of the records among which a role names one; nothing where it names none. */
export function neededSubLedger(
  role: PostingRole,
  draft: PathDraft,
  chart: readonly CoaNode[],
): RecordType | undefined {
  if (role === CASH_AND_CASH_EQUIVALENTS_ROLE || ROLES_SUBLEDGER_FILLED_AT_TRANSACTION_TIME.has(role)) return undefined;
  const accountType = findAccountSlugRow(chart, draft)?.accountType;
  return accountType === 'CHECK' || hasSubLedger(accountType) ? accountType : undefined;
}

/** What is missing before a role's path can be saved. */
export function whatIsMissing(role: PostingRole, draft: PathDraft, chart: readonly CoaNode[]): TextKey | undefined {
  // A path to a deleted account counts as incomplete.
  const depth = role === CASH_AND_CASH_EQUIVALENTS_ROLE ? 3 : 4;
  if (nodesAlong(draft, chart).length < depth) return 'COA_POSTING_PATH_INCOMPLETE';
  return neededSubLedger(role, draft, chart) && !draft.accountSlug2.trim() ? 'COA_ACCOUNT_SLUG2_REQUIRED' : undefined;
}

/** A path as it is saved. */
export const toMapping = ({ accountSlug2, ...levels }: PathDraft): AccountPath => ({
  ...levels,
  ...(accountSlug2.trim() && { accountSlug2: accountSlug2.trim() }),
});

export const nodeLabel = ({ name, slug }: CoaNode) => `${t(name)} (${slug})`;

/** A path in one line, which runs in the reading direction; empty when it leads nowhere. */
export function pathSummaryText(
  draft: PathDraft,
  chart: readonly CoaNode[],
  records: readonly SubLedgerOption[] = [],
): string {
  const nodes = nodesAlong(draft, chart);
  const code = nodes.length === 4 ? draft.accountSlug2 : '';
  const record = records.find(({ value }) => value === code)?.label ?? code;
  return [...nodes.map(nodeLabel), record].filter(Boolean).join(isRtl() ? ' ← ' : ' → ');
}
