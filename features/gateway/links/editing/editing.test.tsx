import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { getTerminalPaymentLinks } from '@/api/gateway';
import { t } from '@/core/translations/LanguageProvider';
import { loadTerminals } from '@/features/gateway/terminals/selectedTerminal';
import { links } from '@/local-backend/gateway/payments';
import { button, press } from '@/testing/hand';
import { currentRoute, openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';

ownersBackend();

test('one page changes a link that is off: it stays off, and what its windows didn’t save isn’t sent', async () => {
  await loadTerminals();
  const { data = [] } = (await getTerminalPaymentLinks('terminal-toranj', 0, false))!;
  const linkData = data.find(({ title }) => title.includes('یلدا'))!;
  openArea('PeloraPayStack', { screen: 'EditPaymentLinkScreen', params: { linkData } });

  await press(t('PAYMENT_FORM_FIELDS'));
  await userEvent.click(screen.getByRole('switch', { name: t('email') }));
  await userEvent.click(screen.getByRole('checkbox', { name: `${t('email')}, ${t('REQUIRED')}` }));
  await press(t('SAVE'));
  const addProperty = async (title: string) => {
    await press(t('PAYMENT_FORM_PROPERTIES'));
    await press(t('ADD_NEW_PROPERTY'));
    await userEvent.type(screen.getAllByRole('textbox', { name: t('PROPERTY_TITLE') }).at(-1)!, title);
  };
  await addProperty('Table');
  await press(t('SAVE'));
  await addProperty('Dropped');
  await press(t('CLOSE'));
  await press(t('UPDATE_LINK'));

  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
  expect(links.get(linkData.id)).toMatchObject({
    enabled: false,
    price: linkData.price,
    requiredData: [...linkData.requiredData!, { title: t('email'), required: true }],
    properties: [{ title: 'Table', value: '' }],
  });
});

test('no item is sold as none because its count is no number', async () => {
  await loadTerminals();
  const { data = [] } = (await getTerminalPaymentLinks('terminal-toranj', 0, false))!;
  const linkData = data.find(({ itemsDetail }) => itemsDetail?.length)!;
  openArea('PeloraPayStack', { screen: 'EditPaymentLinkScreen', params: { linkData } });
  const isOff = async () => (await button(t('UPDATE_LINK'))).getAttribute('aria-disabled') === 'true';
  expect(await isOff()).toBe(false);
  await userEvent.type(screen.getAllByRole('textbox', { name: t('COUNT') })[0], 'x');
  expect(await isOff()).toBe(true);
  expect(screen.getByText(t('largeNumberError'))).toBeTruthy();
});
