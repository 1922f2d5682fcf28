import { useQuery } from '@tanstack/react-query';
import { getCityList, getStateList } from '@/api/gatewayRequests';
import { expectSuccess } from '@/core/request/apiRequest';

/** Every province. A list that couldn't be read is an error, to be shown with "try again". */
export const useProvinces = () =>
  useQuery({
    queryKey: ['provinces'],
    queryFn: () => expectSuccess(getStateList()),
    select: ({ data }) => data ?? [],
    staleTime: 'static',
  });

/** The cities of the chosen province. A late answer for another province is ignored. */
export const useCitiesOf = (provinceCode = '') =>
  useQuery({
    queryKey: ['cities', provinceCode],
    queryFn: () => expectSuccess(getCityList(provinceCode)),
    select: ({ data }) => data ?? [],
    enabled: provinceCode !== '',
    staleTime: 'static',
  });
