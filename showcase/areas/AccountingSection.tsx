import { useEffect, useState } from 'react';
import { observer } from 'mobx-react-lite';
import type { FinancialYear } from '@/core/stores/types';
import { CoaTabFyContext } from '@/features/accounting/coaTabFy';
import { CoaPostingDefaultsTab } from '@/features/accounting/postingDefaults/CoaPostingDefaultsTab';
import { startSession } from '@/showcase/startSession';

/** A tab that no screen holds yet, with the data of whoever is signed in on this device. */
export default observer(function AccountingSection() {
  const [selectedFY, setSelectedFY] = useState<FinancialYear>();
  useEffect(() => void startSession(), []);
  return (
    <CoaTabFyContext value={{ selectedFY, setSelectedFY }}>
      <CoaPostingDefaultsTab />
    </CoaTabFyContext>
  );
});
