import { useState } from 'react';
import { DisconnectBankModal } from '@/features/banking/tab/DisconnectBankModal';
import { GradientScrollPage } from '@/ui/pages/frames/GradientScrollPage';
import { BankLoginForm } from './BankLoginForm';

/** The bank tab of a business that has a bank account, while nobody is signed in there. */
export function SingleBankingLoginScreen() {
  const [showAlertModal, setShowAlertModal] = useState(false);
  return (
    <GradientScrollPage hasTabs style={{ justifyContent: 'center' }}>
      <BankLoginForm setShowAlertModal={setShowAlertModal} />
      {showAlertModal ? <DisconnectBankModal onClose={() => setShowAlertModal(false)} /> : null}
    </GradientScrollPage>
  );
}
