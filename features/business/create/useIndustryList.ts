import { useCallback, useState } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { getIndustryList } from '@/api/company';
import { businessStore } from '@/core/stores/business';

/** The kinds of business, asked for when the screen gains focus until they are there once. For observers. */
export function useIndustryList() {
  const { industryList } = businessStore;
  const [isLoading, setIsLoading] = useState(true);
  const load = useCallback(async () => {
    if (businessStore.industryList.length > 0) return;
    setIsLoading(true);
    const reply = await getIndustryList();
    if (reply?.success && reply.items) businessStore.updateIndustryList(reply.items);
    setIsLoading(false);
  }, []);
  useFocusEffect(useCallback(() => void load(), [load]));
  return { industryList, isLoading: isLoading && industryList.length === 0, reload: () => void load() };
}
