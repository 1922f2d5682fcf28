import { hubAddressFor } from '@/features/settings/taxHub/hubScripts';
import { findCompanyPage } from './companyPages';

/** Runs the hub's own script in this window, with answers in the name of whoever asks. */
async function openHub() {
  const page = new DOMParser().parseFromString(String(findCompanyPage('/web/merva')?.content), 'text/html');
  document.body.innerHTML = page.body.innerHTML;
  const answer = (path: string, { headers }: { headers: { Authorization: string } }) =>
    Promise.resolve({
      json: () => ({ success: true, info: { fullname: headers.Authorization.slice(7), name: path.split('/').at(-1) } }),
    });
  // oxlint-disable-next-line typescript/no-implied-eval
  new Function('fetch', page.querySelector('script')!.textContent)(answer);
  await new Promise((resolve) => setTimeout(resolve));
  return document.getElementById('session')?.textContent;
}

test('the tax hub stays with the session it has, until the app removes it or names another user', async () => {
  expect(await openHub()).toMatch(/وارد شوید/);
  localStorage.setItem('peloraCompanyId', 'coffee');
  localStorage.setItem('peloraToken', 'maryam');
  expect(await openHub()).toBe('maryam، coffee');
  localStorage.setItem('peloraToken', 'reza');
  expect(await openHub()).toBe('maryam، coffee');
  localStorage.removeItem('mervaToken');
  expect(await openHub()).toBe('reza، coffee');

  localStorage.removeItem('peloraToken');
  const openFor = (user: string) => {
    history.replaceState(null, '', hubAddressFor(location.href, user));
    return openHub();
  };
  expect(await openFor('reza')).toMatch(/وارد شوید/);
  localStorage.setItem('mervaToken', JSON.stringify({ companyId: 'coffee', token: 'reza' }));
  expect(await openFor('reza')).toBe('reza، coffee');
  expect(await openFor('sara')).toMatch(/وارد شوید/);
});
