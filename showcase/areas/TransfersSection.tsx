/*
 * Shows two saved-destination modals and the transfer source screen on sample data, away from the
 * app's navigator. A press on a row's button copies that row's type into state and raises a
 * visibility flag, and the modal reads both as props and gets the setter to close itself. The
 * source screen takes no props here; the navigation and route contexts around it stand in for what
 * a navigator would supply.
 */
import { useState } from 'react';
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { ScrollView, View } from 'react-native';
import type { DepositBean } from '@/api/bankDeposits';
import type { DestinationAccount, DestinationType } from '@/api/bankTransfers';
import BankingTransferSourceScreen from '@/features/transfers/source/BankingTransferSourceScreen';
import { Group, say } from '@/showcase/Group';
import { EditDestinationModal } from '@/showcase/parked/transfers/EditDestinationModal';
import { SaveDestinationModal } from '@/showcase/parked/transfers/SaveDestinationModal';
import { toastNavigation as navigation } from '@/showcase/toastNavigation';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';

/**
 * The cast lets four fields pass as a whole DepositBean, so a component that reads another field
 * of it gets undefined.
 */
const deposit = (depositNumber: string, balance: number, depositTitle: string) =>
  ({ depositNumber, balance, depositTitle, depositStatus: 'OPEN' }) as DepositBean;

/**
 * One balance has fourteen digits, still below the 9,007,199,254,740,991 up to which a number
 * holds integers exactly; the other is zero and goes with a long title. The titles are worked out
 * once, when the module loads.
 */
const selectedAccountDeposits = [
  deposit('110-455-1034567-1', 98_765_432_109_876, say('Short-term deposit of the shop', 'سپرده کوتاه‌مدت فروشگاه')),
  deposit(
    '1101-810-10345678-12',
    0,
    say(
      'Interest-free deposit of the second branch in Vali-Asr',
      'سپرده قرض‌الحسنه جاری شعبه دوم فروشگاه در خیابان ولیعصر',
    ),
  ),
];
/**
 * Has the shape that useRoute returns, so the screen finds the deposits under params as it would
 * after a real navigation.
 */
const route = { key: 'source', name: 'BankingTransferSourceScreen', params: { selectedAccountDeposits } };

const owner = { ownerFirstName: say('Ali', 'علی'), ownerLastName: say('Rezaei', 'رضایی') };
/**
 * One destination for each of three types, so the rows below cover them all. The IBAN is held as
 * its 24 digits, without the two country letters in front.
 */
const saved: DestinationAccount[] = [
  { _id: '1', type: 'CARD', accountNumber: '6104337451287633', ownerName: say('Rent', 'اجاره مغازه'), ...owner },
  { _id: '2', type: 'IBAN', accountNumber: '470120000000004512879630', ownerName: say('Ali', 'علی'), ...owner },
  { _id: '3', type: 'DEPOSIT', accountNumber: '110-810-1045678-1', ownerName: say('Wages', 'حقوق'), ...owner },
];

/** Pieces of transfers that no screen opens. */
export default function TransfersSection() {
  // Both modals share this type and are mounted before a press, hence a starting value.
  const [type, setType] = useState<DestinationType>('CARD');
  const [isAdding, setIsAdding] = useState(false);
  // Undefined until the first press on an edit button.
  const [selected, setSelected] = useState<DestinationAccount>();
  const [isEditing, setIsEditing] = useState(false);
  return (
    <NavigationContext.Provider value={navigation}>
      <ScrollView contentContainerStyle={{ padding: 16, gap: 32 }}>
        <Group name="SaveDestinationModal, EditDestinationModal">
          {saved.map((destination) => (
            <View key={destination._id} style={{ flexDirection: 'row', gap: 8 }}>
              <SecondaryButton
                title={`${say('Add', 'افزودن')} ${destination.type}`}
                style={{ flex: 1 }}
                onPress={() => {
                  setType(destination.type);
                  setIsAdding(true);
                }}
              />
              <SecondaryButton
                title={`${say('Edit', 'ویرایش')} ${destination.type}`}
                style={{ flex: 1 }}
                onPress={() => {
                  setType(destination.type);
                  // Set in the same handler as the flag, so React batches them and the modal opens
                  // with this destination already in its props.
                  setSelected(destination);
                  setIsEditing(true);
                }}
              />
            </View>
          ))}
          <SaveDestinationModal type={type} isModalVisible={isAdding} setIsModalVisible={setIsAdding} />
          <EditDestinationModal
            type={type}
            isModalVisible={isEditing}
            setIsModalVisible={setIsEditing}
            selectedDestination={selected}
            setSelectedDestination={setSelected}
          />
        </Group>
        <Group name="BankingTransferSourceScreen" style={{ height: 560 }}>
          <NavigationRouteContext.Provider value={route}>
            <BankingTransferSourceScreen />
          </NavigationRouteContext.Provider>
        </Group>
      </ScrollView>
    </NavigationContext.Provider>
  );
}
