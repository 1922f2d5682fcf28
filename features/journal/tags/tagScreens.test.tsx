import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { t } from '@/core/translations/LanguageProvider';
import { press } from '@/testing/hand';
import { currentRoute, openArea } from '@/testing/openArea';
import { signIn, testBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';

const backend = testBackend();
beforeAll(() => signIn('maryam@pelora.example', 'business-toranj'));

test('a new tag gets its values in their order, and the user hears of those that were refused', async () => {
  openArea('BookKeepingStack', { screen: 'AnalyticalTagsScreen' });
  await screen.findByText('ونک');
  await press(t('CREATE_TAG'));
  await userEvent.type(await screen.findByLabelText(new RegExp(`^${t('TAG_DEFINITION_NAME')}`)), ' فصل ');
  for (const value of ['بهار', '  ', 'پاییز']) {
    await userEvent.type(screen.getAllByRole('textbox').at(-1)!, value);
  }
  backend.failNext({ path: '/accounting/analytical-tags/values', status: 400, body: { success: false } });
  await press(t('create'));
  await waitFor(() => expect(currentRoute()).toBe('AnalyticalTagsScreen'));
  expect(toastStore.messages.at(-1)).toMatchObject({
    type: 'alert',
    message: `${t('SOME_TAG_VALUES_REFUSED')} بهار`,
  });
  await screen.findByText('فصل');
  await screen.findByText('پاییز');
  expect(screen.queryByText('بهار')).toBeNull();
});

test('a name that was refused stays in its field for another try', async () => {
  openArea('BookKeepingStack', { screen: 'AnalyticalTagsScreen' });
  await press(`${t('moreActions')}, ونک`);
  await press(t('edit'));
  const field = await screen.findByLabelText(new RegExp(`^${t('TAG_VALUE_NAME')}`));
  await userEvent.clear(field);
  await userEvent.type(field, 'میدان ونک');
  backend.failNext({
    path: '/accounting/analytical-tags/values/company/:companyId/:valueId',
    status: 400,
    body: { success: false },
  });
  await press(t('save'));
  await waitFor(() => expect(toastStore.messages.at(-1)?.message).toBe(t('problem')));
  await press(t('save'));
  expect(await screen.findByText('میدان ونک')).toBeTruthy();
});
