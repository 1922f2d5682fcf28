import type { PostingRoleHealth } from '@/api/chartOfAccounts';
import type { TextKey } from '@/core/texts/tables';
import { ROLE_GROUPS } from '@/features/accounting/shared/postingRoles';

export interface GroupedRoles {
  /** The group's place in `ROLE_GROUPS`. */
  index: number;
  labelKey: TextKey;
  roles: PostingRoleHealth[];
  unhealthyCount: number;
  totalCount: number;
  allHealthy: boolean;
}

const byHealth = (isHealthy: boolean, other: boolean) => Number(isHealthy) - Number(other);

/** The roles that a business has, by group. What needs to be mended comes first, both the groups and the roles in them. */
export function buildGroupedData(health: readonly PostingRoleHealth[]): GroupedRoles[] {
  return ROLE_GROUPS.flatMap(({ labelKey, roles: known }, index) => {
    const roles = known.flatMap((role) => health.find((one) => one.role === role) ?? []);
    const unhealthyCount = roles.filter(({ ok }) => !ok).length;
    return roles.length
      ? {
          index,
          labelKey,
          roles: [...roles].sort((one, other) => byHealth(one.ok, other.ok)),
          unhealthyCount,
          totalCount: roles.length,
          allHealthy: unhealthyCount === 0,
        }
      : [];
  }).sort((one, other) => byHealth(one.allHealthy, other.allHealthy));
}

export const computeInitialExpandedGroups = (groups: readonly GroupedRoles[]) =>
  groups.filter(({ allHealthy }) => !allHealthy).map(({ index }) => index);
