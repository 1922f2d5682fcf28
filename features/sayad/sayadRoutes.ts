import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** The central registry of cheques, in the banking stack. */
export type SayadRoutes = {
  SayadRegisterChequeScreen01: undefined;
  SayadRegisterChequeScreen02: { chequeInfo: object };
  SayadRegisterChequeScreen03: { chequeInfo: object; receivers: object[] };
  SayadTransferScreen01: undefined;
  SayadTransferScreen02: { chequeInfo: object; description: string };
  SayadTransferScreen03: { chequeInfo: object; description: string };
  SayadTransferScreen04: { chequeInfo: object; receivers: object[]; description: string };
  SayadAcceptRejectScreen01: undefined;
  SayadAcceptRejectScreen02: { chequeInfo: object };
  SayadInquiryScreen01: undefined;
  SayadInquiryScreen02: { chequeInfo: object };
  SayadReturnScreen01: undefined;
  SayadReturnScreen02: { chequeInfo: object; description: string };
};

export const sayadScreens: Screens<SayadRoutes> = {
  SayadRegisterChequeScreen01: comingSoon,
  SayadRegisterChequeScreen02: comingSoon,
  SayadRegisterChequeScreen03: comingSoon,
  SayadTransferScreen01: comingSoon,
  SayadTransferScreen02: comingSoon,
  SayadTransferScreen03: comingSoon,
  SayadTransferScreen04: comingSoon,
  SayadAcceptRejectScreen01: comingSoon,
  SayadAcceptRejectScreen02: comingSoon,
  SayadInquiryScreen01: comingSoon,
  SayadInquiryScreen02: comingSoon,
  SayadReturnScreen01: comingSoon,
  SayadReturnScreen02: comingSoon,
};
