import type {
  BatchKind,
  BatchTransferData,
  FileBatchRequest,
  InternalBatchRequest,
  PayaBatchRequest,
  TicketServiceType,
} from '@/api/bankTransfers';
import { fullName } from '@/features/transfers/shared/receiptTexts';
import type { GroupFileType, GroupTransferRow, GroupType } from '@/features/transfers/transferRoutes';

const batchKinds = {
  PAYA: 'paya',
  PAYA_FILE: 'paya',
  INTERNAL: 'normal',
  INTERNAL_FILE: 'normal',
} as const satisfies Record<GroupType | GroupFileType, BatchKind>;

export const batchKind = (type: GroupType | GroupFileType): BatchKind => batchKinds[type];

/** Whether a group goes to other banks. */
export const isPaya = (type: GroupType | GroupFileType) => batchKind(type) === 'paya';

export const sumOfRows = (groups: readonly GroupTransferRow[]) =>
  groups.reduce((sum, { amount }) => sum + Number(amount), 0);

/** What the user adds to a group before it is sent. Reason and description are for PAYA only. */
export interface BatchDetails {
  transferOTP: string;
  reasonCode: string;
  transferDescription: string;
}

interface TypedGroup extends BatchDetails {
  groups: readonly GroupTransferRow[];
  sourceDepositNumber: string;
}

interface TypedBatch {
  ticketType: TicketServiceType;
  toRequest: (group: TypedGroup) => PayaBatchRequest | InternalBatchRequest;
}

/** The kinds of groups that are typed: what their code is asked for, and what is sent. */
export const typedBatches = {
  PAYA: {
    ticketType: 'BATCH_ACH_TRANSFER',
    toRequest: ({ transferOTP, sourceDepositNumber, groups, reasonCode, transferDescription }) => ({
      transferOTP,
      sourceDepositNumber,
      transactions: groups.map(({ amount, ibanNumber, ownerFirstName, ownerLastName }) => ({
        amount: Number(amount),
        ibanNumber,
        ownerName: fullName(ownerFirstName, ownerLastName),
      })),
      reasonCode,
      ...(transferDescription && { transferDescription }),
      ignoreError: false,
    }),
  },
  INTERNAL: {
    ticketType: 'BATCH_TRANSFER',
    toRequest: ({ transferOTP, sourceDepositNumber, groups }) => ({
      transferOTP,
      sourceDepositNumber,
      destinationBatchTransferBeans: groups.map(({ amount, depositNumber }) => ({
        destinationBatchTransferInfoBean: { amount: Number(amount) },
        destinationDepositNumber: depositNumber,
      })),
    }),
  },
} as const satisfies Record<GroupType, TypedBatch>;

/** A group that the bank has read from a file. What the user leaves empty stays as the bank has it. */
export const fileBatch = (
  type: GroupFileType,
  batchTransferData: BatchTransferData,
  { transferOTP, reasonCode, transferDescription }: BatchDetails,
): FileBatchRequest => ({
  ...batchTransferData,
  transferOTP,
  ...(isPaya(type) && reasonCode && { reasonCode }),
  ...(isPaya(type) && transferDescription && { transferDescription }),
});
