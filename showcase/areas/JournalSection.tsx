import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { bankVoucherScreens, type BankVoucherRoutes } from '@/features/journal/bankVoucherRoutes';
import { startSession } from '@/showcase/startSession';
import { createAppStack } from '@/ui/pages/appStack';

const { Navigator, Screen } = createAppStack<BankVoucherRoutes>();
const statementData = {
  statementId: 'statement-of-a-fee',
  transferAmount: -120_000,
  date: '2026-12-29T09:00:00',
  description: 'Fee',
  balance: 5_000_000,
};

/** The way from a line of a bank statement to its voucher, with the books of whoever is signed in on this device. */
export default function JournalSection() {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => void startSession().then(() => setIsReady(true)), []);
  if (!isReady) return <ScrollView />;
  return (
    <Navigator>
      <Screen
        name="BankVoucherTypeScreen"
        component={bankVoucherScreens.BankVoucherTypeScreen}
        initialParams={{ depositData: { depositNumber: '1' }, statementData }}
      />
    </Navigator>
  );
}
