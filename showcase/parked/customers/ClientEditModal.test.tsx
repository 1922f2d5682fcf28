/*
 * Checks that saving in the edit sheet keeps a change made elsewhere in the meantime. It opens the
 * sheet, alters the phone through the API, edits two other fields by hand, and compares both the
 * handed-over body and the stored record.
 */
import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { filterSortCustomer, getCustomerDetail, updateCustomer, type Customer } from '@/api/customers';
import { t } from '@/core/translations/LanguageProvider';
import { press } from '@/testing/hand';
import { openTab } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import { ClientEditModal } from './ClientEditModal';

const shop = 'business-toranj';
ownersBackend();

test('a person is changed in the sheet beside a colleague, and handed over as saved', async () => {
  const client = (await filterSortCustomer(shop, 0, 'fullName=لمیز'))!.data![0];
  const onSaved = jest.fn<void, [Partial<Customer>]>();
  openTab(() => <ClientEditModal clientData={client} setSelectedCustomer={onSaved} setIsModalVisible={jest.fn()} />);
  const email = await screen.findByDisplayValue(client.email!);
  // Plays the colleague: the phone changes in the backend after the form is up, and the test never
  // touches that field in the sheet.
  await act(() => updateCustomer(shop, client._id, { phone: '021' }));
  await userEvent.clear(email);
  await userEvent.type(screen.getByDisplayValue(client.mobile!), '9');
  await press(t('save'));
  await waitFor(() => expect(onSaved).toHaveBeenCalled());
  // Mixes both sources: email and mobile come from the sheet, the phone from the direct update.
  // The emptied email must arrive as an empty string and not be dropped.
  const changed = { email: '', phone: '021', mobile: `${client.mobile}9`, contacts: client.contacts };
  expect(onSaved.mock.calls[0][0]).toMatchObject(changed);
  // Spreading `client` first also proves that the remaining fields were left as they were.
  expect((await getCustomerDetail(shop, client._id))!.data).toMatchObject({ ...client, ...changed });
});
