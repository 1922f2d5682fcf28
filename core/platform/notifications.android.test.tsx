import * as Notifications from 'expo-notifications';
import { clearLocalSession } from '@/session/clearLocalSession';
import { showForegroundMessages } from './notifications';

jest.mock('expo-notifications', () => ({
  AndroidNotificationPriority: { HIGH: 'high' },
  setNotificationHandler: jest.fn(),
  addNotificationReceivedListener: jest.fn(() => ({ remove: jest.fn() })),
  scheduleNotificationAsync: jest.fn(async () => ''),
  dismissAllNotificationsAsync: jest.fn(async () => undefined),
}));

const picture = 'https://pelora.example/news.png';

test.each<[string, string | null, string | null, string | undefined, 'platform' | [string, string] | 'nobody']>([
  ['title and text', 'News', 'Read it', undefined, ['News', 'Read it']],
  ['a picture too', 'News', 'Read it', picture, 'platform'],
  ['a picture and a text', null, 'Read it', picture, ['Pelora', 'Read it']],
  ['a picture and a title', 'News', null, picture, ['News', 'You have a new notification']],
  ['a picture alone', null, null, picture, 'nobody'],
])('a message with %s is shown once, and whole', async (_, title, body, imageUrl, shown) => {
  showForegroundMessages();
  const request = {
    content: { title, body, data: {} },
    trigger: { type: 'push', remoteMessage: { notification: { imageUrl } } },
  };
  const { handleNotification } = jest.mocked(Notifications.setNotificationHandler).mock.lastCall![0]!;
  const { shouldShowBanner } = await handleNotification({ request } as never);
  jest.mocked(Notifications.addNotificationReceivedListener).mock.lastCall![0]({ request } as never);
  const own = jest.mocked(Notifications.scheduleNotificationAsync).mock.calls.splice(0);
  expect(shouldShowBanner).toBe(shown === 'platform');
  expect(own.map(([{ content }]) => [content.title, content.body])).toEqual(Array.isArray(shown) ? [shown] : []);
});

test('messages go with the user who signs out', () => {
  clearLocalSession();
  expect(Notifications.dismissAllNotificationsAsync).toHaveBeenCalledTimes(1);
});
