import { comingSoon } from '@/ui/pages/comingSoon';
import { stackOf } from '@/ui/pages/stackOf';

export type AllocatedReceiptRoutes = {
  AllocatedReceiptStep01: undefined;
  AllocatedReceiptStep02: undefined;
  AllocatedReceiptStep03: undefined;
};

/** One payment spread over a person's open invoices. */
export default stackOf<AllocatedReceiptRoutes>({
  AllocatedReceiptStep01: comingSoon,
  AllocatedReceiptStep02: comingSoon,
  AllocatedReceiptStep03: comingSoon,
});
