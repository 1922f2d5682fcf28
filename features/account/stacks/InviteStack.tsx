import { createAppStack } from '@/ui/appStack';
import { InviteScreen } from '../screens/InviteScreen';

const Stack = createAppStack<{ InviteScreen: undefined }>();

export default function InviteStack() {
  return (
    <Stack.Navigator initialRouteName="InviteScreen">
      <Stack.Screen name="InviteScreen" component={InviteScreen} />
    </Stack.Navigator>
  );
}
