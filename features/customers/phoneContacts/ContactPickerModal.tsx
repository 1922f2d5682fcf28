/*
 * A dialog that picks one entry in two steps: a press on a row only marks it, and the button in
 * the footer hands it over. The header holds the search text, which narrows the list, while the
 * caller supplies the entries and decides what closing means.
 */
import { useState } from 'react';
import type { PhoneContact } from '@/core/platform/contacts';
import { useTranslation } from '@/core/translations/LanguageProvider';
import { ButtonRow } from '@/ui/buttons/ButtonRow';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { whileOpen } from '@/ui/dialogs/whileOpen';
import { ModalPage } from '@/ui/pages/frames/ModalPage';
import { ContactsHeader } from './ContactsHeader';
import { PhoneContactList } from './PhoneContactList';

interface ContactPickerModalProps {
  /**
   * Left out, it becomes an empty array, since PhoneContactList takes undefined for entries still
   * loading.
   */
  deviceContacts?: readonly PhoneContact[];
  onModalClose: () => void;
  /** Closes the picker itself. */
  onSelectContact?: (contact: PhoneContact) => void;
}

/** Lets the user choose an entry of the phone's address book. */
export const ContactPickerModal = whileOpen(function ContactPickerModal({
  deviceContacts = [],
  onModalClose,
  onSelectContact = onModalClose,
}: ContactPickerModalProps) {
  const { t } = useTranslation();
  const [search, setSearch] = useState<string>();
  // Independent of the search: an entry marked before the search hid its row stays chosen and can
  // still be confirmed.
  const [selected, setSelected] = useState<PhoneContact>();
  return (
    <ModalPage
      onClose={onModalClose}
      title={t('SELECT_CONTACT')}
      header={
        <ContactsHeader
          title={t('SELECT_CONTACT')}
          placeholder={t('SEARCH_PHONEBOOK')}
          search={search}
          setSearch={setSearch}
        />
      }
      hasFlatlist
      footer={
        <ButtonRow style={{ flex: 1 }}>
          <SecondaryButton title={t('CANCEL')} onPress={onModalClose} />
          <PrimaryButton
            title={t('SELECT')}
            deactive={!selected?.id}
            onPress={() => selected && onSelectContact(selected)}
          />
        </ButtonRow>
      }
    >
      <PhoneContactList
        contacts={deviceContacts}
        search={search ?? ''}
        selectedId={selected?.id}
        onPress={setSelected}
      />
    </ModalPage>
  );
});
