import { useState } from 'react';
import { useQuery } from '@tanstack/react-query';
import { getUserProfile } from '@/api/account';
import { getAccountingIndustryAllSubCategories } from '@/api/chartOfAccounts';
import { getCompanyList } from '@/api/company';
import { getFinancialYears } from '@/api/financialYears';
import { expectSuccess } from '@/core/request/apiRequest';
import { businessStore } from '@/core/stores/business';
import {
  crossCompanyOptions,
  encodeIndustrySubPick,
  isNetherlandsIndustryCoaTemplate,
  parseFinancialYears,
  parseIndustryRows,
  sortSubRows,
  type ChartSource,
  type CoaSource,
} from './chartSources';

/** What the user has chosen. The rest follows from what there is. */
interface Picks {
  mode?: CoaSource;
  yearId?: string;
  companyId?: string;
  template?: string;
}

/** Ready-made charts, and the other businesses from which the user may copy one. */
async function loadOffers(companyId: string) {
  const replies = await Promise.all([
    getAccountingIndustryAllSubCategories(companyId, true),
    getUserProfile(),
    getCompanyList(),
  ]);
  const [templates, profile, companies] = replies;
  return {
    templates: sortSubRows(parseIndustryRows(templates).filter((row) => !isNetherlandsIndustryCoaTemplate(row))),
    companies: crossCompanyOptions(profile?.info?.companies ?? [], companies?.items ?? [], companyId),
    isWhole: replies.every((reply) => reply?.success),
  };
}

/**
 * The choice where the accounts of a year come from, for an observing form. A new year starts with those of the business's
 * default year if it can; with `replacedId`, the year whose accounts are replaced, nothing is proposed but a template.
 */
export function useChartSource(replacedId?: string) {
  const { financialYears, selectedBusinessId } = businessStore;
  const isNew = replacedId === undefined;
  const [picks, setPicks] = useState<Picks>({});
  const offers = useQuery({
    queryKey: ['chartSources', selectedBusinessId],
    enabled: Boolean(selectedBusinessId),
    queryFn: () => loadOffers(selectedBusinessId),
    staleTime: 0,
    // What was chosen must not go while the user looks elsewhere.
    refetchOnWindowFocus: false,
  });

  const { templates = [], companies = [], isWhole = true } = offers.data ?? {};
  const ownYears = financialYears.filter(({ _id }) => _id !== replacedId);
  const modes: CoaSource[] = [
    'industry',
    ...(ownYears.length > 0 ? (['copy_fy'] as const) : []),
    ...(companies.length > 0 ? (['copy_fy_other_company'] as const) : []),
  ];
  const proposed = isNew
    ? (['copy_fy', 'copy_fy_other_company'] as const).find((mode) => modes.includes(mode))
    : undefined;
  const mode = modes.find((one) => one === picks.mode) ?? proposed ?? 'industry';

  const company = companies.find(({ companyId }) => companyId === picks.companyId) ?? companies.at(0);
  const companyId = mode === 'copy_fy_other_company' ? company?.companyId : undefined;
  const companyYears = useQuery({
    queryKey: ['financialYears', 'of', companyId],
    enabled: Boolean(companyId),
    queryFn: async () => parseFinancialYears(await expectSuccess(getFinancialYears(companyId!))),
  });

  const years = mode === 'copy_fy' ? ownYears : (companyYears.data ?? []);
  const proposedYear = (isNew && mode === 'copy_fy' && years.find((year) => year.default)) || years.at(0);
  const year = years.find(({ _id }) => _id === picks.yearId) ?? proposedYear;
  const template =
    templates.find((row) => encodeIndustrySubPick(row) === picks.template) ?? (isNew ? templates.at(0) : undefined);
  const chosen: Record<CoaSource, ChartSource> = {
    industry: { mode: 'industry', template },
    copy_fy: { mode: 'copy_fy', year },
    copy_fy_other_company: { mode: 'copy_fy_other_company', companyId, year },
  };
  return {
    source: chosen[mode],
    modes,
    ownYears,
    /** The years whose chart can be copied now. */
    years,
    companies,
    templates,
    isLoading: offers.isLoading,
    isLoadingYears: companyYears.isLoading,
    hasFailed: offers.isError || !isWhole || companyYears.isError,
    reload: () => {
      void offers.refetch();
      if (companyYears.isError) void companyYears.refetch();
    },
    /** Starts anew with another source. */
    chooseMode: (next: CoaSource) => setPicks({ mode: next }),
    chooseYear: (yearId: string) => setPicks({ mode, companyId, yearId }),
    chooseCompany: (next: string) => setPicks({ mode, companyId: next }),
    chooseTemplate: (pick: string) => setPicks({ mode, template: pick }),
  };
}
