import { apiRequest } from '@/core/request/apiRequest';

/** The answers to choose from, best first. Each is a text key, and what is sent. */
export const getRateUsItems = () => apiRequest<{ items: string[] }>('getRateUsItems', { path: '/rate-us/items' });

export const createRateUs = (rate: string, comment: string) =>
  apiRequest('createRateUs', { method: 'POST', path: '/rate-us/create', body: { rate, comment } });
