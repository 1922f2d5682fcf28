import { QueryObserver } from '@tanstack/react-query';
import { deviceStorage } from '@/core/persistence/storage';
import { appQueryClient } from '@/core/queryClient';
import { addDraft, draftsOf, removeDraft } from './drafts';
import { userAccountStore } from './userAccount';

const KEY = 'draftedClientsshop';
const readAnew = (businessId = 'shop') => {
  appQueryClient.clear();
  return appQueryClient.fetchQuery(draftsOf<{ name: string }>('client', businessId));
};
const names = async (businessId?: string) => (await readAnew(businessId)).map(({ name }) => name);

beforeEach(async () => {
  await deviceStorage.clear();
  userAccountStore.updateId('maryam');
});
afterEach(() => jest.restoreAllMocks());

test('drafts that fail to save together are all kept, each to be removed by itself', async () => {
  jest.spyOn(Date, 'now').mockReturnValue(1000);
  const added = ['a', 'b', 'c'].map((name) => addDraft('client', 'shop', { name }));
  expect(await Promise.all(added)).toEqual([1000, 1001, 1002]);
  expect(await readAnew()).toEqual([
    { name: 'a', isDraft: true, uniqueId: 1000 },
    { name: 'b', isDraft: true, uniqueId: 1001 },
    { name: 'c', isDraft: true, uniqueId: 1002 },
  ]);
  await Promise.all([removeDraft('client', 'shop', 1000), removeDraft('client', 'shop', 1002)]);
  expect(await names()).toEqual(['b']);
});

test('a draft belongs to its kind, its business and its user', async () => {
  await addDraft('client', 'shop', { name: 'hers' });
  await addDraft('client', 'workshop', { name: 'elsewhere' });
  await addDraft('item', 'shop', { name: 'item' });
  userAccountStore.updateId('reza');
  await addDraft('client', 'shop', { name: 'his' });
  expect(await names()).toEqual(['his']);
  userAccountStore.updateId('maryam');
  expect(await names()).toEqual(['hers']);
});

test('a list on the screen follows each change', async () => {
  const list = new QueryObserver(appQueryClient, draftsOf('client', 'shop'));
  const leave = list.subscribe(() => undefined);
  await addDraft('client', 'shop', { name: 'a' });
  expect(list.getCurrentResult().data).toHaveLength(1);
  await removeDraft('client', 'shop', list.getCurrentResult().data![0].uniqueId);
  expect(list.getCurrentResult().data).toEqual([]);
  leave();
});

test('a full device says so and keeps what it has; a damaged list gives way to new drafts', async () => {
  await addDraft('client', 'shop', { name: 'kept' });
  const setItem = jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  expect(await addDraft('client', 'shop', { name: 'lost' })).toBeUndefined();
  setItem.mockRestore();
  expect(await names()).toEqual(['kept']);

  await deviceStorage.setItem(KEY, '[{"name":');
  expect(await names()).toEqual([]);
  expect(await addDraft('client', 'shop', { name: 'new' })).toBeDefined();
  expect(await names()).toEqual(['new']);
});
