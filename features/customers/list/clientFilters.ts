import type { CrmGroup } from '@/api/customers';
import { internalCategories } from '@/features/customers/form/categories';
import { dateFilterTitles, defaultClientFilters, type ClientFilters } from '@/features/customers/shared/clientQueries';
import { displayDate } from '@/ui/dates/dates';
import type { Chip } from '@/ui/lists/ChipRow';
import { createArrFromObjDiff } from '@/ui/lists/filters';

/** Whose people a list shows: everybody, the business's own, or the others. */
export type ContactScope = 'ALL' | 'EXTERNAL' | 'INTERNAL';
export const contactScopes: Record<ContactScope, boolean | null> = { ALL: null, EXTERNAL: false, INTERNAL: true };

/** The chip that stands for no category and no group. */
const ALL = '0';

/** The chips of a list: groups and, for the business's own people, their categories. */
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

/** Pressing a chip or a type removes all other filters. */
export const narrowBy = (chip: string, type: string): ClientFilters => ({
  ...defaultClientFilters,
  type,
  ...chipFilter(chip),
});

/** What the filters ask for, beside the order and what the chips show. */
export function describeClientFilters(filters: ClientFilters, t: (key: string) => string, language: string): string[] {
  const names: Partial<Record<keyof ClientFilters, string>> = {
    ...dateFilterTitles,
    fullName: 'name',
  };
  return createArrFromObjDiff(filters, defaultClientFilters).flatMap(({ label, value }) => {
    if (['sortBy', 'order', 'customerCategory', 'crmGroupId'].includes(label)) return [];
    if (label === 'type') return [t(String(value))];
    const text = typeof value === 'number' ? displayDate(value, language) : String(value);
    return [`${t(names[label] ?? label)}: ${text}`];
  });
}
