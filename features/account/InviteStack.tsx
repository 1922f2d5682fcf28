import { createAppStack } from '@/ui/pages/appStack';
import { InviteScreen } from './invite/InviteScreen';

const Stack = createAppStack<{ InviteScreen: undefined }>();

export default function InviteStack() {
  return (
    <Stack.Navigator initialRouteName="InviteScreen">
      <Stack.Screen name="InviteScreen" component={InviteScreen} />
    </Stack.Navigator>
  );
}
