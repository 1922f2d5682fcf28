import { Picture } from '@/ui/look/Picture';
import type { DestinationType } from '@/api/bankTransfers';
import { bankOf } from '@/features/transfers/shared/destinationNumbers';
import { selectedBankProperties } from '@/session/BankContext';
import { AppIcon } from '@/ui/icons/AppIcon';
import { BankLogo } from '@/ui/icons/BankLogo';

interface AccountSignProps {
  type: DestinationType;
  accountNumber: string;
}

/** The bank that a number belongs to, as far as it can be told. */
export function AccountSign({ type, accountNumber }: AccountSignProps) {
  if (type === 'DEPOSIT') {
    return <Picture source={selectedBankProperties.icon} aria-hidden style={{ width: 24, height: 24 }} />;
  }
  const bank = bankOf({ type, accountNumber });
  return bank ? <BankLogo bank={bank} /> : <AppIcon name="bank" size={24} />;
}
