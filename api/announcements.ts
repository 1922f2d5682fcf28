import { apiRequest, path } from '@/core/request/apiRequest';

/** A message of the company to one user. */
export interface Announcement {
  _id: string;
  title?: string;
  body?: string;
  createdAt: number;
  /** True once it was read. */
  readUnread: boolean;
  /** Goes before `page`. */
  linkUrl?: string;
  /** The key of a page of the app. */
  page?: string;
}

export const getAnnouncements = () =>
  apiRequest<{ itemInfo: Announcement[] }>('getAnnouncements', {
    path: '/announcement',
    timeoutText: 'getAnnouncements fetch aborted',
  });

export const getUnreadAnnouncementCount = () =>
  apiRequest<{ itemInfo: number }>('getUnreadAnnouncementCount', {
    path: '/announcement/unread-count',
    timeoutText: 'getUnreadAnnouncementCount fetch aborted',
  });

/** Turns round what the server holds: a read one becomes unread. */
export const toggleAnnouncementRead = (id: string) =>
  apiRequest('toggleAnnouncementRead', { method: 'PUT', path: path`/announcement/${id}` });

export const deleteAnnouncement = (id: string) =>
  apiRequest('deleteAnnouncement', { method: 'DELETE', path: path`/announcement/${id}` });

export const deleteAllAnnouncement = () =>
  apiRequest('deleteAllAnnouncement', { method: 'PATCH', path: '/announcement/remove-all' });

export const markAllAsRead = () => apiRequest('markAllAsRead', { method: 'PATCH', path: '/announcement/mark-all' });
