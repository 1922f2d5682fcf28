import { useCallback, useState } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { getCRMGroupList } from '@/api/customers';
import { businessStore } from '@/core/stores/business';
import { useOnReconnect } from '@/core/useOnReconnect';

/** Loads the groups of the selected business's people, unless they are at hand. Tells whether they are now. */
export async function loadCrmGroups(): Promise<boolean> {
  return businessStore.hasFetchedCrmGroupList || reloadCrmGroups();
}

/** For whoever has changed a group. A list that arrives after another business was selected is dropped. */
export async function reloadCrmGroups(): Promise<boolean> {
  const companyId = businessStore.selectedBusinessId;
  if (!companyId) return false;
  const reply = await getCRMGroupList(companyId);
  if (!reply?.success || !reply.itemInfo || businessStore.selectedBusinessId !== companyId) return false;
  businessStore.updateCrmGroupList(reply.itemInfo);
  businessStore.updateHasFetchedCrmGroupList(true);
  return true;
}

/** The groups for an observer, loaded when its screen gains focus and they aren't at hand. */
export function useCrmGroups(isWanted = true) {
  const [hasFailed, setHasFailed] = useState(false);
  const reload = useCallback(async () => setHasFailed(!(await loadCrmGroups())), []);
  useFocusEffect(
    useCallback(() => {
      if (isWanted) void reload();
    }, [isWanted, reload]),
  );
  useOnReconnect(() => hasFailed && reload());
  return {
    groups: businessStore.crmGroupList,
    hasFailed: hasFailed && !businessStore.hasFetchedCrmGroupList,
    reload: () => void reload(),
  };
}
