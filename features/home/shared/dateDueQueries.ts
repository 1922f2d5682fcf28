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

/** The invoices of a day that ask for money. The calendar shows the voided ones too. */
export const invoicesToPay = ({ invoices = [] }: DateDues = {}) => invoices.filter(({ deleted }) => !deleted);
