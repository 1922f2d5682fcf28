import { expectRows, useReport } from './useReport';

/** Reads the rows of a report on the books. */
export const useBookReport = <Row>(
  queryKey: readonly unknown[],
  isEnabled: boolean,
  load: () => Promise<Row[] | undefined>,
) => useReport(queryKey, isEnabled, async () => expectRows(await load()));
