import { createAppStack } from '@/ui/pages/appStack';
import { BusinessInviteScreen } from './invitations/BusinessInviteScreen';

const Stack = createAppStack<{ BusinessInviteScreen: undefined }>();

/** Stands in place of the app until a user without a business has answered the invitations to others'. */
export default function BusinessInviteStack() {
  return (
    <Stack.Navigator>
      <Stack.Screen name="BusinessInviteScreen" component={BusinessInviteScreen} />
    </Stack.Navigator>
  );
}
