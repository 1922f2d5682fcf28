import type { SayadChequeInfo } from '@/api/sayad';
import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';
import type { SayadReceiverEntry } from './shared/receivers';

/** The cheque that the user is about to register. */
export interface NewCheque {
  /** 16 digits. */
  sayadId: string;
  /** Rials, as typed: digits and at most one point. */
  amount: string;
  description: string;
  /** An instant of the day that was chosen. */
  dueDate: number;
}

interface FoundCheque {
  /** As the registry tells it. Its `sayadId` is the one to send. */
  chequeInfo: SayadChequeInfo;
}

/** With what the user says of this very transfer or return. */
type DescribedCheque = FoundCheque & { description: string };

/** The central registry of cheques, in the banking stack. */
export type SayadRoutes = {
  SayadRegisterChequeScreen01: undefined;
  SayadRegisterChequeScreen02: { chequeInfo: NewCheque };
  SayadRegisterChequeScreen03: { chequeInfo: NewCheque; receivers: SayadReceiverEntry[] };
  SayadTransferScreen01: undefined;
  SayadTransferScreen02: DescribedCheque;
  SayadTransferScreen03: DescribedCheque;
  SayadTransferScreen04: DescribedCheque & { receivers: SayadReceiverEntry[] };
  SayadAcceptRejectScreen01: undefined;
  SayadAcceptRejectScreen02: FoundCheque;
  SayadInquiryScreen01: undefined;
  SayadInquiryScreen02: FoundCheque;
  SayadReturnScreen01: undefined;
  SayadReturnScreen02: DescribedCheque;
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
