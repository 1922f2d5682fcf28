import type { CrmGroup } from '@/api/customers';
import { defaultClientFilters, type ClientFilters } from '@/features/customers/shared/clients';

/** Whose people a list shows: everybody, the business's own, or the others. */
export type ContactScope = 'ALL' | 'EXTERNAL' | 'INTERNAL';
export const contactScopes: Record<ContactScope, boolean | null> = { ALL: null, EXTERNAL: false, INTERNAL: true };

/** What the business's own people can be. */
const categories = ['EMPLOYEE', 'PARTNER', 'INVESTOR', 'OTHER'];

/** The chip that stands for no category and no group. */
const ALL_CHIP = { _id: '0', title: 'ALL' };

/** By what a list can be narrowed with one tap. The titles of groups are the user's own, all others are text keys. */
export function chipsOf(scope: ContactScope, groups: readonly CrmGroup[]): { _id: string; title: string }[] {
  const ownPeople = categories.map((category) => ({ _id: category, title: category }));
  if (scope === 'INTERNAL') return [ALL_CHIP, ...ownPeople];
  if (scope === 'EXTERNAL') return groups.length ? [ALL_CHIP, ...groups] : [];
  return [ALL_CHIP, ...groups, ...ownPeople];
}

export const chipOf = ({ customerCategory, crmGroupId }: ClientFilters): string =>
  customerCategory || crmGroupId || ALL_CHIP._id;

function chipFilter(chip: string): Partial<ClientFilters> {
  if (chip === ALL_CHIP._id) return {};
  return categories.includes(chip) ? { customerCategory: chip } : { crmGroupId: chip };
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
