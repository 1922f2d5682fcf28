import { BusinessInviteScreen } from '@/features/business/screens/BusinessInviteScreen';
import { createAppStack } from '@/ui/appStack';

const Stack = createAppStack<{ BusinessInviteScreen: undefined }>();

/** Stands in place of the app until a user without a business has answered the invitations to others'. */
export default function BusinessInviteStack() {
  return (
    <Stack.Navigator>
      <Stack.Screen name="BusinessInviteScreen" component={BusinessInviteScreen} />
    </Stack.Navigator>
  );
}
