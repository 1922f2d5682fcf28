import { useQuery } from '@tanstack/react-query';
import { getGuildCategories, getSupplementaryCode, type Guild, type Place } from '@/api/gatewayRequests';
import { expectSuccess } from '@/core/request/apiRequest';

const withNames = ({ data }: { data?: Guild[] }): Place[] =>
  (data ?? []).map(({ code, businessTitle }) => ({ code, name: businessTitle }));

/** The lines of business that the bank tells apart. */
export const useGuildCategories = () =>
  useQuery({
    queryKey: ['guildCategories'],
    queryFn: () => expectSuccess(getGuildCategories()),
    select: withNames,
    staleTime: 'static',
  });

/** The guilds of one of them, once it is chosen. */
export const useGuildsOf = (categoryCode = '') =>
  useQuery({
    queryKey: ['guilds', categoryCode],
    queryFn: () => expectSuccess(getSupplementaryCode(categoryCode)),
    select: withNames,
    enabled: categoryCode !== '',
    staleTime: 'static',
  });
