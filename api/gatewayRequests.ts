import { apiRequest } from '@/core/request/apiRequest';

/** A province, or a city of one. */
export interface Place {
  code: string;
  name: string;
}

/** Every province. */
export const getStateList = () =>
  apiRequest<{ data: Place[] }>('getStateList', { path: '/ipg-registration/state-list' });

/** The cities of the province with that code. */
export const getCityList = (stateCode: string) =>
  apiRequest<{ data: Place[] }>('getCityList', { path: '/ipg-registration/city-list', query: { stateCode } });
