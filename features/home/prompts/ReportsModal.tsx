import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { LinkSheet } from './LinkSheet';
import type { PromptModalProps } from './PromptSheet';

/** The reports that can be made from here. */
export const ReportsModal = observer(function ReportsModal(props: PromptModalProps) {
  const { t } = useTranslation();
  return (
    <LinkSheet
      {...props}
      title={t('REPORTS')}
      links={[
        { text: t('CUSTOMERS_REPORT'), leadsTo: ['ReportsStack', { screen: 'CustomerReportScreen' }] },
        { text: t('INVOICE_REPORT'), leadsTo: ['ReportsStack', { screen: 'InvoiceReportScreen' }] },
        { text: t('SALES_REPORT'), leadsTo: ['ReportsStack', { screen: 'SalesReportScreen' }] },
        // Where a new owner looks for what they have earned, and for who owes them.
        { text: t('PROFIT_LOSS_REPORT'), leadsTo: ['BookKeepingStack', { screen: 'ProfitLossScreen' }] },
        { text: t('DEBITORS'), leadsTo: ['BookKeepingStack', { screen: 'DebtorsStack' }] },
      ]}
    />
  );
});
