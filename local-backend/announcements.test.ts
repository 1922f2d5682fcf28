import {
  deleteAllAnnouncement,
  deleteAnnouncement,
  getAnnouncements,
  getUnreadAnnouncementCount,
  markAllAsRead,
  toggleAnnouncementRead,
} from '@/api/announcements';
import { logIn, ownersBackend } from '@/testing/testSession';

ownersBackend();
const unread = async () => (await getUnreadAnnouncementCount())?.itemInfo;

test('announcements are read, unread and deleted by their own user alone', async () => {
  const { itemInfo: own = [] } = (await getAnnouncements())!;
  expect(await unread()).toBe(2);
  await toggleAnnouncementRead(own[0]._id);
  expect(await unread()).toBe(1);
  await toggleAnnouncementRead(own[0]._id);
  expect(await unread()).toBe(2);

  await logIn('reza@pelora.example');
  for (const change of [toggleAnnouncementRead, deleteAnnouncement]) {
    expect(await change(own[0]._id)).toMatchObject({ success: false, message: 'SERVER_RECORD_GONE' });
  }
  await markAllAsRead();
  await deleteAllAnnouncement();

  await logIn('maryam@pelora.example');
  expect(await unread()).toBe(2);
  await markAllAsRead();
  expect(await unread()).toBe(0);
  await deleteAnnouncement(own[0]._id);
  expect((await getAnnouncements())?.itemInfo).toHaveLength(own.length - 1);
});
