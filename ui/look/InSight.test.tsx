/*
 * Checks when queries on stacked screens are read, by counting how often each query function runs.
 * The pages show their count, so waiting for a text such as "report 2" waits for that very read.
 * Counters and `appQueryClient` are shared by the whole module, so a further test would start from
 * what this one leaves behind.
 */
import { act, render, screen } from '@testing-library/react';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { QueryClientProvider, useQuery } from '@tanstack/react-query';
import { Text } from 'react-native';
import { appQueryClient, readAtOpening, recordsChanged } from '@/core/queryClient';
import { createAppStack } from '@/ui/pages/appStack';

const reads = { list: 0, report: 0, details: 0 };

function Page({ name, ...rules }: { name: keyof typeof reads; staleTime?: number }) {
  const { data } = useQuery({ queryKey: [name], queryFn: async () => (reads[name] += 1), ...rules });
  return <Text>{`${name} ${data}`}</Text>;
}

const container = createNavigationContainerRef<Record<'List' | 'Details', undefined>>();
const Stack = createAppStack<Record<'List' | 'Details', undefined>>();
/**
 * Two rules side by side: `list` is stale at once and read at each return, while `report` is read
 * again only after a change.
 */
const List = () => (
  <>
    <Page name="list" staleTime={0} />
    <Page name="report" {...readAtOpening} />
  </>
);
const Details = () => <Page name="details" />;

test('a change has what is on the screen read again, and what it covers once the user comes back', async () => {
  render(
    <QueryClientProvider client={appQueryClient}>
      <NavigationContainer ref={container}>
        <Stack.Navigator>
          <Stack.Screen name="List" component={List} />
          <Stack.Screen name="Details" component={Details} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>,
  );
  await screen.findByText('report 1');
  act(() => container.navigate('Details'));
  await screen.findByText('details 1');
  act(recordsChanged);
  await screen.findByText('details 2');
  // Checked after "details 2" has appeared, when the covered pages still stand at their first
  // read.
  expect(reads).toEqual({ list: 1, report: 1, details: 2 });

  act(() => container.goBack());
  await screen.findByText('list 2');
  await screen.findByText('report 2');

  // Nothing has changed since: only what colleagues may have changed is read.
  act(() => container.navigate('Details'));
  act(() => container.goBack());
  await screen.findByText('list 3');
  // `list 3` shows that the return had its effect, so an unchanged `report` really was left alone.
  expect(reads.report).toBe(2);
});
