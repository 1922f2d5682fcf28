import { comingSoon } from '@/ui/pages/comingSoon';
import type { Screens } from '@/ui/pages/stackOf';

/** Sending money, in the banking stack. */
export type TransferRoutes = {
  BankingTransferSourceScreen: { selectedAccountDeposits: object[]; transactionType: string };
  DestinationManagementScreen: undefined;
  DestinationCreateScreen: { type: string };
  DestinationEditScreen: { destinationData: object };
  CardToCardMainScreen: { dontSave?: boolean } | undefined;
  CardToCardSourceScreen: undefined;
  CardToCardDestinationScreen: undefined;
  CardToCardPinScreen: undefined;
  CardToCardResultScreen: { transferValues: object; switchResponseRRN: string; ownerName: string };
  ExternalTransferMainScreen: { dontSave?: boolean } | undefined;
  ExternalTransferSourceScreen: undefined;
  ExternalTransferDestinationScreen: undefined;
  ExternalTransferReasonScreen: { transferType: string };
  ExternalTransferMethodScreen: undefined;
  ExternalTransferPinScreen: { method: string };
  ExternalTransferResultScreen: {
    sourceDeposit: object;
    transferValues: object;
    method: string;
    transferId?: string;
    referenceId?: string;
    transactionStatus?: string;
  };
  InternalTransferMainScreen: { dontSave?: boolean } | undefined;
  InternalTransferSourceScreen: undefined;
  InternalTransferDestinationScreen: undefined;
  InternalTransferVerifyScreen: undefined;
  InternalTransferResultScreen: { sourceDeposit: object; transferValues: object; transferResult: object };
  GroupTransferAmountsScreen: { type: string };
  GroupTransferFileScreen: { type: string };
  GroupTransferDetailsScreen: { groups: object[]; sumOfGroups: number; type: string };
  GroupFileTransferDetailsScreen: {
    csvFile: object;
    type: string;
    sourceDeposit: object;
    otpRequest?: object;
    batchTransferData?: object;
  };
  GroupTransferResultScreen: { result: object; sourceDepositNumber: string; type: string; sumOfGroups: number };
};

export const transferScreens: Screens<TransferRoutes> = {
  BankingTransferSourceScreen: comingSoon,
  DestinationManagementScreen: comingSoon,
  DestinationCreateScreen: comingSoon,
  DestinationEditScreen: comingSoon,
  CardToCardMainScreen: comingSoon,
  CardToCardSourceScreen: comingSoon,
  CardToCardDestinationScreen: comingSoon,
  CardToCardPinScreen: comingSoon,
  CardToCardResultScreen: comingSoon,
  ExternalTransferMainScreen: comingSoon,
  ExternalTransferSourceScreen: comingSoon,
  ExternalTransferDestinationScreen: comingSoon,
  ExternalTransferReasonScreen: comingSoon,
  ExternalTransferMethodScreen: comingSoon,
  ExternalTransferPinScreen: comingSoon,
  ExternalTransferResultScreen: comingSoon,
  InternalTransferMainScreen: comingSoon,
  InternalTransferSourceScreen: comingSoon,
  InternalTransferDestinationScreen: comingSoon,
  InternalTransferVerifyScreen: comingSoon,
  InternalTransferResultScreen: comingSoon,
  GroupTransferAmountsScreen: comingSoon,
  GroupTransferFileScreen: comingSoon,
  GroupTransferDetailsScreen: comingSoon,
  GroupFileTransferDetailsScreen: comingSoon,
  GroupTransferResultScreen: comingSoon,
};
