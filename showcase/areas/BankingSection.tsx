/*
 * Shows bank slides and a deposit window with invented data that strains the layout: long names,
 * huge balances, a zero and missing dates. The deposits go to the carousel as a prop and also into
 * `bankSession`, before the children render. A substitute navigation object is supplied through
 * context, because this section is not a screen of a navigator.
 */
import { useState } from 'react';
import { NavigationContext } from '@react-navigation/native';
import { Pressable, ScrollView, useWindowDimensions, View } from 'react-native';
import type { CardBean } from '@/api/bankCards';
import type { DepositBean } from '@/api/bankDeposits';
import { settings } from '@/core/settings';
import { CardCarousel } from '@/features/banking/account/slides/CardCarousel';
import { DepositCarousel } from '@/features/banking/account/slides/DepositCarousel';
import { BankContenxtProvider } from '@/session/BankContext';
import { bankSession } from '@/session/bankSession';
import { Group, say } from '@/showcase/Group';
import { CardSlider } from '@/showcase/parked/banking/CardSlider';
import { OpenPeloraDepositModal } from '@/showcase/parked/banking/OpenPeloraDepositModal';
import { toastNavigation as navigation } from '@/showcase/toastNavigation';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Picture } from '@/ui/look/Picture';

const nothing = () => undefined;

/**
 * Chosen when the module loads, by which time `Showcase` has set the language. A later change of
 * language doesn't reach it, nor the names on the card.
 */
const longTitle = say(
  'Short-term deposit of the shop on Vali-Asr Avenue, second branch',
  'سپرده سرمایه‌گذاری کوتاه‌مدت فروشگاه خیابان ولیعصر، شعبه دوم',
);
/**
 * Fills in part of a deposit, and the cast hides the rest from the compiler. If a widget starts to
 * need another field, it has to be added here by hand.
 */
const deposit = (depositNumber: string, balance: number, inaugurationDate: string) =>
  ({
    depositNumber,
    balance,
    inaugurationDate,
    depositTitle: longTitle,
    ibanNumber: 'IR920970000011045510345671',
    depositStatus: 'OPEN',
  }) as DepositBean;

/**
 * A large balance with a date, then zero and a still larger balance, both with an empty date.
 */
const deposits = [
  deposit('1101-455-10345678-12', 1_204_500_000_000, 'Sat Jan 04 10:00:00 IRST 2025'),
  deposit('1101-456-10345678-12', 0, ''),
  deposit('1101-810-10345678-12', 98_765_432_109_876, ''),
];
/**
 * Belongs with the third deposit: the same number, written with dots instead of hyphens, and the
 * same balance. There is no cast here, so the compiler does check the fields.
 */
const card: CardBean = {
  pan: '6299410000000016',
  depositNumber: '1101.810.10345678.12',
  cardStatus: 'BLOCKED',
  customerFirstName: say('Seyed Mohammad Hossein', 'سید محمدحسین'),
  customerLastName: say('Tabatabaei Yazdi Nejad', 'طباطبایی یزدی‌نژاد'),
  expireDate: 'Sat Jan 04 10:00:00 IRST 2031',
  balance: 98_765_432_109_876,
};

/** Pieces of the bank tab that no screen opens, and its slides with the longest that there is. */
export default function BankingSection() {
  const [isOpen, setIsOpen] = useState(false);
  // The hook renders again when the window is resized, and the pictures keep its full width.
  const { width } = useWindowDimensions();
  // The initializer of `useState` serves to run this during the first render, ahead of the
  // children. An effect would come after they had already rendered without the deposits.
  useState(() => bankSession.set('selectedAccountDeposits', deposits));
  // Components below that call `useNavigation` receive this object from the context, while
  // `CardSlider` takes it as a prop. The slides reach the edges, so just the last group has side
  // padding.
  return (
    <NavigationContext.Provider value={navigation}>
      <BankContenxtProvider>
        <ScrollView contentContainerStyle={{ paddingVertical: 16, gap: 32 }}>
          <CardSlider
            navigation={navigation}
            data={['slide-items.jpg', 'slide-club.jpg', 'slide-campaign.jpg']}
            renderItem={({ item, index }) => (
              <Pressable key={index} accessibilityRole="button" accessibilityLabel={item} onPress={nothing}>
                <Picture source={{ uri: `${settings.staticFilesUrl}/img/${item}` }} style={{ width, height: 160 }} />
              </Pressable>
            )}
          />
          <DepositCarousel cards={deposits} />
          <CardCarousel cards={[card]} />
          <View style={{ paddingHorizontal: 16 }}>
            <Group name="OpenPeloraDepositModal">
              <SecondaryButton title={say('Open a deposit', 'افتتاح سپرده')} onPress={() => setIsOpen(true)} />
              <OpenPeloraDepositModal isModalVisible={isOpen} onModalClose={() => setIsOpen(false)} />
            </Group>
          </View>
        </ScrollView>
      </BankContenxtProvider>
    </NavigationContext.Provider>
  );
}
