import type * as api from '@/api/financialYears';
import type { FinancialYear } from '@/core/stores/types';
import { allYearsOf, chartOfTemplate, chartOfYear, charts, yearOf, yearsOf } from './charts';
import { companyOf } from '@/local-backend/company';
import { businesses, type Business } from '@/local-backend/server/businesses';
import { date, filled, flag, ignored, number, optional, read, text } from '@/local-backend/server/input';
import { newId, type Kept } from '@/local-backend/server/records';
import { refuse } from '@/local-backend/server/refusal';
import { allowed, del, get, post, put, type Answers } from '@/local-backend/server/router';
import { vouchersOfYear } from './vouchers';

const saveYears = (business: Kept<Business>, financialYear: readonly FinancialYear[]) =>
  businesses.put(business, { accountingSetting: { ...business.accountingSetting, financialYear: [...financialYear] } });

/** Makes one year the default one, and no other. */
const withDefault = (years: readonly FinancialYear[], id: string) =>
  years.map((year) => ({ ...year, default: year._id === id }));

export const financialYearRoutes: Answers<typeof api> = {
  getFinancialYears: get('/company/list-financial-years/:companyId', ({ business }) => ({
    itemInfo: yearsOf(business),
  })),
  setDefaultFinancialYear: allowed(
    'UPDATE_COMPANY_SETTINGS',
    put('/company/set-default-financial-year/:companyId/:yearId', ({ business, params }) => {
      saveYears(business, withDefault(allYearsOf(business), yearOf(business, params.yearId)._id));
      return { message: 'SAVED' };
    }),
  ),
  deleteFinancialYear: allowed(
    'UPDATE_COMPANY_SETTINGS',
    del('/company/delete-financial-year/:companyId/:yearId', ({ business, user, params, origin }) => {
      const gone = yearOf(business, params.yearId);
      if (gone.default) refuse('SERVER_YEAR_IS_DEFAULT');
      // A deleted voucher tells who has taken what out of the books, and is only seen in its year.
      if (vouchersOfYear(business._id, gone._id).length > 0) refuse('SERVER_YEAR_IN_USE');
      charts.remove(gone);
      const years = allYearsOf(business).map((year) => (year === gone ? { ...year, deleted: true } : year));
      return { itemInfo: companyOf(saveYears(business, years), user, origin) };
    }),
  ),
  createFinancialYear: allowed(
    'UPDATE_COMPANY_SETTINGS',
    post('/company/create-financial-year/:companyId', ({ business, inBusiness, user, body, origin }) => {
      const { title, fromDate, toDate, ...sent } = read(body, {
        title: filled,
        fromDate: date,
        // One beyond all dates stands for a year without end.
        toDate: number,
        default: optional(flag),
        defaultCoa: optional(text),
        copyFromAnotherFinancialYear: optional(text),
        copyFromCompanyId: optional(text),
        industryTemplateId: optional(text),
        selected: ignored,
      });
      if (toDate <= fromDate) refuse('SERVER_YEAR_DATES_WRONG');
      const source = sent.copyFromCompanyId ? inBusiness(sent.copyFromCompanyId) : business;
      const _id = newId();
      const defaultCoa = sent.defaultCoa || 'GENERAL';
      charts.put({
        _id,
        companyId: business._id,
        ...(sent.copyFromAnotherFinancialYear
          ? chartOfYear(source._id, sent.copyFromAnotherFinancialYear, source._id !== business._id)
          : chartOfTemplate(defaultCoa, sent.industryTemplateId)),
      });
      const isDefault = sent.default === true || yearsOf(business).length === 0;
      const years = [
        ...allYearsOf(business),
        { _id, title, fromDate, toDate, default: false, deleted: false, defaultCoa },
      ];
      const saved = saveYears(business, isDefault ? withDefault(years, _id) : years);
      return { message: 'WEB_FISCAL_YEAR_WAS_SUCCESSFULLY_CREATED', itemInfo: companyOf(saved, user, origin) };
    }),
  ),
};
