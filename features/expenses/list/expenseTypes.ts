import { queryOptions } from '@tanstack/react-query';
import { expectSuccess } from '@/core/request/apiRequest';
import type { MoneyKind } from '@/features/expenses/kinds';

/** The codes of reminders, ways to pay and frequencies, the same for all businesses. They are asked for once. */
export const typeLists = ({ name, getNotificationTypes, getPaymentTypes, getFrequencyTypes }: MoneyKind) =>
  Object.entries({ getNotificationTypes, getPaymentTypes, getFrequencyTypes }).map(([list, load]) =>
    queryOptions({
      queryKey: [name, 'types', list],
      queryFn: async () => (await expectSuccess(load())).items ?? [],
      staleTime: 'static',
      gcTime: Infinity,
    }),
  );
