import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { appQueryClient } from '@/core/queryClient';
import { t } from '@/core/translations/LanguageProvider';
import { staffKey } from '@/features/business/shared/staffQueries';
import { press } from '@/testing/hand';
import { openArea } from '@/testing/openArea';
import { signIn, testBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';

const backend = testBackend();
const staffList = '/company-user-request/list-current-user/:companyId';

beforeEach(async () => {
  backend.reset();
  toastStore.messages = [];
  await signIn('maryam@pelora.example', 'business-toranj');
});

const invitation = () => screen.queryByRole('button', { name: t('INVITE_SUPPORT') });

test('a guide is found in every category however it is typed, and its page leads back to the search', async () => {
  openArea('SupportStack');
  await userEvent.click(await screen.findByRole('tab', { name: t('BANKING') }));
  const guides = () => screen.getAllByRole('button').map(({ textContent }) => textContent);
  expect(guides()).toContain(t('GUIDE_TRANSFER_MONEY'));
  expect(guides()).not.toContain(t('GUIDE_CLOSE_YEAR'));

  const search = () => screen.getByPlaceholderText(t('search'));
  await userEvent.type(search(), '  ');
  screen.getByRole('tab', { name: t('BANKING'), selected: true });
  await userEvent.type(search(), `${t('GUIDE_CLOSE_YEAR').replaceAll('ی', 'ي')} `);
  await press(t('GUIDE_CLOSE_YEAR'));
  await screen.findByRole('dialog', { name: t('FAQ') });
  await press(t('CLOSE'));
  expect(guides()).toContain(t('GUIDE_CLOSE_YEAR'));
  expect(guides()).not.toContain(t('GUIDE_TRANSFER_MONEY'));
  await userEvent.clear(search());
  screen.getByRole('tab', { name: t('BANKING'), selected: true });
});

test('support is invited once, and the offer goes when the team is known to have it', async () => {
  openArea('SupportStack', { screen: 'GoftinoScreen' });
  await press(t('INVITE_SUPPORT'));
  backend.failNext({ path: '/company-user-request/add-support-user/:companyId', method: 'POST', status: 500 });
  await press(t('INVITE'));
  await waitFor(() => expect(toastStore.messages).toHaveLength(1));
  await userEvent.dblClick(await screen.findByRole('button', { name: t('INVITE') }));
  await waitFor(() => expect(toastStore.messages.at(-1)?.message).toBe(t('SUPPORT_INVITED_SUCCESFULLY')));
  expect(toastStore.messages).toHaveLength(1);

  // The list of the team is fetched anew.
  await act(() => appQueryClient.invalidateQueries({ queryKey: staffKey('business-toranj') }));
  await waitFor(() => expect(invitation()).toBeNull());
});

test('support that was invited without an answer is found in the team', async () => {
  openArea('SupportStack', { screen: 'GoftinoScreen' });
  await press(t('INVITE_SUPPORT'));
  backend.failNext({ path: '/company-user-request/add-support-user/:companyId', breaks: 'after' });
  await press(t('INVITE'));
  await waitFor(() => expect(toastStore.messages.at(-1)?.message).toBe(t('SUPPORT_INVITED_SUCCESFULLY')));
  expect(invitation()).toBeNull();
});

test('a team that could not be loaded is not taken for one without support', async () => {
  backend.failNext({ path: staffList, status: 400 });
  openArea('SupportStack', { screen: 'GoftinoScreen' });
  await screen.findByTitle(t('CHAT_WITH_SUPPORT'));
  await waitFor(() => expect(backend.requests(staffList.replace(':companyId', 'business-toranj'))).toHaveLength(1));
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(invitation()).toBeNull();
});
