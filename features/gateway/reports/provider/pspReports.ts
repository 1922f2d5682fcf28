import { useQuery } from '@tanstack/react-query';
import { getSettledReport, getTodayReport, type PspReportQuery, type PspReportRow } from '@/api/gatewayReports';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import { addDays, endOfDay, startOfDay } from '@/ui/dates/dates';
import { usePagedList } from '@/ui/lists/usePagedList';
import { forgetPspLogin, savePspLogin, type KnownLogin } from './pspLogin';

const operations = { settled: getSettledReport, today: getTodayReport };

export type PspReportKind = keyof typeof operations;

/** How many days before today each period begins. */
export const reportPeriods = { TODAY: '0', '1W': '6', '1M': '29', '3M': '89', '1Y': '364' } as const;

export type PspPeriod = (typeof reportPeriods)[keyof typeof reportPeriods];

export const getStartOfPeriod = (period: PspPeriod) => startOfDay(addDays(Date.now(), -Number(period)));

type Report = Awaited<ReturnType<typeof getTodayReport>>;

/** A login in use. Cache keys name it by its number, as they must not hold a password. */
export interface PspLogin extends KnownLogin {
  number: number;
  /** The provider's answer if it has refused the login. */
  refusal?: Report;
}

let logins = 0;

/** Gives back the login that was `tried` if the user types the same again. */
export function toPspLogin(login: KnownLogin, tried?: PspLogin): PspLogin {
  if (tried && tried.username === login.username && tried.password === login.password) {
    // The user may have chosen only now that the device stores it.
    return Object.assign(tried, !tried.isKept && { keepFor: login.keepFor });
  }
  logins += 1;
  return { ...login, number: logins };
}

export const WRONG_LOGIN = 'SERVER_PSP_LOGIN_WRONG';

async function ask(kind: PspReportKind, login: PspLogin, query: PspReportQuery): Promise<Report> {
  // Not sent again, as the provider may lock a login after several refusals.
  if (login.refusal) return login.refusal;
  const reply = await operations[kind](query);
  if (reply?.success && login.keepFor && !login.isKept) {
    login.isKept = true;
    void savePspLogin(login.keepFor, login);
  }
  if (reply?.message === WRONG_LOGIN) {
    login.refusal = reply;
    if (login.isKept && login.keepFor) void forgetPspLogin(login.keepFor);
  }
  return reply;
}

interface AskedReport {
  kind: PspReportKind;
  /** Left out, today in the provider's time. */
  period?: PspPeriod;
  login: PspLogin | undefined;
}

/** Removed from the cache as soon as no screen shows it, as the request holds the login. */
function reportQuery({ kind, period, login }: AskedReport) {
  const companyId = businessStore.selectedBusinessId;
  return {
    queryKey: ['pspReport', 'list', login ? companyId : '', { kind, period, login: login?.number }] as const,
    loadPage: async (page: number) => {
      if (!login) return undefined;
      const { username, password } = login;
      const days = period && { fromDate: getStartOfPeriod(period), toDate: endOfDay(Date.now()) };
      const reply = await ask(kind, login, { ...days, page, limit: 10, username, password, companyId });
      return reply && { ...reply, data: reply.data?.items, totalPages: reply.data?.totalPages };
    },
    gcTime: 0,
    staleTime: 0,
  };
}

const idOfRow = ({ id }: PspReportRow) => id;

/**
 * The reports of a terminal's provider, loaded while the user scrolls. Never repeated by itself, as the provider may
 * lock a login that it refuses again and again. For observers.
 */
export const usePspReport = (asked: AskedReport) =>
  usePagedList<PspReportRow>({ ...reportQuery(asked), idOf: idOfRow, retries: 0, refetchOnReconnect: false });

export const askPspReport = (asked: AskedReport, page: number) => expectSuccess(reportQuery(asked).loadPage(page));

/** One page of such a report. For observers. */
export function usePspReportPage(asked: AskedReport, page: number) {
  const { queryKey, gcTime, staleTime } = reportQuery(asked);
  return useQuery({
    queryKey: [...queryKey, page],
    queryFn: () => askPspReport(asked, page),
    enabled: asked.login !== undefined,
    gcTime,
    staleTime,
    retry: false,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });
}
