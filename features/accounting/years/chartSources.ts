import type { CoaReplaceEligibility, CoaReplaceRequest, IndustryTemplateRow } from '@/api/chartOfAccounts';
import type { CreateFinancialYearPayload } from '@/api/financialYears';
import type { ApiEnvelope } from '@/core/request/apiRequest';
import type { BusinessRole, Company, FinancialYear } from '@/core/stores/types';

/** Where the accounts of a year come from, by the server's name. */
export type CoaSource = CoaReplaceRequest['mode'];

/** A source with what was chosen of it, as far as that has happened. */
export type ChartSource =
  | { mode: 'industry'; template?: IndustryTemplateRow }
  | { mode: 'copy_fy'; year?: FinancialYear }
  | { mode: 'copy_fy_other_company'; companyId?: string; year?: FinancialYear };

/** Another business of the user, whose accounts can be copied. */
export interface CrossCompanyOption {
  companyId: string;
  name: string;
}

type Reply = (ApiEnvelope & { itemInfo?: unknown }) | undefined;

/** Whether a chart may still be replaced; nothing when the answer doesn't tell. */
export function parseEligibility(reply: Reply): CoaReplaceEligibility | undefined {
  const { canReplace }: { canReplace?: unknown } = reply?.itemInfo ?? reply ?? {};
  return typeof canReplace === 'boolean' ? { canReplace } : undefined;
}

export const parseIndustryRows = (reply: Reply) =>
  ([reply?.itemInfo, reply].find(Array.isArray) ?? []) as IndustryTemplateRow[];

export function parseFinancialYears(reply: Reply): FinancialYear[] {
  const years = reply?.success === true && Array.isArray(reply.itemInfo) ? (reply.itemInfo as FinancialYear[]) : [];
  return years.filter(({ deleted }) => !deleted);
}

/** Templates made for the Netherlands are not offered. */
export const isNetherlandsIndustryCoaTemplate = ({
  countryCode = '',
  subCategory = '',
  generalCategory = '',
}: Partial<IndustryTemplateRow>) =>
  countryCode.trim().toUpperCase() === 'NL' || [subCategory, generalCategory].some((text) => /^nl_/i.test(text));

const compare = (a = '', b = '') => a.localeCompare(b);

export const sortSubRows = (rows: readonly IndustryTemplateRow[]) =>
  [...rows].sort(
    (a, b) =>
      compare(a.generalCategory, b.generalCategory) ||
      compare(a.subCategory, b.subCategory) ||
      compare(a.industryId, b.industryId),
  );

/** A template as one text, by which it is found again in a list that was loaded anew. */
export const encodeIndustrySubPick = ({ generalCategory, subCategory, industryId = '' }: IndustryTemplateRow) =>
  [generalCategory, subCategory, industryId].join('\u001E');

/** The businesses from which the user may copy: those whose books they keep, without the selected one. */
export const crossCompanyOptions = (
  roles: readonly BusinessRole[],
  companies: readonly Company[],
  selectedBusinessId: string,
): CrossCompanyOption[] =>
  roles
    .filter(({ companyId, role }) => companyId !== selectedBusinessId && /^(admin|MANAGER|ACCOUNTANT)$/.test(role))
    .map(({ companyId }) => ({
      companyId,
      name: companies.find(({ _id }) => _id === companyId)?.name ?? companyId,
    }));

/** The request that replaces a chart; nothing as long as something is still to be chosen. */
export function replaceRequest(source: ChartSource): CoaReplaceRequest | undefined {
  if (source.mode === 'industry') {
    const { mode, template } = source;
    const industryTemplateId = template?.industryId || undefined;
    return template && { mode, generalCategory: template.generalCategory, industryTemplateId };
  }
  if (!source.year) return undefined;
  const copyFromFinancialYearId = source.year._id;
  if (source.mode === 'copy_fy') return { mode: source.mode, copyFromFinancialYearId };
  return { mode: source.mode, sourceCompanyId: source.companyId!, copyFromFinancialYearId };
}

/** The category of chart that a business uses: that of its default year, or of its first. */
export const getDefaultCoaFromFyList = (years: readonly FinancialYear[]) =>
  (years.find((year) => year.default) ?? years.at(0))?.defaultCoa || 'GENERAL';

/** What is written in the form of a new year. */
export interface NewYear {
  title: string;
  fromDate?: number;
  toDate?: number;
  default: boolean;
}

/** The request that creates a year; nothing as long as something is missing. Without any template it gets a general chart. */
export function buildCreateFinancialYearPayload(
  { title, fromDate, toDate, default: isDefault }: NewYear,
  source: ChartSource,
  ownYears: readonly FinancialYear[],
): CreateFinancialYearPayload | undefined {
  if (!title.trim() || !fromDate || !toDate || toDate <= fromDate) return undefined;
  const year = { title, fromDate, toDate, default: isDefault, selected: false };
  if (source.mode === 'industry') {
    return {
      ...year,
      defaultCoa: source.template?.generalCategory || 'GENERAL',
      copyFromAnotherFinancialYear: '',
      industryTemplateId: source.template?.industryId || undefined,
    };
  }
  if (!source.year) return undefined;
  const isOwn = source.mode === 'copy_fy';
  return {
    ...year,
    defaultCoa: source.year.defaultCoa || (isOwn ? getDefaultCoaFromFyList(ownYears) : 'GENERAL'),
    copyFromAnotherFinancialYear: source.year._id,
    copyFromCompanyId: isOwn ? undefined : source.companyId,
  };
}
