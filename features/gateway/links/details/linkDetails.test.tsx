import { screen, waitFor } from '@testing-library/react';
import { getTerminalPaymentLinks } from '@/api/gateway';
import { t } from '@/core/translations/LanguageProvider';
import { loadTerminals } from '@/features/gateway/terminals/selectedTerminal';
import { links } from '@/local-backend/gateway/payments';
import { press } from '@/testing/hand';
import { openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';

const backend = ownersBackend();

/** A sample link by a part of its title. */
async function linkNamed(title: string) {
  await loadTerminals();
  const { data = [] } = (await getTerminalPaymentLinks('terminal-toranj'))!;
  return data.find((link) => link.title.includes(title))!;
}

test('a link known by its id alone can’t be changed before it has been read', async () => {
  const { id, type, title } = await linkNamed('کارگاه');
  backend.failNext({ path: `/pay/links/${id}`, status: 400 });
  openArea('PeloraPayStack', { screen: 'LinkDetailsScreen', params: { linkData: { id, type } } });
  await screen.findByText(t('RETRY'));
  expect(screen.queryByText(t('edit'))).toBeNull();
  await press(t('RETRY'));
  await screen.findAllByText(title);
  await screen.findByText(t('edit'));
});

test('off and on again changes nothing else, even when an answer gets lost', async () => {
  const linkData = await linkNamed('دوره باریستا');
  openArea('PeloraPayStack', { screen: 'LinkDetailsScreen', params: { linkData } });
  const before = links.get(linkData.id)!;
  const manage = async (action: string) => {
    await press(t('MANAGE_PAYMENT_LINK'));
    await press(action);
    await waitFor(() => expect(screen.queryByRole('button', { name: action })).toBeNull());
  };
  backend.failNext({ method: 'PUT', path: `/pay/links/${linkData.id}`, breaks: 'after' });
  await manage(t('DISABLE_LINK'));
  expect(links.get(linkData.id)).toEqual({ ...before, enabled: false });
  // A colleague's new price stays.
  links.put(links.get(linkData.id)!, { price: 30_000_000 });
  // What it is now shows even when it can't be read again.
  backend.failNext({ method: 'GET', path: `/pay/links/${linkData.id}`, status: 500, times: 3 });
  await manage(t('ENABLE_LINK'));
  expect(links.get(linkData.id)).toEqual({ ...before, price: 30_000_000 });
  await screen.findByText(`(${t('LINK_SOLD_OUT')})`);
});
