/*
 * Puts the loan header above three tabs: loan types, installments and requests. Navigation is
 * taken from the hook once and handed to the header and the loan types tab, whose presses open
 * further screens of the stack. The installments tab gets its records as a prop, while the
 * requests tab takes no props.
 */
import { observer } from 'mobx-react-lite';
import { useNavigation } from '@react-navigation/native';
import { preferencesStore } from '@/core/stores/preferences';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { LoanRoutes } from '@/features/home/LoanStack';
import type { StackNavigation } from '@/ui/pages/pageNavigation';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';
import { CollapsibleTabView } from '@/ui/tabs/CollapsibleTabView';
import { InstallmentsTab } from './InstallmentsTab';
import { LOAN_HEADER_HEIGHT, LoanHeader } from './LoanHeader';
import { LoanRequestsTab } from './LoanRequestsTab';
import { LoanTypesTab } from './LoanTypesTab';
import { SAMPLE_INSTALLMENTS } from './sampleLoans';

/** The user's coins, the loans they open the way to, and what is still to be paid of one. */
export const LoanDashboardScreen = observer(function LoanDashboardScreen() {
  const { t } = useTranslation();
  const { NEWCOLORS } = preferencesStore;
  const navigation = useNavigation<StackNavigation<LoanRoutes>>();
  // headerHeight has to be the height that LoanHeader really draws, so both read
  // LOAN_HEADER_HEIGHT. A number typed in here would stop matching as soon as the header's
  // constant changed.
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
