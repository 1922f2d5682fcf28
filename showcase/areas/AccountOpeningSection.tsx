import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { newAccountDeposit } from '@/features/accountOpening/newAccountDeposit';
import { newAccountScreens, type NewAccountRoutes } from '@/features/accountOpening/newAccountRoutes';
import { selectedCurrency } from '@/features/banking/shared/deposits/depositToOpen';
import { say } from '@/showcase/Group';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { createAppStack } from '@/ui/pages/appStack';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { stackOf } from '@/ui/pages/stackOf';

const Stack = createAppStack();
const OpenAccountStack = stackOf(newAccountScreens);

/** What the steps would have gathered. */
const gathered: NewAccountRoutes['NewAccountPaymentScreen'] = {
  selectedCurrency,
  selectedDepositToOpen: newAccountDeposit,
  userInfo: { nationalCode: '0081234562' },
  selectedBranch: { code: 113, name: 'سعادت‌آباد' },
  customerInfo: {
    birthLocationCode: 1001,
    birthLocationName: 'تهران',
    issueLocationCode: 101,
    issueLocationName: 'تهران',
    jobTitleId: '116',
    jobTitleName: 'نجار',
    religionCode: 1,
    religionName: 'اسلام',
  },
  interestDay: 1,
  registerCardInfo: {
    activate: true,
    address: 'خیابان شریعتی، پلاک ۱۸',
    postalCode: '1939613411',
    city: 'تهران',
    province: 'تهران',
  },
};

function Entrance() {
  const { navigate } = useNavigation<AppNavigation>();
  return (
    <View style={{ flex: 1, justifyContent: 'center', gap: 16, padding: 16 }}>
      <SecondaryButton
        title={say('Entry without progress', 'ورود بدون مراحل')}
        onPress={() => navigate('OpenAccountStack', { screen: 'OpeningNewAccountStepsIos' })}
      />
      <SecondaryButton
        title={say('Opening that costs something', 'افتتاح با کارمزد')}
        onPress={() => navigate('OpenAccountStack', { screen: 'NewAccountPaymentScreen', params: gathered })}
      />
    </View>
  );
}

/** The screens of account opening that nothing leads to, and a page to come back to. */
export default function AccountOpeningSection() {
  return (
    <Stack.Navigator>
      <Stack.Screen name="Entrance" component={Entrance} />
      <Stack.Screen name="OpenAccountStack" component={OpenAccountStack} />
    </Stack.Navigator>
  );
}
