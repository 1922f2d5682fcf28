import { useCallback, useState } from 'react';
import { useFocusEffect } from '@react-navigation/native';
import { getIndustryList } from '@/api/company';
import { businessStore } from '@/app/stores/business';

/** The kinds of business, loaded when the screen gains focus until they are there once. For observers. */
export function useIndustryList() {
  const [isLoading, setIsLoading] = useState(true);
  useFocusEffect(
    useCallback(() => {
      const load = async () => {
        if (businessStore.industryList.length === 0) {
          const reply = await getIndustryList();
          if (reply?.success && reply.items) businessStore.updateIndustryList(reply.items);
        }
        setIsLoading(false);
      };
      void load();
    }, []),
  );
  const { industryList } = businessStore;
  return { industryList, isLoading: isLoading && industryList.length === 0 };
}
