import type { StatementBean, StatementFilter } from '@/api/bankDeposits';
import { businessStore } from '@/core/stores/business';
import { bankReadRules } from '@/features/banking/shared/connection/bankQuery';
import { readStatement } from '@/features/banking/shared/statements/readStatement';
import { usePagedList } from '@/ui/lists/usePagedList';

const idOf = ({ statementId }: StatementBean) => statementId;

async function loadPage(depositNumber: string, page: number, filters: StatementFilter) {
  const reply = await readStatement(depositNumber, page, filters);
  if (!reply) return undefined;
  const { statementBeans, hasMoreItem } = reply.data?.result ?? {};
  return {
    success: reply.success && statementBeans !== undefined,
    message: reply.message,
    status: reply.status,
    items: statementBeans,
    // The bank only tells whether there is more.
    totalPages: page + (hasMoreItem ? 2 : 1),
  };
}

/** The lines of a deposit's statement that the filters leave, page by page. For observers. */
export const useStatement = (depositNumber: string, filters: StatementFilter) =>
  usePagedList<StatementBean>({
    queryKey: ['bank', 'list', businessStore.selectedBusinessId, { depositNumber, ...filters }],
    loadPage: (page) => loadPage(depositNumber, page, filters),
    idOf,
    retries: 0,
    refetchOnReconnect: bankReadRules.refetchOnReconnect,
    staleTime: 0,
    gcTime: 0,
  });
