import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type IncomeRoutes = {
  AddIncomeScreen: { shouldNavigate?: boolean } | undefined;
  IncomeInfoScreen: undefined;
  IncomeBookkeepingScreen: undefined;
  IncomeCalculationsScreen: undefined;
  IncomeLabelsScreen: undefined;
  IncomeAttachmentsScreen: undefined;
  IncomeDetailsScreen: { incomeData: object };
  EditIncomeScreen: undefined;
  IncomeScreen: undefined;
};

/** What the business earns beside its invoices. */
export default stackOf<IncomeRoutes>({
  AddIncomeScreen: comingSoon,
  IncomeInfoScreen: comingSoon,
  IncomeBookkeepingScreen: comingSoon,
  IncomeCalculationsScreen: comingSoon,
  IncomeLabelsScreen: comingSoon,
  IncomeAttachmentsScreen: comingSoon,
  IncomeDetailsScreen: comingSoon,
  EditIncomeScreen: comingSoon,
  IncomeScreen: comingSoon,
});
