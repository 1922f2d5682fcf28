import type { Check } from '@/api/checks';
import type { AccountSide } from '@/core/stores/types';
import { SubLedgerPicker, type SubLedgerPick } from '@/features/accounting/shared/SubLedgerPicker';
import type { RecordType } from '@/features/registers/registers';
import type { NewCheckDefaults } from './CheckPickerCreateModal';
import { CheckPickerModal } from './CheckPickerModal';

interface AccountRecordPickerProps extends NewCheckDefaults {
  accountType: RecordType;
  /** Only cheques of this type are listed and made. */
  restrictType?: Check['type'];
  /** Only cheques that can still pay for something. */
  onlyEligibleForPaymentAccounting?: boolean;
  /** Only cheques of which something can still be entered on this side of their account. */
  entrySide?: AccountSide;
  onPick: (pick: Pick<SubLedgerPick, 'title'> & { accCode?: number; record: SubLedgerPick['record'] | Check }) => void;
  /** Ended without a record, as `SubLedgerPicker` tells it. */
  onClose: (isGivenUp: boolean) => void;
}

/** Chooses the record that stands behind an account, a cheque too. Mount it until it calls back. */
export function AccountRecordPicker({ accountType, onPick, onClose, ...checks }: AccountRecordPickerProps) {
  if (accountType !== 'CHECK') {
    return <SubLedgerPicker key={accountType} accountType={accountType} onPick={onPick} onClose={onClose} />;
  }
  return (
    <CheckPickerModal
      {...checks}
      onModalClose={() => onClose(true)}
      handleCheckSelect={(check) => onPick({ accCode: check.accCode, title: `#${check.number}`, record: check })}
    />
  );
}
