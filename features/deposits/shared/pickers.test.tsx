import { useState } from 'react';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, render, renderHook, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { runInAction } from 'mobx';
import type { BankBranch } from '@/api/bankServices';
import { flagStore } from '@/core/flags';
import { appQueryClient } from '@/core/queryClient';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { testLanguage } from '@/testing/testLanguage';
import { ownersBackend } from '@/testing/testSession';
import { BranchPicker } from './BranchPicker';
import { useCampaignCode } from './campaignCode';

const backend = ownersBackend();

function Picker() {
  const [branch, setBranch] = useState<BankBranch>();
  return (
    <QueryClientProvider client={appQueryClient}>
      <LanguageContext value={testLanguage}>
        <BranchPicker selectedBranch={branch} setSelectedBranch={setBranch} />
      </LanguageContext>
    </QueryClientProvider>
  );
}

test('a branch is searched for, and stays chosen when the whole list is back', async () => {
  backend.failNext({ path: '/neobank/general/branches', breaks: 'before' });
  render(<Picker />);
  await userEvent.click(await screen.findByRole('button', { name: t('RETRY') }));
  await screen.findByRole('radio', { name: /110/ });

  const box = screen.getByRole('textbox');
  await userEvent.type(box, 'kish');
  await screen.findByText(t('NO_BRANCHES_FOUND'));
  await userEvent.clear(box);
  await userEvent.type(box, '113');
  await waitFor(() => expect(screen.getAllByRole('radio')).toHaveLength(1));
  const searches = backend.requests('/neobank/general/branches').map(({ query }) => query?.search);
  expect(searches).toEqual(['', '', 'kish', '113']);

  await userEvent.click(screen.getByRole('radio', { name: /113/ }));
  await userEvent.clear(box);
  expect(screen.getAllByRole('radio')).toHaveLength(1);
  await userEvent.type(box, '1');
  await userEvent.click(screen.getByRole('button', { name: t('clearText') }));
  await screen.findByRole('radio', { name: /113/, checked: true });
  expect(screen.getAllByRole('radio').length).toBeGreaterThan(1);
});

test('an answer about a campaign code counts for no other code', async () => {
  runInAction(() => (flagStore.enabled = ['show-banking-campaign-code']));
  const { result } = renderHook(() => useCampaignCode());
  const type = (text: string) => act(() => result.current.change(text));
  type(' norooz20 ');
  let early: Promise<void> | undefined;
  act(() => void (early = result.current.check()));
  type('NOROOZ21');
  await act(() => early!);
  expect(result.current).toMatchObject({ status: undefined, isChecking: false, isUnchecked: true });
  await act(() => result.current.check());
  expect(result.current).toMatchObject({ status: 'invalid', codeToSend: undefined });
  type(' norooz20 ');
  await act(() => result.current.check());
  expect(result.current).toMatchObject({ status: 'valid', isUnchecked: false, codeToSend: ' norooz20 ' });
});
