import type * as api from '@/api/announcements';
import { collection } from './server/records';
import { refuse } from './server/refusal';
import { get, own, type Answers } from './server/router';

const { del, patch, put } = own;

export const announcements = collection<api.Announcement & { userId: string }>('announcements');

const announcementsOf = (user: { _id: string }) => announcements.filter(({ userId }) => userId === user._id);

/** One of the user's own: anybody can send another user's ids. */
const announcementOf = (user: { _id: string }, id: string) =>
  announcementsOf(user).find(({ _id }) => _id === id) ?? refuse('SERVER_RECORD_GONE', 404);

export const announcementRoutes: Answers<typeof api> = {
  getAnnouncements: get('/announcement', ({ user }) => ({
    itemInfo: announcementsOf(user)
      .map(({ userId: _userId, ...announcement }) => announcement)
      .toSorted((one, other) => other.createdAt - one.createdAt),
  })),
  getUnreadAnnouncementCount: get('/announcement/unread-count', ({ user }) => ({
    itemInfo: announcementsOf(user).filter(({ readUnread }) => !readUnread).length,
  })),
  toggleAnnouncementRead: put('/announcement/:id', ({ user, params }) => {
    const announcement = announcementOf(user, params.id);
    announcements.put(announcement, { readUnread: !announcement.readUnread });
  }),
  deleteAnnouncement: del('/announcement/:id', ({ user, params }) => {
    announcements.remove(announcementOf(user, params.id));
  }),
  deleteAllAnnouncement: patch('/announcement/remove-all', ({ user }) => {
    announcements.remove(({ userId }) => userId === user._id);
  }),
  markAllAsRead: patch('/announcement/mark-all', ({ user }) => {
    for (const announcement of announcementsOf(user)) announcements.put(announcement, { readUnread: true });
  }),
};
