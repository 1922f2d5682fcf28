import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { getAnnouncements, getUnreadAnnouncementCount } from '@/api/announcements';
import { t } from '@/core/translations/LanguageProvider';
import { press } from '@/testing/hand';
import { currentRoute, openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';

const backend = ownersBackend();
const unread = async () => (await getUnreadAnnouncementCount())?.itemInfo;

test('a press on an announcement marks it, and its arrow only opens what it is about', async () => {
  const onlyPage = (await getAnnouncements())!.itemInfo!.find(({ page, linkUrl }) => page && !linkUrl)!;
  const before = (await unread())!;
  openArea('InboxScreen');
  await userEvent.click(await screen.findByText(onlyPage.title!));
  await waitFor(async () => expect(await unread()).toBe(before + (onlyPage.readUnread ? 1 : -1)));
  backend.clearRequests();
  await press(`${t('VIEW')} ${onlyPage.title}`);
  await waitFor(() => expect(currentRoute()).not.toBe('InboxScreen'));
  expect(backend.requests().filter(({ method }) => method === 'PUT')).toEqual([]);
});

test('all are marked at once; where that failed, the list says so and shows what is still unread', async () => {
  openArea('InboxScreen');
  const markAll = async () => {
    await press(t('MARK_ALL_AS_READ_ALERT_TITLE'));
    await press(t('OK'));
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  };
  backend.failNext({ path: '/announcement/mark-all', method: 'PATCH', status: 500 });
  backend.clearRequests();
  await markAll();
  expect(toastStore.messages).toHaveLength(1);
  await waitFor(() => expect(backend.requests().filter(({ method }) => method === 'GET').length).toBeGreaterThan(0));
  expect(await unread()).toBe(2);
  // What was done, though its answer got lost, is no failure.
  toastStore.messages = [];
  backend.failNext({ path: '/announcement/mark-all', method: 'PATCH', breaks: 'after' });
  await markAll();
  expect(await unread()).toBe(0);
  expect(toastStore.messages).toEqual([]);
});

test('announcements that could not be loaded are not an empty inbox', async () => {
  backend.failNext({ path: '/announcement', method: 'GET', status: 500, times: 2 });
  openArea('InboxScreen');
  const retry = await screen.findByRole('button', { name: t('RETRY') });
  expect(screen.queryByText(t('NO_NEW_MESSAGES'))).toBeNull();
  await userEvent.click(retry);
  expect(await screen.findAllByRole('button', { name: new RegExp(`^${t('VIEW')}`) })).not.toHaveLength(0);
});
