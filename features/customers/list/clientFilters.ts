import type { CrmGroup } from '@/api/customers';
import type { Chip } from '@/ui/lists/ChipRow';
import { internalCategories } from '@/features/customers/form/categories';
import { defaultClientFilters, type ClientFilters } from '@/features/customers/shared/clients';

/** Whose people a list shows: everybody, the business's own, or the others. */
export type ContactScope = 'ALL' | 'EXTERNAL' | 'INTERNAL';
export const contactScopes: Record<ContactScope, boolean | null> = { ALL: null, EXTERNAL: false, INTERNAL: true };

/** The chip that stands for no category and no group. */
const ALL = '0';

/** By what a list can be narrowed with one tap: the groups and, where they are listed, what the own people are. */
export function chipsOf(scope: ContactScope, groups: readonly CrmGroup[], t: (key: string) => string): Chip<string>[] {
  const all = { id: ALL, label: t('ALL') };
  const groupChips = groups.map(({ _id, title }) => ({ id: _id, label: title }));
  const categoryChips = internalCategories.map((category) => ({ id: category, label: t(category) }));
  if (scope === 'INTERNAL') return [all, ...categoryChips];
  if (scope === 'EXTERNAL') return groups.length ? [all, ...groupChips] : [];
  return [all, ...groupChips, ...categoryChips];
}

export const chipOf = ({ customerCategory, crmGroupId }: ClientFilters): string =>
  customerCategory || crmGroupId || ALL;

function chipFilter(chip: string): Partial<ClientFilters> {
  if (chip === ALL) return {};
  return internalCategories.includes(chip) ? { customerCategory: chip } : { crmGroupId: chip };
}

/** A tap on a chip or a type starts a new search, in which only the two of them count. */
export const narrowBy = (chip: string, type: string): ClientFilters => ({
  ...defaultClientFilters,
  type,
  ...chipFilter(chip),
});

/** How many filters are in force that only the search dialog shows. */
export const countSearched = (filters: ClientFilters): number =>
  (['createDateFrom', 'createDateTo', 'fullName', 'email', 'phone', 'mobile'] as const).filter((name) => filters[name])
    .length;
