import { apiRequest, path } from '@/core/request/apiRequest';
import type { Appointment } from './appointments';
import type { Check } from './checks';
import type { Estimate } from './estimates';
import type { Invoice } from './invoices';
import type { Task } from './tasks';

/** One entry of the home screen as the server composes it. Only "GENERAL" entries, whose content is slides, show. */
export interface DashboardEntry<Content = DashboardSlide> {
  type: string;
  active?: boolean;
  /** A text key. */
  title?: string;
  data?: Content[];
}

export interface DashboardSlide {
  /** "CAMPAIGN", "VIDEO", "SLIDE" or "BANNER". */
  type?: string;
  imageUrl?: string;
  campaignCode?: string;
  posterUrl?: string;
  /** Of a video: "FILE" or "YOUTUBE". */
  source?: string;
  /** The video's address, a web address, or the key of a page, as `clickActionType` says. */
  url?: string;
  /** "link" or "page". */
  clickActionType?: string;
}

/** An icon that leads to a web address or to a page of the app. */
export interface DashboardMenuEntry {
  title: string;
  iconUrl: string;
  url?: string;
  clickActionType?: string;
  active?: boolean;
}

/** A key figure of a business. */
export interface DashboardKpi {
  /** A text key. */
  title: string;
  count: number;
  amount: number;
}

export interface PublicCampaign {
  _id: string;
  active?: boolean;
  imageUrl?: string;
  /** Text keys. */
  title?: string;
  description?: string;
  campaignCode?: string;
}

/** What falls due in a business on one day. */
export interface DateDues {
  invoices?: Invoice[];
  estimates?: Estimate[];
  checks?: Check[];
  tasks?: Task[];
  appointments?: Appointment[];
}

export type DateDueCounts = { [Kind in keyof DateDues]?: number };

/** The home structure of development builds. */
export const getDashboardStructure = () =>
  apiRequest<{ itemInfo: DashboardEntry[] }>('getDashboardStructure', {
    path: '/app-setting/dashboard-structure',
    timeoutText: 'getDashboardStructure fetch aborted',
  });

export const getPeloraDashboardStructure = () =>
  apiRequest<{ itemInfo: DashboardEntry[] }>('getPeloraDashboardStructure', {
    path: '/app-setting/dashboard-structure-pelora',
    timeoutText: 'getPeloraDashboardStructure fetch aborted',
  });

/** `kpiPath` comes from a home entry and begins with "/". */
export const getDashboardKPIs = (kpiPath: string) =>
  apiRequest<{ items: { data: DashboardKpi[] } }>('getDashboardKPIs', {
    path: kpiPath,
    timeoutText: 'getDashboardKPIs fetch aborted',
  });

export const getPublicCampaigns = () =>
  apiRequest<{ itemInfo: PublicCampaign[] }>('getPublicCampaigns', {
    path: '/campaign/get-public-campaigns/system/pro',
    timeoutText: 'getPublicCampaigns fetch aborted',
  });

/** `dayStartMs` is the start of the day in the device's time zone. */
export const getDateDues = (companyId: string, dayStartMs: number) =>
  apiRequest<{ data: DateDues }>('getDateDues', { path: path`/reports/due-dates/${companyId}/${dayStartMs}` });

/** How many records fall due on a day; of the invoices, those that still ask for money. */
export const getDateDueCounts = (companyId: string, dayStartMs: number) =>
  apiRequest<{ data: DateDueCounts }>('getDateDueCounts', {
    path: path`/reports/due-dates/${companyId}/${dayStartMs}/counts`,
  });
