import { screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import type { DepositBean } from '@/api/bankDeposits';
import { t } from '@/core/translations/LanguageProvider';
import { fetchUserBanks } from '@/features/banking/shared/connection/fetchUserBanks';
import { bankSession } from '@/session/bankSession';
import { currentRoute, openArea } from '@/testing/openArea';
import { signInAtBank } from '@/testing/passBankLogin';
import { signIn, testBackend } from '@/testing/testSession';

testBackend();

beforeAll(async () => {
  await signIn('maryam@pelora.example', 'business-toranj');
  await signInAtBank();
  await fetchUserBanks();
});

const deposit = (depositNumber: string, depositTitle: string) =>
  ({ depositNumber, depositTitle, balance: 1000, depositStatus: 'OPEN' }) as DepositBean;
const shop = deposit('110-455-1034567-1', 'Shop');
const wages = deposit('110-455-1034567-2', 'Wages');

test.each([
  ['INTERNAL', [shop, wages], 'InternalTransferMainScreen', 'internalTransferData'],
  ['OTHER', [wages], 'ExternalTransferMainScreen', 'externalTransferData'],
] as const)(
  'the form for %s begins with the deposit that was chosen',
  async (transactionType, deposits, form, draft) => {
    openArea('BankingStack', {
      screen: 'BankingTransferSourceScreen',
      params: { selectedAccountDeposits: [...deposits], transactionType },
    });
    const next = await screen.findByRole('button', { name: t('next') });
    // A single deposit is chosen already.
    expect(next.getAttribute('aria-disabled') === 'true').toBe(deposits.length > 1);
    if (deposits.length > 1) await userEvent.click(screen.getByRole('radio', { name: /Wages/ }));
    await userEvent.click(next);
    await waitFor(() => expect(currentRoute()).toBe(form));
    expect(bankSession.state[draft].sourceDeposit).toEqual(wages);
  },
);
