import { useState } from 'react';
import { ScrollView } from 'react-native';
import { AccountOpeningUnavailableModal } from '@/features/accountOpening/AccountOpeningUnavailableModal';
import { ExistingBankAccountModal } from '@/features/accountOpening/ExistingBankAccountModal';
import { BusinessDepositGuideModal } from '@/features/accountOpening/shared/BusinessDepositGuideModal';
import { ReferralCodeModal } from '@/features/accountOpening/shared/ReferralCodeModal';
import { Group, say } from '@/showcase/Group';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';

/** The windows on the way to an account at the bank. */
export default function AccountOpeningSection() {
  const [open, setOpen] = useState<'guide' | 'existing' | 'password' | 'unavailable' | 'code'>();
  const hide = () => setOpen(undefined);
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
      <Group name="BusinessDepositGuideModal">
        <SecondaryButton title={say('Company', 'شرکت')} onPress={() => setOpen('guide')} />
        <BusinessDepositGuideModal isModalVisible={open === 'guide'} setIsModalVisible={hide} />
      </Group>
      <Group name="ExistingBankAccountModal">
        <SecondaryButton title={say('Known customer', 'مشتری بانک')} onPress={() => setOpen('existing')} />
        <SecondaryButton title={say('Forgotten password', 'رمز فراموش‌شده')} onPress={() => setOpen('password')} />
        <ExistingBankAccountModal
          isModalVisible={open === 'existing' || open === 'password'}
          setIsModalVisible={hide}
          bankingUsername={open === 'existing' ? 'maryam.noori-1405' : ''}
          handleNavigateToResetPassword={hide}
          isReverse={open === 'password'}
        />
      </Group>
      <Group name="AccountOpeningUnavailableModal">
        <SecondaryButton title={say('No account now', 'بدون امکان افتتاح')} onPress={() => setOpen('unavailable')} />
        <AccountOpeningUnavailableModal isModalVisible={open === 'unavailable'} setIsModalVisible={hide} />
      </Group>
      <Group name="ReferralCodeModal">
        <SecondaryButton title={say('Invited', 'دعوت‌شده')} onPress={() => setOpen('code')} />
        <ReferralCodeModal isModalVisible={open === 'code'} setIsModalVisible={hide} handleContinue={hide} />
      </Group>
    </ScrollView>
  );
}
