import type { SayadChequeInfo } from '@/api/sayad';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';
import type { SayadReceiverEntry } from './shared/receivers';

/** The cheque that the user is about to register. */
interface NewCheque {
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
  SayadRegisterChequeScreen01: lazyScreen(() => import('./SayadRegisterChequeScreen01'), 'REGISTER_SAYAD'),
  SayadRegisterChequeScreen02: lazyScreen(() => import('./SayadRegisterChequeScreen02'), 'REGISTER_SAYAD'),
  SayadRegisterChequeScreen03: lazyScreen(() => import('./SayadRegisterChequeScreen03'), 'REGISTER_SAYAD'),
  SayadTransferScreen01: lazyScreen(() => import('./SayadTransferScreen01'), 'TRANSFER_SAYAD'),
  SayadTransferScreen02: lazyScreen(() => import('./SayadTransferScreen02'), 'TRANSFER_SAYAD'),
  SayadTransferScreen03: lazyScreen(() => import('./SayadTransferScreen03'), 'TRANSFER_SAYAD'),
  SayadTransferScreen04: lazyScreen(() => import('./SayadTransferScreen04'), 'TRANSFER_SAYAD'),
  SayadAcceptRejectScreen01: lazyScreen(() => import('./SayadAcceptRejectScreen01'), 'ACCEPT_REJECT_SAYAD'),
  SayadAcceptRejectScreen02: lazyScreen(() => import('./SayadAcceptRejectScreen02'), 'ACCEPT_REJECT_SAYAD'),
  SayadInquiryScreen01: lazyScreen(() => import('./SayadInquiryScreen01'), 'INQUIRY_SAYAD'),
  SayadInquiryScreen02: lazyScreen(() => import('./SayadInquiryScreen02'), 'INQUIRY_SAYAD'),
  SayadReturnScreen01: lazyScreen(() => import('./SayadReturnScreen01'), 'RETURN_SAYAD'),
  SayadReturnScreen02: lazyScreen(() => import('./SayadReturnScreen02'), 'RETURN_SAYAD'),
};
