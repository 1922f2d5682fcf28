import type { ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { IndustryTemplateRow } from '@/api/chartOfAccounts';
import { preferencesStore } from '@/core/stores/preferences';
import type { FinancialYear } from '@/core/stores/types';
import type { TextKey } from '@/core/texts/tables';
import { t } from '@/core/translations/LanguageProvider';
import { SelectField } from '@/ui/choices/SelectField';
import { RetryRow } from '@/ui/lists/RetryRow';
import { AppText } from '@/ui/text/AppText';
import { Loading } from '@/ui/waiting/Loading';
import { encodeIndustrySubPick, type CoaSource } from './chartSources';
import { RadioRow } from './RadioRow';
import type { useChartSource } from './useChartSource';

const modeTitles: Record<CoaSource, TextKey> = {
  industry: 'FY_COA_FROM_INDUSTRY',
  copy_fy: 'FY_COA_COPY_FROM_FY',
  copy_fy_other_company: 'FY_COA_COPY_FROM_OTHER_COMPANY',
};

/** A template's name, and the country when it is made for one. */
const templateTitle = ({ subCategory, countryCode }: IndustryTemplateRow) =>
  !countryCode || countryCode === 'ALL' ? t(subCategory) : `${t(subCategory)} (${countryCode})`;

/** Asks where the accounts of a year come from. */
export const ChartSourceForm = observer(function ChartSourceForm({
  chart,
}: {
  chart: ReturnType<typeof useChartSource>;
}) {
  const { source, modes, companies, templates } = chart;
  return (
    <View style={{ marginTop: 16 }}>
      <AppText style={{ fontSize: 14, fontWeight: '700' }}>{t('FY_COA_SOURCE_TITLE')}</AppText>
      <View accessibilityRole="radiogroup" aria-label={t('FY_COA_SOURCE_TITLE')} style={{ marginTop: 4 }}>
        {modes.map((mode) => (
          <RadioRow
            key={mode}
            label={t(modeTitles[mode])}
            selected={mode === source.mode}
            onPress={() => chart.chooseMode(mode)}
          />
        ))}
      </View>
      {source.mode === 'copy_fy' ? (
        <YearField title={t('COPY_OF_ACCOUNTING_CODING')} chart={chart} year={source.year} />
      ) : null}
      {source.mode === 'copy_fy_other_company' ? (
        <>
          <Label>{t('FY_COA_OTHER_COMPANY_LABEL')}</Label>
          <SelectField
            selectorTitle={t('FY_COA_PICK_OTHER_COMPANY')}
            items={companies.map(({ name }) => name)}
            defaultValueByIndex={companies.findIndex(({ companyId }) => companyId === source.companyId)}
            handleSelect={(_name, index) => chart.chooseCompany(companies[index].companyId)}
          />
          <Label>{t('FY_COA_PICK_SOURCE_FY')}</Label>
          {chart.isLoadingYears ? (
            <Loading height={64} />
          ) : (
            <YearField title={t('FY_COA_PICK_SOURCE_FY')} chart={chart} year={source.year} />
          )}
        </>
      ) : null}
      {source.mode === 'industry' && templates.length > 0 ? (
        <>
          <Label>{t('SUB_CATEGORY')}</Label>
          <SelectField
            searchable
            selectorTitle={t('FY_COA_INDUSTRY_PICK_PLACEHOLDER')}
            items={templates.map(templateTitle)}
            defaultValueByIndex={source.template && templates.indexOf(source.template)}
            handleSelect={(_title, index) => chart.chooseTemplate(encodeIndustrySubPick(templates[index]))}
          />
          <Hint>{t('FY_COA_INDUSTRY_HELPER')}</Hint>
        </>
      ) : null}
      {source.mode === 'industry' && templates.length === 0 && !chart.hasFailed ? (
        <Label>{t('NO_DATA_FOUND')}</Label>
      ) : null}
      {modes.length === 1 && !chart.hasFailed ? <Hint>{t('FY_COA_NO_PREVIOUS_FY_HINT')}</Hint> : null}
      {chart.hasFailed ? <RetryRow text={t('LIST_NOT_RENEWED')} onRetry={chart.reload} /> : null}
    </View>
  );
});

interface YearFieldProps {
  title: string;
  chart: ReturnType<typeof useChartSource>;
  year: FinancialYear | undefined;
}

const YearField = ({ title, chart: { years, chooseYear }, year }: YearFieldProps) => (
  <SelectField
    selectorTitle={title}
    items={years.map((one) => one.title ?? '')}
    defaultValueByIndex={year && years.indexOf(year)}
    handleSelect={(_title, index) => chooseYear(years[index]._id)}
    disabled={years.length === 0}
  />
);

const Label = ({ children }: { children: ReactNode }) => (
  <AppText style={{ marginTop: 16, fontSize: 14, fontWeight: '500' }}>{children}</AppText>
);

const Hint = observer(function Hint({ children }: { children: ReactNode }) {
  return (
    <AppText style={{ marginTop: 8, fontSize: 12, color: preferencesStore.NEWCOLORS.darkGray }}>{children}</AppText>
  );
});
