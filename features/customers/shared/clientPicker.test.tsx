import { useState } from 'react';
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { QueryClientProvider } from '@tanstack/react-query';
import type { Customer } from '@/api/customers';
import { appQueryClient } from '@/core/queryClient';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { testLanguage } from '@/testing/testLanguage';
import { signIn, testBackend } from '@/testing/testSession';
import { ClientPickerModal } from './ClientPickerModal';

const shop = 'business-toranj';
testBackend();
beforeEach(async () => {
  appQueryClient.clear();
  await signIn('maryam@pelora.example', shop);
});

/** A screen as those that choose a customer. */
function openPicker(hideCreate = false) {
  const calls: string[] = [];
  const log = (name: string) => (value?: boolean | Customer) =>
    calls.push(
      typeof value === 'object' ? `${name} ${value.customerDisplayName} ${typeof value.accCode}` : `${name} ${value}`,
    );
  function Screen() {
    const [isOpen, setIsOpen] = useState(true);
    return isOpen ? (
      <ClientPickerModal
        setIsModalVisible={(isVisible) => {
          log('visible')(isVisible);
          setIsOpen(isVisible);
        }}
        setSelectedCustomer={log('selected')}
        setIsCustomerCreateModalVisible={log('create')}
        onModalClose={log('left')}
        hideCreate={hideCreate}
      />
    ) : null;
  }
  render(
    <QueryClientProvider client={appQueryClient}>
      <LanguageContext value={testLanguage}>
        <Screen />
      </LanguageContext>
    </QueryClientProvider>,
  );
  return calls;
}

const press = async (name: string | RegExp) => userEvent.click(await screen.findByRole('button', { name }));
const tab = (name: string) => screen.findByRole('tab', { name });

test('a group and a name undo each other, and a tap hands over the client', async () => {
  const calls = openPicker();
  await userEvent.type(await screen.findByRole('textbox'), 'پارسه{Enter}');
  await screen.findByText('هتل پارسه');
  expect(screen.queryByText('ترانه فلاح')).toBeNull();

  await userEvent.click(await tab('تأمین‌کننده‌ها'));
  await screen.findByText('شرکت نوآوران پویا');
  expect(screen.getByRole('textbox')).toHaveProperty('value', '');
  // The pause after typing is over, and the group still counts.
  await new Promise((resolve) => setTimeout(resolve, 900));
  expect(screen.queryByText('هتل پارسه')).toBeNull();

  await userEvent.type(screen.getByRole('textbox'), 'پارسه');
  expect((await tab(t('ALL'))).getAttribute('aria-selected')).toBe('true');
  await press(/هتل پارسه/);
  expect(calls).toEqual(['selected هتل پارسه number', 'visible false']);
});

test('the ways out without a client, each told in its own way', async () => {
  let calls = openPicker();
  await press(t('CREATE_NEW_PEOPLE'));
  expect(calls).toEqual(['create true', 'visible false']);
  calls = openPicker(true);
  await press(t('CLOSE'));
  expect(calls).toEqual(['left undefined', 'visible false']);
});
