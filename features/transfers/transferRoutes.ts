import type { DepositBean } from '@/api/bankDeposits';
import type {
  BatchTransferData,
  BatchTransferResult,
  CardToCardTransferRequest,
  DestinationAccount,
  DestinationType,
  InternalTransferRequest,
  InternalTransferResult,
  TransferOtpRequest,
} from '@/api/bankTransfers';
import type { PickedFile } from '@/core/platform/files/fileForm';
import { lazyScreen } from '@/ui/pages/lazyScreen';
import type { Screens } from '@/ui/pages/stackOf';
import type { SentToBank } from './shared/transferBodies';
import type { TransferMethod } from './shared/transferMethods';

/** One transfer of a group, as it is typed. A row has an IBAN or a deposit's number; the other is empty. */
export interface GroupTransferRow {
  /** Rials, digits only. */
  amount: string;
  /** With its "IR". */
  ibanNumber: string;
  depositNumber: string;
  ownerFirstName: string;
  ownerLastName: string;
}

export type GroupType = 'PAYA' | 'INTERNAL';
export type GroupFileType = 'PAYA_FILE' | 'INTERNAL_FILE';

/**
 * Sending money, in the banking stack. A receipt takes the place of all routes, and finds whatever it shows in its
 * parameters: by then the drafts may be gone. No code, PIN or CVV2 is ever a parameter.
 */
export type TransferRoutes = {
  BankingTransferSourceScreen: { selectedAccountDeposits?: DepositBean[]; transactionType?: string } | undefined;
  /** Opens with the destinations of this type. */
  DestinationManagementScreen: { type: DestinationType } | undefined;
  DestinationCreateScreen: { type?: DestinationType } | undefined;
  DestinationEditScreen: { destinationData: DestinationAccount };
  CardToCardMainScreen: undefined;
  CardToCardSourceScreen: undefined;
  CardToCardDestinationScreen: undefined;
  CardToCardPinScreen: undefined;
  CardToCardResultScreen: {
    transferValues: Pick<CardToCardTransferRequest, 'amount' | 'pan' | 'destination'>;
    switchResponseRRN: string;
    ownerName: string;
  };
  ExternalTransferMainScreen: undefined;
  ExternalTransferSourceScreen: undefined;
  ExternalTransferDestinationScreen: undefined;
  ExternalTransferReasonScreen: { transferType?: 'internal' | 'external' } | undefined;
  ExternalTransferMethodScreen: undefined;
  ExternalTransferPinScreen: { method: TransferMethod };
  ExternalTransferResultScreen: SentToBank & {
    sourceDeposit: Partial<DepositBean>;
    reasonTitle: string;
    transferId?: string;
    referenceId?: string;
    transactionStatus?: string;
  };
  InternalTransferMainScreen: undefined;
  InternalTransferSourceScreen: undefined;
  InternalTransferDestinationScreen: undefined;
  InternalTransferVerifyScreen: undefined;
  InternalTransferResultScreen: {
    sourceDeposit: Partial<DepositBean>;
    /** Without the code that has confirmed it. */
    transferValues: Omit<InternalTransferRequest, 'transferOTP'>;
    transferResult?: InternalTransferResult;
    ownerName: string;
  };
  GroupTransferAmountsScreen: { type: GroupType };
  GroupTransferFileScreen: { type: GroupFileType };
  GroupTransferDetailsScreen: { groups: GroupTransferRow[]; sumOfGroups: number; type: GroupType };
  GroupFileTransferDetailsScreen: {
    csvFile: PickedFile;
    type: GroupFileType;
    sourceDeposit: DepositBean;
    otpRequest?: TransferOtpRequest;
    batchTransferData: BatchTransferData;
    receivers?: BatchTransferResult;
  };
  /** Without a sum where the bank didn't say it. */
  GroupTransferResultScreen: {
    result?: BatchTransferResult;
    sourceDepositNumber: string;
    type: GroupType | GroupFileType;
    sumOfGroups?: number;
  };
};

