import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { DestinationAccount } from '@/api/bankTransfers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { useStepInput } from '@/features/banking/shared/orders/drafts';
import { fullName } from '@/features/transfers/shared/receiptTexts';
import type { TransferRoutes } from '@/features/transfers/transferRoutes';
import { ReadOnlyRow } from '@/ui/fields/ReadOnlyRow';
import { leftToRightText } from '@/ui/look/leftToRight';
import type { AppNavigation } from '@/ui/pages/pageNavigation';
import { DestinationPage } from './DestinationPage';
import { numberTitles } from './numberTitles';
import { useSaveDestination } from './useSaveDestination';

const nobody: DestinationAccount = { _id: '', type: 'CARD', accountNumber: '', ownerName: '' };

/** Changes the title of a saved destination; its number is what it is. */
export default observer(function DestinationEditScreen() {
  const { t } = useTranslation();
  const navigation = useNavigation<AppNavigation>();
  const { params } = useRoute<RouteProp<Partial<TransferRoutes>, 'DestinationEditScreen'>>();
  const destination = params?.destinationData ?? nobody;
  const { _id, type, accountNumber, ownerFirstName, ownerLastName } = destination;
  const [{ title }, change] = useStepInput(`EDIT_SAVED_DESTINATION ${_id}`, 0, { title: destination.ownerName });
  const { isSaving, handleSaveDestination } = useSaveDestination({
    onSaved: () => navigation.goBack(),
    success: 'SUCCESSFUL',
  });
  return (
    <DestinationPage
      heading={t('EDIT_SAVED_DESTINATION')}
      title={title}
      setTitle={(text) => change({ title: text })}
      canSave={accountNumber !== '' && fullName(ownerFirstName, ownerLastName) !== ''}
      isSaving={isSaving}
      onSave={() => void handleSaveDestination({ ...destination, ownerName: title }, _id)}
    >
      <ReadOnlyRow title={t(numberTitles[type])} value={accountNumber && leftToRightText(accountNumber)} />
    </DestinationPage>
  );
});
