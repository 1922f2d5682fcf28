import type {
  BatchKind,
  BatchTransferData,
  FileBatchRequest,
  InternalBatchRequest,
  PayaBatchRequest,
} from '@/api/bankTransfers';
import { fullName } from '@/features/transfers/shared/receiptTexts';
import type { GroupFileType, GroupType } from '@/features/transfers/transferRoutes';
import type { GroupTransferRow } from '@/session/bankSession';

/** Whether a group goes to other banks; all others stay inside the partner bank. */
export const isPaya = (type: GroupType | GroupFileType) => type === 'PAYA' || type === 'PAYA_FILE';

export const batchKind = (type: GroupType | GroupFileType): BatchKind => (isPaya(type) ? 'paya' : 'normal');

export const sumOfRows = (groups: readonly GroupTransferRow[]) =>
  groups.reduce((sum, { amount }) => sum + Number(amount), 0);

/** What the user adds to a group before it is sent. Reason and description are for PAYA only. */
export interface BatchDetails {
  transferOTP: string;
  reasonCode: string;
  transferDescription: string;
}

/** A group that was typed. */
export const typedBatch = (
  type: GroupType,
  groups: readonly GroupTransferRow[],
  sourceDepositNumber: string,
  { transferOTP, reasonCode, transferDescription }: BatchDetails,
): PayaBatchRequest | InternalBatchRequest =>
  isPaya(type)
    ? {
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
      }
    : {
        transferOTP,
        sourceDepositNumber,
        destinationBatchTransferBeans: groups.map(({ amount, depositNumber }) => ({
          destinationBatchTransferInfoBean: { amount: Number(amount) },
          destinationDepositNumber: depositNumber,
        })),
      };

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
