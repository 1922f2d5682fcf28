import { View } from 'react-native';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ContactCard } from '@/features/customers/shared/ContactCard';
import { AddButton } from '@/ui/buttons/AddButton';
import { CollapsibleSection } from '@/ui/cards/CollapsibleSection';
import { hasNonEmptyProperty } from '@/ui/lists/filters';
import { AppText } from '@/ui/text/AppText';
import type { FormSectionProps } from './formSection';

interface ClientContactPointsSectionProps extends Omit<FormSectionProps, 'updateFormState'> {
  selectedType: string | undefined;
  onOpenAddModal: () => void;
  /** Gets the place of the contact in `contacts`. */
  onDeleteContact: (index: number) => void;
}

/** The people to talk to in a company. */
export function ClientContactPointsSection({
  isExpanded,
  onToggle,
  formState,
  selectedType,
  onOpenAddModal,
  onDeleteContact,
}: ClientContactPointsSectionProps) {
  const { t } = useTranslation();
  if (selectedType !== 'BUSINESS') return null;
  return (
    <CollapsibleSection title={t('CONTACT_POINTS')} icon="contact-points" isExpanded={isExpanded} onToggle={onToggle}>
      <AppText>{t('CONTACT_POINTS_DESCRIPTION')}</AppText>
      <AddButton title={t('ADD_CONTACT_POINT')} onPress={onOpenAddModal} />
      {formState.contacts?.map((contact, index) =>
        hasNonEmptyProperty(contact) ? (
          // oxlint-disable-next-line react/no-array-index-key -- contacts have no ids
          <View key={index} style={{ marginTop: 12 }}>
            <ContactCard contact={contact} onDelete={() => onDeleteContact(index)} />
          </View>
        ) : null,
      )}
    </CollapsibleSection>
  );
}
