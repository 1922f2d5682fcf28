import { useState } from 'react';
import { act, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { createNavigationContainerRef, NavigationContainer, useNavigation } from '@react-navigation/native';
import { Text, TextInput } from 'react-native';
import { LanguageContext } from '@/core/translations/LanguageProvider';
import { testLanguage } from '@/testing/testLanguage';
import { createAppStack } from './appStack';
import { LeaveQuestion, leaveUnasked } from './LeaveQuestion';
import { beginAnew, goToList, type AppNavigation } from './pageNavigation';

const container = createNavigationContainerRef<Record<'Form', undefined>>();

function List() {
  const [search, setSearch] = useState('');
  return <TextInput aria-label="search" value={search} onChangeText={setSearch} />;
}

function Form() {
  const navigation = useNavigation<AppNavigation>();
  const saveAndGoBack = () => {
    beginAnew(navigation, 'List');
    leaveUnasked(() => navigation.goBack());
  };
  return (
    <>
      <Text onPress={() => leaveUnasked(() => goToList(navigation, 'List'))}>save changes</Text>
      <Text onPress={() => leaveUnasked(() => goToList(navigation, 'List', true))}>save new</Text>
      <Text onPress={saveAndGoBack}>save new and go back</Text>
      <LeaveQuestion isAsked />
    </>
  );
}

const Stack = createAppStack();

test.each([
  ['save changes', 'tea'],
  ['save new', ''],
  ['save new and go back', ''],
])('a list keeps its search after an edit and begins anew after a new record: "%s"', async (button, search) => {
  render(
    <LanguageContext value={testLanguage}>
      <NavigationContainer ref={container}>
        <Stack.Navigator>
          <Stack.Screen name="List" component={List} />
          <Stack.Screen name="Form" component={Form} />
        </Stack.Navigator>
      </NavigationContainer>
    </LanguageContext>,
  );
  await userEvent.type(screen.getByLabelText('search'), 'tea');
  act(() => container.navigate('Form'));
  await userEvent.click(screen.getByText(button));
  expect(container.getCurrentRoute()?.name).toBe('List');
  expect(screen.getByLabelText('search')).toHaveProperty('value', search);
});
