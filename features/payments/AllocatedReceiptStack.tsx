import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import type { BalanceKind } from '@/features/balances/shared/peopleBalanceQueries';
import { createAppStack } from '@/ui/pages/appStack';
import { leaveUnasked } from '@/ui/pages/LeaveQuestion';
import { useBusy } from '@/ui/waiting/useBusy';
import AllocatedReceiptStep01 from './allocated/AllocatedReceiptStep01';
import AllocatedReceiptStep02 from './allocated/AllocatedReceiptStep02';
import AllocatedReceiptStep03 from './allocated/AllocatedReceiptStep03';
import type { Step01Data, Step02Data } from './allocated/steps';
import type { Counterparty } from './allocated/variants';
import { AllocatedPaymentWizard } from './allocated/wizard';
import type { ChosenCheck } from './PaymentSourceFields';

/** What the wizard is opened with. */
export interface AllocatedReceiptParams {
  /** Money received when it is missing. */
  variant?: BalanceKind;
  /** Without one, the user chooses the person. */
  customerData?: Counterparty;
  /** What the person owes, or is owed, by the books. */
  counterpartyLedgerBalance?: number;
  /** A cheque that was chosen already. */
  byCheck?: ChosenCheck;
}

interface FurtherStep {
  variant: BalanceKind;
  initialCustomer: Counterparty | null;
  counterpartyLedgerBalance: number | null;
  step01Data: Step01Data;
}

export type AllocatedReceiptRoutes = {
  AllocatedReceiptStep01: AllocatedReceiptParams | undefined;
  AllocatedReceiptStep02: FurtherStep;
  AllocatedReceiptStep03: FurtherStep & { step02Data: Step02Data };
};

const { Navigator, Screen } = createAppStack<AllocatedReceiptRoutes>();

/** One payment spread over a person's open invoices. */
export default function AllocatedReceiptStack() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<{ AllocatedReceiptScreen: AllocatedReceiptParams }>>();
  // Kept here, as the user may leave the last step while it sends the payment.
  const { isBusy, run } = useBusy();
  const wizard = { isBusy, run, leave: () => leaveUnasked(() => navigation.goBack()) };
  return (
    <AllocatedPaymentWizard value={wizard}>
      <Navigator>
        <Screen name="AllocatedReceiptStep01" component={AllocatedReceiptStep01} initialParams={params} />
        <Screen name="AllocatedReceiptStep02" component={AllocatedReceiptStep02} />
        <Screen name="AllocatedReceiptStep03" component={AllocatedReceiptStep03} />
      </Navigator>
    </AllocatedPaymentWizard>
  );
}
