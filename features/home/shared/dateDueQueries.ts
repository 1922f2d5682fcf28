import { queryOptions } from '@tanstack/react-query';
import { getDateDues, type DateDues } from '@/api/home';
import { expectSuccess } from '@/core/request/apiRequest';

/** What falls due in a business on the day that begins at `dayStart`. An answer belongs to its own day for good. */
export const dateDuesQuery = (companyId: string, dayStart: number) =>
  queryOptions({
    queryKey: [companyId, 'dateDues', dayStart],
    queryFn: async (): Promise<DateDues> => (await expectSuccess(getDateDues(companyId, dayStart))).data ?? {},
    staleTime: 0,
  });
