import type { CustomerType } from '@/api/customers';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { ClientRoutes } from '@/features/customers/AddClientStack';
import { TypeChoiceModal } from '@/ui/dialogs/TypeChoice';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import type { StackNavigation } from '@/ui/pages/pageNavigation';

interface NewClientTypeModalProps {
  onModalClose: () => void;
  navigation: StackNavigation<ClientRoutes>;
}

/** Asks whether the new client is a person or a company, and opens the form for it. */
export const NewClientTypeModal = whileOpen(function NewClientTypeModal({
  navigation,
  onModalClose,
}: NewClientTypeModalProps) {
  const { t } = useTranslation();
  const open = (type: CustomerType) => () => {
    onModalClose();
    navigation.navigate('AddClientScreen', { type });
  };
  return (
    <TypeChoiceModal
      onClose={onModalClose}
      title={t('CREATE_NEW_PEOPLE')}
      description={t('CHOOSE_PEOPLE_TYPE')}
      options={[
        {
          icon: 'client-individual-outline',
          title: t('INDIVIDUAL'),
          description: t('CLIENT_INDIVIDUAL_DESCRIPTION'),
          onPress: open('INDIVIDUAL'),
        },
        {
          icon: 'client-business-outline',
          title: t('BUSINESS'),
          description: t('CLIENT_BUSINESS_DESCRIPTION'),
          onPress: open('BUSINESS'),
        },
      ]}
    />
  );
});
