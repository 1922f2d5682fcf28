import { apiRequest } from '@/core/request/apiRequest';

export const getUnreadAnnouncementCount = () =>
  apiRequest<{ itemInfo: number }>('getUnreadAnnouncementCount', {
    path: '/announcement/unread-count',
    timeoutText: 'getUnreadAnnouncementCount fetch aborted',
  });
