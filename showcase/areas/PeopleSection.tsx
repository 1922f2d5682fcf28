/*
 * Opens the parked window for editing a person and the one for asking a customer for details. One
 * state value decides which is mounted, and closing either clears it. The page is the only screen
 * of its navigator, so the windows have a navigation object above them.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { RfiLinkModal } from '@/features/customers/details/RfiLinkModal';
import { Group, say } from '@/showcase/Group';
import { ClientEditModal } from '@/showcase/parked/customers/ClientEditModal';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { createAppStack } from '@/ui/pages/appStack';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';

const Stack = createAppStack();

function Pieces() {
  // Mounting is the only switch here, as neither window is given a visibility flag. Each opening
  // therefore starts from fresh state.
  const [open, setOpen] = useState<'edit' | 'link'>();
  // The edit window calls this as its setter; the argument is ignored and the window closes.
  const close = () => setOpen(undefined);
  return (
    <ScreenFrame>
      <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
        <Group name="ClientEditModal">
          <SecondaryButton title={say('Change a person', 'ویرایش شخص')} onPress={() => setOpen('edit')} />
          {open === 'edit' ? (
            <ClientEditModal
              clientData={{ type: 'INDIVIDUAL', customerDisplayName: say('Sara Mohammadi', 'سارا محمدی') }}
              setSelectedCustomer={() => undefined}
              setIsModalVisible={close}
            />
          ) : null}
        </Group>
        <Group name="RfiLinkModal">
          <SecondaryButton title={say('Ask for details', 'درخواست اطلاعات')} onPress={() => setOpen('link')} />
          {open === 'link' ? <RfiLinkModal customerId="1" onModalClose={close} /> : null}
        </Group>
      </ScrollView>
    </ScreenFrame>
  );
}

/** Windows about a person that no screen opens, or only in builds for development. */
export default function PeopleSection() {
  return (
    <Stack.Navigator>
      <Stack.Screen name="Pieces" component={Pieces} />
    </Stack.Navigator>
  );
}
