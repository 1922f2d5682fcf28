import type * as api from '@/api/gatewayRequests';
import { citiesOfProvince, provinces } from './places';
import { get, type Answers } from './server/router';

export const gatewayRequestRoutes: Answers<
  typeof api,
  | 'getGuildCategories'
  | 'getSupplementaryCode'
  | 'getCompanyLatestRequest'
  | 'requestIPG'
  | 'updateIpgRequest'
  | 'submitContractDraft'
> = {
  getStateList: get('/ipg-registration/state-list', () => ({ data: provinces })),
  getCityList: get('/ipg-registration/city-list', ({ query }) => ({
    data: citiesOfProvince.get(query.stateCode ?? '') ?? [],
  })),
};
