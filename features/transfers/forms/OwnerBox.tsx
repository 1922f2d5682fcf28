/*
 * Shows the owner found for a number in an account box, and skeletons in the same places until
 * there is one, so the layout stays put when the answer comes.
 */
import { View } from 'react-native';
import type { DestinationType } from '@/api/bankTransfers';
import { bankOf } from '@/features/transfers/shared/destinationNumbers';
import type { Owner } from '@/features/transfers/shared/useOwner';
import { leftToRightText } from '@/ui/look/leftToRight';
import { Skeleton } from '@/ui/waiting/Skeleton';
import { AccountBox } from './AccountBox';
import { AccountSign } from './AccountSign';

interface OwnerBoxProps {
  type: DestinationType;
  number: string;
  /** Without one, placeholders stand for what is being looked up. */
  owner: Owner | undefined;
}

/** Whose card or IBAN was entered. */
export function OwnerBox({ type, number, owner }: OwnerBoxProps) {
  if (!owner) {
    return (
      <AccountBox
        sign={<Skeleton width={24} height={24} />}
        title={<Skeleton width="60%" height={16} />}
        subtitle={<Skeleton width="40%" height={12} />}
      />
    );
  }
  // The bank's name takes the place of the number only where `bankOf` can't tell the bank from the
  // number. If it can, or the owner came without a `bankName`, the subtitle is the number.
  const isNamed = owner.bankName && !bankOf({ type, accountNumber: number });
  return (
    <View accessibilityLiveRegion="polite">
      <AccountBox
        sign={<AccountSign type={type} accountNumber={number} />}
        title={owner.name}
        subtitle={isNamed ? owner.bankName : leftToRightText(number)}
      />
    </View>
  );
}
