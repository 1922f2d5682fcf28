import * as Notifications from 'expo-notifications';
import { reportPushToken } from '@/core/telemetry';

const CHANNEL_ID = 'important';
const ACCENT = '#6ab13d';

/** Asks for the permission and the push token, and follows its changes. A failure ends the steps quietly. */
export async function registerForPush(storeToken: (token: string) => void): Promise<void> {
  try {
    // The channel has to exist before messages arrive: Android also shows those that come while the app is closed.
    await Notifications.setNotificationChannelAsync(CHANNEL_ID, {
      name: 'Important Notifications',
      importance: Notifications.AndroidImportance.HIGH,
      sound: 'notification_sound',
      lightColor: ACCENT,
    });
    void Notifications.requestPermissionsAsync().catch(() => undefined);
    const handle = ({ data }: { data: unknown }) => {
      if (typeof data !== 'string' || !data) return;
      storeToken(data);
      reportPushToken(data);
    };
    handle(await Notifications.getDevicePushTokenAsync());
    Notifications.addPushTokenListener(handle);
    void Notifications.subscribeToTopicAsync('Login').catch(() => undefined);
  } catch {
    // A phone without the push service works without it.
  }
}

/**
 * Whether to show a message by a notification of our own. One with a picture is left to the platform, which loads it,
 * but only if it has a title and a text: the platform would show it without.
 */
function isReplaced({ trigger, content: { title, body } }: Notifications.NotificationRequest): boolean {
  if (!trigger || !('type' in trigger) || trigger.type !== 'push') return false;
  const picture = 'remoteMessage' in trigger && trigger.remoteMessage?.notification?.imageUrl?.trim();
  return !(picture && title && body);
}

/** Shows a notification for each message that arrives while the app is in front. Returns a function that stops it. */
export function showForegroundMessages(): () => void {
  Notifications.setNotificationHandler({
    handleNotification: async ({ request }) => {
      const isShown = !isReplaced(request);
      return { shouldShowBanner: isShown, shouldShowList: isShown, shouldPlaySound: isShown, shouldSetBadge: false };
    },
  });
  const subscription = Notifications.addNotificationReceivedListener(({ request }) => {
    if (isReplaced(request)) void onMessageReceived(request.content).catch(() => undefined);
  });
  return () => subscription.remove();
}

/** Takes away the messages that lie on the phone: its next user could read them. */
export const removeShownMessages = () => void Notifications.dismissAllNotificationsAsync().catch(() => undefined);

async function onMessageReceived({ title, body, data }: Notifications.NotificationContent): Promise<void> {
  if (!title && !body) return;
  await Notifications.scheduleNotificationAsync({
    content: {
      title: title || 'Pelora',
      body: body || 'You have a new notification',
      data,
      color: ACCENT,
      sound: 'notification_sound',
      priority: Notifications.AndroidNotificationPriority.HIGH,
    },
    trigger: { channelId: CHANNEL_ID },
  });
}
