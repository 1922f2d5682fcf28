/*
 * Shows pieces of the deposit-opening flow side by side, each in its own group, with step frames
 * around the first three. The choices live in this component's state and go down with their
 * setters, so a pick in a list comes back as a prop and also decides whether that frame's next
 * button is off. The session is started on mount, and the branch list waits for it, while the
 * deposit list works from two fixed records.
 */
import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';
import type { DepositBean } from '@/api/bankDeposits';
import type { BankBranch } from '@/api/bankServices';
import { businessStore } from '@/core/stores/business';
import { t } from '@/core/translations/LanguageProvider';
import { DepositPicker } from '@/features/banking/shared/deposits/DepositPicker';
import { BranchPicker } from '@/features/deposits/shared/BranchPicker';
import { CampaignCodeField, useCampaignCode } from '@/features/deposits/shared/campaignCode';
import { InterestDayWheel } from '@/features/deposits/shared/InterestDayWheel';
import { Group, say } from '@/showcase/Group';
import { startSession } from '@/showcase/startSession';
import { StepFrame } from '@/ui/pages/frames/StepFrame';

/**
 * Only four fields are filled, and the cast silences the compiler about the rest. A component that
 * reads another field of the bean finds undefined here.
 */
const deposit = (depositNumber: string, balance: number, depositTitle: string) =>
  ({ depositNumber, balance, depositTitle, depositStatus: 'OPEN' }) as DepositBean;

/**
 * The first balance has fourteen digits and a long title, which tests the width of a row. The
 * second is 0, which the isUnavailable check below turns into a deposit that cannot pay.
 */
const deposits = [
  deposit('110-455-1034567-1', 98_765_432_109_876, say('Short-term deposit of the shop', 'سپرده کوتاه‌مدت فروشگاه')),
  deposit('110-810-1034567-1', 0, say('Current deposit', 'سپرده جاری')),
];

/** What the steps of opening a deposit share. */
export default observer(function DepositsSection() {
  // Undefined means that nothing is chosen yet, which keeps the next button of the first frame
  // off.
  const [branch, setBranch] = useState<BankBranch>();
  const [paying, setPaying] = useState<DepositBean>();
  const [day, setDay] = useState(1);
  const code = useCampaignCode();
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    // If the session fails to start, this callback does not run and the branch picker stays out.
    void startSession().then(() => {
      // Balances are hidden unless the data count as loaded.
      businessStore.updateHasFetchedBankDataBefore(true);
      // Comes last, so that the branch picker mounts with the session started and the store's flag
      // already set.
      setIsReady(true);
    });
  }, []);
  // Shared by the three frames, which add their own step number. Cancel and next do nothing, so
  // the frames stay on steps 1, 2 and 5 of 6.
  const frame = { title: t('CREATE_PELORA_DEPOSIT'), steps: 6, onCancel: () => undefined, onNext: () => undefined };
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 32 }}>
      <Group name="BranchPicker" style={{ height: 640 }}>
        <StepFrame {...frame} step={1} isNextOff={!branch} hasFlatlist>
          {isReady ? <BranchPicker selectedBranch={branch} setSelectedBranch={setBranch} /> : null}
        </StepFrame>
      </Group>
      <Group name="DepositPicker" style={{ height: 640 }}>
        <StepFrame {...frame} step={2} onBack={() => undefined} isNextOff={!paying} hasFlatlist>
          <DepositPicker
            heading={t('SELECT_DEPOSIT_TO_PAY_FROM')}
            description={t('SELECT_DEPOSIT_TO_PAY_FROM_DESCRIPTION')}
            deposits={deposits}
            chosen={paying}
            isUnavailable={({ balance }) => balance === 0}
            onPress={setPaying}
          />
        </StepFrame>
      </Group>
      <Group name="InterestDayWheel" style={{ height: 640 }}>
        <StepFrame {...frame} step={5} onBack={() => undefined}>
          <InterestDayWheel interestDay={day} setInterestDay={setDay} />
        </StepFrame>
      </Group>
      <Group name="CampaignCodeField">
        <CampaignCodeField code={code} />
      </Group>
    </ScrollView>
  );
});