export const transferScreens: Screens<TransferRoutes> = {
  BankingTransferSourceScreen: lazyScreen(
    () => import('./source/BankingTransferSourceScreen'),
    'SELECT_SOURCE_DEPOSIT',
  ),
  DestinationManagementScreen: lazyScreen(() => import('./destinations/DestinationManagementScreen'), 'CONTACT_BOOK'),
  DestinationCreateScreen: lazyScreen(() => import('./destinations/DestinationCreateScreen'), 'ADD_SAVED_DESTINATION'),
  DestinationEditScreen: lazyScreen(() => import('./destinations/DestinationEditScreen'), 'EDIT_SAVED_DESTINATION'),
  CardToCardMainScreen: lazyScreen(() => import('./forms/CardToCardMainScreen'), 'CARD_TO_CARD'),
  CardToCardSourceScreen: lazyScreen(() => import('./forms/CardToCardSourceScreen'), 'SOURCE_CARD'),
  CardToCardDestinationScreen: lazyScreen(() => import('./forms/CardToCardDestinationScreen'), 'DESTINATION_CARD'),
  CardToCardPinScreen: lazyScreen(() => import('./sending/CardToCardPinScreen'), 'CARD_TO_CARD'),
  CardToCardResultScreen: lazyScreen(() => import('./sending/CardToCardResultScreen'), 'TRANSACTION_RECEIPT'),
  ExternalTransferMainScreen: lazyScreen(() => import('./forms/ExternalTransferMainScreen'), 'INTER_BANK_TRANSFER'),
  ExternalTransferSourceScreen: lazyScreen(() => import('./forms/ExternalTransferSourceScreen'), 'SOURCE_DEPOSIT'),
  ExternalTransferDestinationScreen: lazyScreen(
    () => import('./forms/ExternalTransferDestinationScreen'),
    'DESTINATION_IBAN',
  ),
  ExternalTransferReasonScreen: lazyScreen(() => import('./forms/ExternalTransferReasonScreen'), 'REASON'),
  ExternalTransferMethodScreen: lazyScreen(
    () => import('./sending/ExternalTransferMethodScreen'),
    'INTER_BANK_TRANSFER',
  ),
  ExternalTransferPinScreen: lazyScreen(() => import('./sending/ExternalTransferPinScreen'), 'INTER_BANK_TRANSFER'),
  ExternalTransferResultScreen: lazyScreen(
    () => import('./sending/ExternalTransferResultScreen'),
    'TRANSACTION_RECEIPT',
  ),
  InternalTransferMainScreen: lazyScreen(() => import('./forms/InternalTransferMainScreen'), 'DEPOSIT_TRANSFER'),
  InternalTransferSourceScreen: lazyScreen(() => import('./forms/InternalTransferSourceScreen'), 'SOURCE_DEPOSIT'),
  InternalTransferDestinationScreen: lazyScreen(
    () => import('./forms/InternalTransferDestinationScreen'),
    'DESTINATION_DEPOSIT',
  ),
  InternalTransferVerifyScreen: lazyScreen(() => import('./sending/InternalTransferVerifyScreen'), 'DEPOSIT_TRANSFER'),
  InternalTransferResultScreen: lazyScreen(
    () => import('./sending/InternalTransferResultScreen'),
    'TRANSACTION_RECEIPT',
  ),
  GroupTransferAmountsScreen: lazyScreen(() => import('./groups/GroupTransferAmountsScreen'), 'GROUP_TRANSFER'),
  GroupTransferFileScreen: lazyScreen(() => import('./groups/GroupTransferFileScreen'), 'GROUP_TRANSFER_FILE'),
  GroupTransferDetailsScreen: lazyScreen(() => import('./groups/GroupTransferDetailsScreen'), 'GROUP_TRANSFER'),
  GroupFileTransferDetailsScreen: lazyScreen(
    () => import('./groups/GroupFileTransferDetailsScreen'),
    'GROUP_TRANSFER_FILE',
  ),
  GroupTransferResultScreen: lazyScreen(() => import('./groups/GroupTransferResultScreen'), 'TRANSACTION_RECEIPT'),
};
