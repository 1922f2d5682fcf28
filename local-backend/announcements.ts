import type * as api from '@/api/announcements';
import { collection } from './server/records';
import { get, type Answers } from './server/router';

interface Announcement {
  _id: string;
  userId: string;
  title: string;
  body: string;
  createdAt: number;
  /** True once it was read. */
  readUnread: boolean;
  linkUrl?: string;
  /** The key of a page of the app. */
  page?: string;
}

export const announcements = collection<Announcement>('announcements');

export const announcementRoutes: Answers<typeof api> = {
  getUnreadAnnouncementCount: get('/announcement/unread-count', ({ user }) => ({
    itemInfo: announcements.filter(({ userId, readUnread }) => userId === user._id && !readUnread).length,
  })),
};
