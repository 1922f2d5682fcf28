/*
 * Shows pieces of the business area on one page and leads from there into the steps of adding a
 * business. The page is itself a screen of a small stack, which is how it can navigate to those
 * steps. Before its first drawing it puts a manager's role into `businessStore`. One state decides
 * which window is open.
 */
import { useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { businessStore } from '@/core/stores/business';
import type { BusinessRoutes } from '@/features/business/businessRoutes';
import BusinessListAddBusinessSecondScreen from '@/features/business/create/BusinessListAddBusinessSecondScreen';
import BusinessListAddBusinessThirdScreen from '@/features/business/create/BusinessListAddBusinessThirdScreen';
import { Group, say } from '@/showcase/Group';
import { Tabs } from '@/showcase/parked/business/Tabs';
import { UserRolesModal } from '@/showcase/parked/business/UserRolesModal';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { MessageModal } from '@/showcase/parked/kit/MessageModal';
import { createAppStack } from '@/ui/pages/appStack';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import type { StackNavigation } from '@/ui/pages/pageNavigation';

/**
 * Shared by the store entry and `UserRolesModal`, so that the tabs and the window speak of the
 * same role.
 */
const manager = 'MANAGER';

/**
 * Typed with the area's routes, so the compiler can check screen names and their params here as in
 * the app.
 */
const Stack = createAppStack<BusinessRoutes>();

/**
 * Has to be rendered as a screen of the stack below, since `useNavigation` is typed for its routes
 * and the button goes to one of them.
 */
function Pieces() {
  const navigation = useNavigation<StackNavigation<BusinessRoutes>>();
  const [tab, setTab] = useState(0);
  // "notice" and "waiting" open the same `MessageModal` with the same text; they differ in
  // `isLoading`. Undefined closes whichever is open.
  const [open, setOpen] = useState<'role' | 'notice' | 'waiting'>();
  // Ignores arguments, so it fits both `setIsModalVisible` and `onModalClose`.
  const close = () => setOpen(undefined);
  // Here no business is selected, and a manager sees all the tabs.
  useState(() => businessStore.updateProfileBusinessList([{ companyId: '', role: manager }]));
  // The button skips the first step of adding a business, so it passes a name and an industry
  // itself as the params of the second.
  return (
    <ScreenFrame>
      <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
        <Group name="Tabs">
          <Tabs selectedTabIndex={tab} onTabPress={setTab} />
        </Group>
        <Group name="UserRolesModal">
          <SecondaryButton title={say('Your role', 'نقش شما')} onPress={() => setOpen('role')} />
          <UserRolesModal role={manager} isModalVisible={open === 'role'} setIsModalVisible={close} />
        </Group>
        <Group name="MessageModal">
          <SecondaryButton title={say('A notice', 'یک پیام')} onPress={() => setOpen('notice')} />
          <SecondaryButton title={say('While something runs', 'در حین انجام کار')} onPress={() => setOpen('waiting')} />
          <MessageModal
            isModalVisible={open === 'notice' || open === 'waiting'}
            isLoading={open === 'waiting'}
            modalMessage={say('Your file is ready.', 'فایل شما آماده است.')}
            onModalClose={close}
          />
        </Group>
        <Group name="BusinessListAddBusinessSecondScreen, BusinessListAddBusinessThirdScreen">
          <SecondaryButton
            title={say('Steps of adding a business', 'مراحل ساخت کسب‌وکار')}
            onPress={() =>
              navigation.navigate('BusinessListAddBusinessSecondScreen', {
                businessName: say('Gallery Mahsa', 'گالری مهسا'),
                industry: 'RETAIL_SHOP',
              })
            }
          />
        </Group>
      </ScrollView>
    </ScreenFrame>
  );
}

/** What no screen of the business area opens yet. The page stands in for the list that the steps lead back to. */
export default function BusinessSection() {
  // The stack starts with its first screen, so `Pieces` must stay on top. The third step has no
  // button of its own on that page, but is registered so that it can be reached within this stack.
  return (
    <Stack.Navigator>
      <Stack.Screen name="BusinessListScreen" component={Pieces} />
      <Stack.Screen name="BusinessListAddBusinessSecondScreen" component={BusinessListAddBusinessSecondScreen} />
      <Stack.Screen name="BusinessListAddBusinessThirdScreen" component={BusinessListAddBusinessThirdScreen} />
    </Stack.Navigator>
  );
}
