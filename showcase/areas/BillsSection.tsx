/*
 * Lays out the pieces that bill screens have in common, fed with two invented inquiry results.
 * Both results pass through `normalizeBillData` first, so the widgets receive the normalized form.
 * The cards need neither result, and the term choice is the one part with state.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { defaultTerm } from '@/features/bills/shared/basket';
import { BillCard } from '@/features/bills/shared/BillCard';
import { normalizeBillData } from '@/features/bills/shared/billInquiry';
import { allBillKinds, billDay } from '@/features/bills/shared/billKinds';
import { BillRows } from '@/features/bills/shared/BillRows';
import { TermChoice } from '@/features/bills/shared/TermChoice';
import { Group, say } from '@/showcase/Group';
import { Picture } from '@/ui/look/Picture';

/**
 * Built once when the module loads, so the name and address stay in the language chosen by then.
 * It is used again below as a water bill, with just the type replaced and `billDay` writing the
 * dates.
 */
const power = normalizeBillData(
  {
    BillID: '0412345678901',
    PaymentID: '0300100',
    Amount: 4_870_000,
    FullName: say('Maryam Ahmadi', 'مریم احمدی'),
    Address: say('12 Nastaran Alley, Vali-Asr Avenue, Tehran', 'تهران، خیابان ولیعصر، کوچه نسترن، پلاک ۱۲، واحد ۳'),
    CurrentDate: '01/15/2025 00:00:00',
    TaxAmount: 425_000,
  },
  'ELECTRICITY',
);
/**
 * A zero amount beside a real one, to show how the choice treats a term with nothing to pay.
 */
const phone = normalizeBillData({ MidTerm: { Amount: 0 }, FinalTerm: { Amount: 1_180_000 } }, 'MOBILE_PHONE');

/** What the screens of bills share. */
export default function BillsSection() {
  // Both `TermChoice` widgets write to this state, but just the first shows it; the second is held
  // at no choice, with its final term taken away.
  const [term, setTerm] = useState(defaultTerm(phone));
  // The amounts alternate: kinds at index 0, 2 and so on get the long one, those at 1, 3 and so on
  // none, which shows the card both ways.
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 32 }}>
      <Group name="BillCard">
        {allBillKinds.map((kind, index) => (
          <BillCard key={kind} kind={kind} billId="0412345678901" amount={index % 2 ? undefined : 98_765_432_100} />
        ))}
        <BillCard
          kind="GAS"
          name={say('Gas of the second branch, the one with the garden', 'گاز شعبه دوم، همان که حیاط و باغچه دارد')}
          isChosen
          onPress={() => undefined}
        />
      </Group>
      <Group name="TermChoice">
        <TermChoice result={phone} term={term} onChoose={setTerm} />
        <TermChoice result={{ ...phone, FinalTerm: undefined }} term={undefined} onChoose={setTerm} />
      </Group>
      <Group name="BillRows">
        <BillRows result={power} />
        <BillRows result={{ ...power, type: 'WATER' }} writeDate={billDay} />
        <Picture source={require('@/assets/images/paid-stamp.svg')} aria-hidden style={{ width: 100, height: 100 }} />
      </Group>
    </ScrollView>
  );
}
