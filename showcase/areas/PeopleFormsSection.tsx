/*
 * Opens the windows for creating, editing and quickly adding a person, one at a time, from a
 * single piece of state. They sit on a page inside a navigator with one screen, which gives them a
 * navigation object to use. What the windows hand back about the chosen customer is dropped.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { ClientEditModal } from '@/features/customers/create/ClientEditModal';
import { ClientCreateModal } from '@/features/customers/shared/ClientCreateModal';
import { QuickPeopleCreateModal } from '@/features/customers/shared/QuickPeopleCreateModal';
import { Group, say } from '@/showcase/Group';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { createAppStack } from '@/ui/pages/appStack';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';

/**
 * Fills required callbacks whose result has no use here.
 */
const nothing = () => undefined;
const Stack = createAppStack();

function Pieces() {
  // The create and edit windows are mounted only while open, so what was typed in them is gone at
  // the next opening. The quick window stays mounted and is told by a prop whether to show.
  const [open, setOpen] = useState<'create' | 'edit' | 'quick'>();
  // Passed as setIsModalVisible too, where even a call with true would close the window.
  const close = () => setOpen(undefined);
  return (
    <ScreenFrame>
      <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
        <Group name="ClientCreateModal">
          <SecondaryButton title={say('A new person', 'شخص تازه')} onPress={() => setOpen('create')} />
          {open === 'create' ? (
            <ClientCreateModal isModalVisible setIsModalVisible={close} setIsCustomerSelectModalVisible={nothing} />
          ) : null}
        </Group>
        <Group name="ClientEditModal">
          <SecondaryButton title={say('Change a person', 'ویرایش شخص')} onPress={() => setOpen('edit')} />
          {open === 'edit' ? (
            <ClientEditModal
              clientData={{ type: 'INDIVIDUAL', customerDisplayName: say('Sara Mohammadi', 'سارا محمدی') }}
              setSelectedCustomer={nothing}
              setIsModalVisible={close}
            />
          ) : null}
        </Group>
        <Group name="QuickPeopleCreateModal">
          <SecondaryButton title={say('A person on the spot', 'افزودن سریع')} onPress={() => setOpen('quick')} />
          <QuickPeopleCreateModal isModalVisible={open === 'quick'} onModalClose={close} showEmployeeSwitch />
        </Group>
      </ScrollView>
    </ScreenFrame>
  );
}

/** Pieces with which other areas add people. */
export default function PeopleFormsSection() {
  return (
    <Stack.Navigator>
      <Stack.Screen name="Pieces" component={Pieces} />
    </Stack.Navigator>
  );
}
