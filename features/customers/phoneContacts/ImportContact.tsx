/*
 * Leads from a row in the form through a question and the reading of the address book to the
 * picker, and writes the chosen entry into the form. The loaded entries double as the picker's
 * switch: it is open while there are some, and emptying them closes it.
 */
import { useState } from 'react';
import type { PhoneContact } from '@/core/platform/contacts';
import { useTranslation } from '@/core/translations/LanguageProvider';
import type { FormPartProps } from '@/features/customers/form/formSection';
import type { ClientForm } from '@/features/customers/shared/clientQueries';
import { EntryRow } from '@/ui/buttons/EntryRow';
import { PermissionModal } from '@/ui/dialogs/PermissionModal';
import { Loading } from '@/ui/waiting/Loading';
import { useBusy } from '@/ui/waiting/useBusy';
import { ContactPickerModal } from './ContactPickerModal';
import { fromPhoneContact, loadPhoneContacts, withoutEntry } from './phoneContacts';

/** Fills the form with an entry of the phone's address book. */
export function ImportContact({ updateFormState }: Pick<FormPartProps, 'updateFormState'>) {
  const { t } = useTranslation();
  const [isAsking, setIsAsking] = useState(false);
  const [deviceContacts, setDeviceContacts] = useState<PhoneContact[]>([]);
  const { isBusy: isReading, run } = useBusy({ isLeavable: true });
  const importContact = () => {
    setIsAsking(false);
    // A refused or failed reading gives an empty array, so the picker simply stays closed.
    void run(async () => setDeviceContacts(await loadPhoneContacts()));
  };
  // What the last entry filled in, kept so that the next one can clear it.
  const [imported, setImported] = useState<Partial<ClientForm>>({});
  const close = () => setDeviceContacts([]);
  const onSelectContact = (contact: PhoneContact) => {
    const chosen = fromPhoneContact(contact);
    // The order matters: first the fields of the earlier entry are emptied, then the new ones laid
    // over them. If the first entry gave an email and the second has none, the email becomes
    // empty, unless the user has changed it meanwhile.
    updateFormState((before) => ({ ...withoutEntry(before, imported), ...chosen }));
    setImported(chosen);
    close();
  };
  return (
    <>
      {isReading ? (
        <Loading small height={56} />
      ) : (
        <EntryRow icon="contacts" title={t('IMPORT_CONTACT')} onPress={() => setIsAsking(true)} />
      )}
      <PermissionModal
        isModalVisible={isAsking}
        onModalClose={() => setIsAsking(false)}
        modalMessage={t('IMPORT_CONTACT_QUESTION')}
        cancelButtonText={t('cancel')}
        actionButtonText={t('continue')}
        handleConfirm={importContact}
      />
      <ContactPickerModal
        isModalVisible={deviceContacts.length > 0}
        deviceContacts={deviceContacts}
        onModalClose={close}
        onSelectContact={onSelectContact}
      />
    </>
  );
}
