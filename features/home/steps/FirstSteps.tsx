import { useContext } from 'react';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { AuthContext } from '@/session/AuthContext';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { lazily } from '@/ui/waiting/lazily';
import { StepsRoom } from './StepsRoom';

/** Loaded once home is drawn, which must not wait for it. */
const BusinessStepsChecklist = lazily(
  async () => ({ default: (await import('./BusinessStepsChecklist')).BusinessStepsChecklist }),
  (_props, failure) => (failure ? null : <StepsRoom />),
);

/** What comes first in a new business, for those who may do all of it, until it is done or they close it. */
export const FirstSteps = observer(function FirstSteps({ navigation }: { navigation: AppNavigation }) {
  const { isConnecting } = useContext(AuthContext);
  const { hasSelectedBusiness, selectedBusinessId } = businessStore;
  const { showBusinessSteps, businessesWithAllSteps } = userAccountStore;
  const mayTakeThem = !hasSelectedBusiness || businessStore.hasAuthority('UPDATE_COMPANY');
  if (!showBusinessSteps || !mayTakeThem || businessesWithAllSteps.includes(selectedBusinessId)) return null;
  return <BusinessStepsChecklist navigation={navigation} isLoadingInitialData={isConnecting} />;
});
