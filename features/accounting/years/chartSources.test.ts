import type { IndustryTemplateRow } from '@/api/chartOfAccounts';
import {
  buildCreateFinancialYearPayload,
  crossCompanyOptions,
  isNetherlandsIndustryCoaTemplate,
  parseEligibility,
  replaceRequest,
  sortSubRows,
  type ChartSource,
} from './chartSources';

const template: IndustryTemplateRow = { generalCategory: 'RETAIL', subCategory: 'SHOP', industryId: 'shop' };
const nameless = { ...template, industryId: undefined };

test('templates are sorted, those for the Netherlands are known by any of their marks', () => {
  expect(sortSubRows([template, { ...template, generalCategory: 'A' }, nameless])).toEqual([
    { ...template, generalCategory: 'A' },
    nameless,
    template,
  ]);
  const marks = [{ countryCode: ' nl ' }, { subCategory: 'nl_SHOP' }, { generalCategory: 'NL_RETAIL' }];
  expect(marks.every(isNetherlandsIndustryCoaTemplate)).toBe(true);
  expect(isNetherlandsIndustryCoaTemplate({ ...template, countryCode: 'ALL' })).toBe(false);
});

test('accounts are copied only from businesses whose books the user keeps', () => {
  const roles = ['MANAGER', 'admin', 'ACCOUNTANT', 'SALESPERSON'].map((role) => ({ companyId: role, role }));
  expect(crossCompanyOptions(roles, [{ _id: 'admin', name: 'Shop' }], 'MANAGER')).toEqual([
    { companyId: 'admin', name: 'Shop' },
    { companyId: 'ACCOUNTANT', name: 'ACCOUNTANT' },
  ]);
});

test('an answer that does not tell whether a chart can be replaced is no answer', () => {
  expect(parseEligibility({ success: true, itemInfo: { canReplace: false } })).toEqual({ canReplace: false });
  expect(parseEligibility({ success: false, message: 'problem' })).toBeUndefined();
  expect(parseEligibility(undefined)).toBeUndefined();
});

const own = [
  { _id: 'old', defaultCoa: 'SERVICES' },
  { _id: 'now', default: true, defaultCoa: 'RETAIL' },
  { _id: 'bare' },
];
const year = { title: ' 1406 ', fromDate: 1, toDate: 2, default: true };
const sent = { title: ' 1406 ', fromDate: 1, toDate: 2, default: true, selected: false };

test.each<[ChartSource, object | undefined, object | undefined]>([
  [
    { mode: 'industry', template },
    { mode: 'industry', generalCategory: 'RETAIL', industryTemplateId: 'shop' },
    { defaultCoa: 'RETAIL', copyFromAnotherFinancialYear: '', industryTemplateId: 'shop' },
  ],
  [
    { mode: 'industry', template: nameless },
    { mode: 'industry', generalCategory: 'RETAIL' },
    { defaultCoa: 'RETAIL', copyFromAnotherFinancialYear: '' },
  ],
  [{ mode: 'industry' }, undefined, { defaultCoa: 'GENERAL', copyFromAnotherFinancialYear: '' }],
  [
    { mode: 'copy_fy', year: own[0] },
    { mode: 'copy_fy', copyFromFinancialYearId: 'old' },
    { defaultCoa: 'SERVICES', copyFromAnotherFinancialYear: 'old' },
  ],
  [
    { mode: 'copy_fy', year: own[2] },
    { mode: 'copy_fy', copyFromFinancialYearId: 'bare' },
    { defaultCoa: 'RETAIL', copyFromAnotherFinancialYear: 'bare' },
  ],
  [
    { mode: 'copy_fy_other_company', companyId: 'shop', year: { _id: 'theirs' } },
    { mode: 'copy_fy_other_company', sourceCompanyId: 'shop', copyFromFinancialYearId: 'theirs' },
    { defaultCoa: 'GENERAL', copyFromAnotherFinancialYear: 'theirs', copyFromCompanyId: 'shop' },
  ],
  [{ mode: 'copy_fy_other_company', companyId: 'shop' }, undefined, undefined],
])('%j is sent to replace a chart, and to create a year', (source, replacement, creation) => {
  expect(replaceRequest(source)).toEqual(replacement);
  expect(buildCreateFinancialYearPayload(year, source, own)).toEqual(creation && { ...sent, ...creation });
});

test('a year needs a name and a last day after its first', () => {
  const create = (change: object) => buildCreateFinancialYearPayload({ ...year, ...change }, { mode: 'industry' }, own);
  for (const missing of [{ title: '  ' }, { toDate: 1 }, { fromDate: undefined }, { toDate: undefined }]) {
    expect(create(missing)).toBeUndefined();
  }
});
