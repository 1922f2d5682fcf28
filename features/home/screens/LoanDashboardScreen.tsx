/*
 * Draws the entry page of the loan area: one header above three tabs for loan types, installments
 * and requests. The header and the loan types tab are given the navigation object, the
 * installments tab is fed from a constant sample list, and the requests tab takes no props.
 */
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { preferencesStore } from '@/app/stores/preferences';
import { useTranslation } from '@/app/translations/LanguageProvider';
import { CollapsibleTabView } from '@/ui/CollapsibleTabView';
import type { AppNavigation } from '@/ui/pageNavigation';
import { ScreenFrame } from '@/ui/ScreenFrame';
import { InstallmentsTab } from '../components/loans/InstallmentsTab';
import { LOAN_HEADER_HEIGHT, LoanHeader } from '../components/loans/LoanHeader';
import { LoanRequestsTab } from '../components/loans/LoanRequestsTab';
import { LoanTypesTab } from '../components/loans/LoanTypesTab';
import { SAMPLE_INSTALLMENTS } from '../helpers/sampleLoans';

/** The user's coins, the loans they open the way to, and what is still to be paid of one. */
export const LoanDashboardScreen = observer(function LoanDashboardScreen() {
  const { t } = useTranslation();
  // Read during render, where the observer can track it; a copy taken at module level would not
  // follow a later change of the palette.
  const { NEWCOLORS } = preferencesStore;
  const navigation = useNavigation<AppNavigation>();
  // The tab view is told the header's height separately, so the constant has to stay in step with
  // what LoanHeader really draws.
  return (
    <ScreenFrame>
      <CollapsibleTabView
        header={<LoanHeader navigation={navigation} />}
        headerHeight={LOAN_HEADER_HEIGHT}
        tabs={[
          { name: 'LOAN', label: t('LOAN'), content: <LoanTypesTab navigation={navigation} /> },
          {
            name: 'INSTALLMENTS',
            label: t('INSTALLMENTS'),
            content: <InstallmentsTab installments={SAMPLE_INSTALLMENTS} />,
          },
          { name: 'REQUESTS', label: t('REQUESTS'), content: <LoanRequestsTab /> },
        ]}
        labelStyle={{ fontWeight: '500' }}
        inactiveColor={NEWCOLORS.minor}
        indicatorStyle={{ height: 1 }}
      />
    </ScreenFrame>
  );
});
