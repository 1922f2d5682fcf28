/*
 * Opens two windows about one customer, each from its own button. A single state names the open
 * window, so they cannot both be open, and each is mounted only while its name is set. The details
 * window gets the whole record, the link window just an id.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { RfiLinkModal } from '@/features/customers/details/RfiLinkModal';
import { CustomerDetailsModal } from '@/features/customers/shared/CustomerDetailsModal';
import { Group, say } from '@/showcase/Group';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';

/**
 * The blank address fields show how an incomplete address is put together. The two landline
 * numbers differ in the last digit, which tells the customer's phone from the address's.
 */
const customer = {
  customerId: '1',
  customerDisplayName: say('Café Lamiz', 'کافه لمیز'),
  companyName: say('Lamiz Ltd', 'شرکت لمیز'),
  email: 'info@lamiz.example',
  mobile: '09121112233',
  phone: '02188776655',
  billingAddress: {
    street1: say('8 Mollasadra Street', 'خیابان ملاصدرا، پلاک ۸'),
    street2: '',
    city: say('Tehran', 'تهران'),
    state: '',
    countryRegion: '',
    zipCode: '1991654321',
    phone: '02188776656',
  },
};

/** What other areas, or builds for development, show of a person. */
export default function PeopleDetailsSection() {
  const [open, setOpen] = useState<'details' | 'link'>();
  // Ignores its arguments, so it can stand where a window expects a setter: whatever value is
  // passed, the window closes.
  const close = () => setOpen(undefined);
  return (
    <ScrollView contentContainerStyle={{ padding: 16, gap: 24 }}>
      <Group name="CustomerDetailsModal">
        <SecondaryButton title={say('Who is it?', 'مشخصات مشتری')} onPress={() => setOpen('details')} />
        {open === 'details' ? (
          <CustomerDetailsModal selectedCustomer={customer} showCustomerDetails setShowCustomerDetails={close} />
        ) : null}
      </Group>
      <Group name="RfiLinkModal">
        <SecondaryButton title={say('Ask for details', 'درخواست اطلاعات')} onPress={() => setOpen('link')} />
        {open === 'link' ? <RfiLinkModal isModalVisible customerId="1" onModalClose={close} /> : null}
      </Group>
    </ScrollView>
  );
}
