import type * as api from '@/api/home';
import { appointmentsOn } from './appointments';
import { promotions } from './campaigns';
import { checks } from './documents/checks';
import { checkReader, isOver } from './documents/checkUse';
import { estimates, toReadEstimate } from './documents/estimates';
import { expenses } from './expenses';
import { invoicesWithFigures, toListed } from './documents/invoices';
import { rowsOf } from './server/businesses';
import { DAY } from './server/clock';
import { allowed, get, type Answers } from './server/router';
import { tasks } from './tasks';

/** The home screen as the server composes it: each kind of slide once, and entries that must not show. */
const structure = (origin: string): api.DashboardEntry<unknown>[] => [
  {
    type: 'GENERAL',
    active: true,
    data: [
      {
        type: 'CAMPAIGN',
        imageUrl: `${origin}/static/img/slide-campaign.jpg`,
        campaignCode: promotions[0].campaignCode,
      },
      {
        type: 'SLIDE',
        imageUrl: `${origin}/static/img/slide-items.jpg`,
        clickActionType: 'page',
        url: 'Items',
      },
      {
        type: 'VIDEO',
        source: 'FILE',
        posterUrl: `${origin}/static/img/slide-video.jpg`,
        url: `${origin}/static/video/first-invoice.webm`,
      },
      {
        type: 'VIDEO',
        source: 'YOUTUBE',
        posterUrl: `${origin}/static/img/slide-training.jpg`,
        url: 'https://www.youtube.com/watch?v=aqz-KE-bpKQ&t=10s',
      },
      {
        type: 'BANNER',
        imageUrl: `${origin}/static/img/slide-club.jpg`,
        clickActionType: 'link',
        url: 'example.com',
      },
      { type: 'COUNTDOWN', imageUrl: `${origin}/static/img/slide-club.jpg` },
    ],
  },
  {
    type: 'GENERAL',
    active: false,
    data: [{ type: 'SLIDE', imageUrl: `${origin}/static/img/slide-items.jpg`, clickActionType: 'page', url: 'Items' }],
  },
  { type: 'KPI', active: true, title: 'HOME_FIGURES', data: ['/reports/home-figures/:companyId'] },
];

const home = (path: string) => get(path, ({ origin }) => ({ itemInfo: structure(origin) as api.DashboardEntry[] }));

const sum = (amounts: (number | undefined)[]) => amounts.reduce<number>((total, amount) => total + (amount ?? 0), 0);

export const homeRoutes: Answers<typeof api> = {
  getDashboardStructure: home('/app-setting/dashboard-structure'),
  getPeloraDashboardStructure: home('/app-setting/dashboard-structure-pelora'),
  getDashboardKPIs: allowed(
    'GET_REPORTS',
    get('/reports/home-figures/:companyId', ({ business }) => {
      const unpaid = invoicesWithFigures(business).filter(({ invoice, state }) => !invoice.deleted && state !== 'PAID');
      const money = rowsOf(business, expenses);
      const incomes = money.filter(({ isIncome }) => isIncome);
      const costs = money.filter(({ isIncome }) => !isIncome);
      return {
        items: {
          data: [
            {
              title: 'UNPAID_INVOICES',
              count: unpaid.length,
              amount: sum(unpaid.map(({ amountDue }) => amountDue)),
            },
            { title: 'INCOME', count: incomes.length, amount: sum(incomes.map(({ amount }) => amount)) },
            { title: 'EXPENSE', count: costs.length, amount: sum(costs.map(({ amount }) => amount)) },
          ],
        },
      };
    }),
  ),
  getPublicCampaigns: get('/campaign/get-public-campaigns/system/pro', ({ origin }) => ({
    itemInfo: promotions.map((promotion) => ({
      ...promotion,
      imageUrl: `${origin}/static/img/slide-campaign.jpg`,
    })),
  })),
  getDateDues: get('/reports/due-dates/:companyId/:day', ({ business, params, origin }) => {
    const start = Number(params.day);
    const isDue = ({ dueDate }: { dueDate?: number | null }) => !!dueDate && dueDate >= start && dueDate < start + DAY;
    return {
      data: {
        invoices: invoicesWithFigures(business)
          .filter(isDue)
          .map((invoice) => toListed(invoice, origin)),
        estimates: rowsOf(business, estimates)
          .filter(isDue)
          .map((estimate) => toReadEstimate(estimate, origin)),
        checks: rowsOf(business, checks)
          .filter((check) => isDue(check) && !isOver(check))
          .map(checkReader(business, origin)),
        tasks: rowsOf(business, tasks).filter((task) => isDue(task) && !task.completed),
        appointments: appointmentsOn(business, start),
      },
    };
  }),
};
