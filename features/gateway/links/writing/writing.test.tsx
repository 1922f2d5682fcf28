import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { getTerminalPaymentLinks, type PaymentLink } from '@/api/gateway';
import { userAccountStore } from '@/core/stores/userAccount';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { loadTerminals } from '@/features/gateway/terminals/selectedTerminal';
import { links } from '@/local-backend/gateway/payments';
import { press } from '@/testing/hand';
import { container, currentRoute, openArea } from '@/testing/openArea';
import { testLanguage } from '@/testing/testLanguage';
import { ownersBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';
import { EventFields } from './EventFields';
import { newEvent } from './eventRules';
import { linesOfItems, totalsOfLines } from './itemLines';
import { changedLinkBody, detailsOf, linkAmountProblem, type LinkForm } from './linkRules';
import { askedOf, payerFormRows } from './payerForm';

const backend = ownersBackend();
const terminalId = 'terminal-toranj';
const limits = { sharedIPGMinAmount: 150_000, sharedIPGDailyPaymentAmount: 500_000 };

const opened: PaymentLink = {
  id: '1',
  terminalId,
  type: 'PAYMENT',
  title: 'Course',
  description: 'Old',
  price: 200_000,
  count: 5,
  enabled: false,
  headerImageUrl: 'https://pelora.example/files/picture.jpg?size=2',
  requiredData: [
    { title: 'موبایل', required: true },
    { title: 'Email', required: true },
    { title: 'Shoe size', required: false },
  ],
  properties: [{ title: 'Teacher', value: 'Sara' }],
};
const formOf = (change: Partial<LinkForm>): LinkForm => ({
  type: 'PAYMENT',
  ...detailsOf(opened),
  requiredData: payerFormRows(opened.requiredData),
  properties: opened.properties!,
  ...change,
});

test.each([
  ['', undefined],
  ['100000', 'AMOUNT_BELOW_MINIMUM'],
  ['150000', undefined],
  ['500000', undefined],
  ['500001', 'AMOUNT_ABOVE_MAXIMUM'],
  ['99999', 'INVALID_PAYMENT_AMOUNT'],
  ['200000.5', 'INVALID_PAYMENT_AMOUNT'],
])('a price of "%s" rials has the problem %s', (text, problem) => {
  expect(linkAmountProblem(text, limits)).toBe(problem);
});

test('payers are asked as before, in whatever language the link is edited', () => {
  for (const language of ['fa', 'en'] as const) {
    userAccountStore.updateSelectedLang(language);
    const rows = payerFormRows(opened.requiredData);
    expect(askedOf(rows)).toEqual(opened.requiredData);
    expect(rows.map(({ title }) => title)).toContain(t('address'));
  }
});

test('an edit sends what was changed, and all else as it is by now', () => {
  const newest = { ...opened, count: 3, price: 300_000, description: 'New' };
  const body = changedLinkBody(formOf({ title: 'Class', headerMediaImageId: '', properties: [] }), opened, newest);
  expect(body).toMatchObject({ title: 'Class', description: 'New', count: 3, price: 300_000, enabled: true });
  expect(body).toMatchObject({ removeHeader: true, properties: undefined });
  expect(changedLinkBody(formOf({ price: '', showCount: false }), opened, newest)).toMatchObject({
    price: undefined,
    count: undefined,
    headerMediaImageId: 'picture',
  });
});

test('an item without a VAT rate has its price all the same, and a count that is none adds nothing', () => {
  const item = { _id: '7', name: 'Tea', unitPrice: '250000.4', totalPrice: '' } as Parameters<
    typeof linesOfItems
  >[0][0];
  const [line] = linesOfItems([item]);
  expect(line).toMatchObject({ title: 'Tea', totalUnitPrice: 250_000.4 });
  expect(
    totalsOfLines([
      { ...line, count: '2' },
      { ...line, count: '1.2.3' },
    ]),
  ).toEqual({ count: 2, price: 500_001 });
});

const fill = async (name: RegExp, text: string) => {
  const field = (await screen.findAllByRole('textbox', { name })).at(-1)!;
  await userEvent.clear(field);
  await userEvent.type(field, text);
};
const startingWith = (text: string) => new RegExp(`^${text}`);

test('an event can lose its hours again', async () => {
  const event = { ...newEvent, startTime: '18:30', endTime: '20:00' };
  const setEventDetail = jest.fn();
  render(<EventFields eventDetail={event} setEventDetail={setEventDetail} />, {
    wrapper: ({ children }) => <LanguageContext value={testLanguage}>{children}</LanguageContext>,
  });
  await press(`${t('clear')} ${t('START_TIME')}`);
  expect(setEventDetail).toHaveBeenCalledWith({ ...event, startTime: '' });
});

test('a new link whose answer got lost exists once, and is shown to be shared', async () => {
  const old = links.find(({ enabled, title }) => !enabled && title.includes('یلدا'))!;
  await loadTerminals();
  openArea('PeloraPayStack', { screen: 'PaymentLinkScreen01', params: { type: 'PAYMENT' } });
  await fill(startingWith(t('title')), old.title);
  act(() => container.goBack());
  await press(t('KEEP_EDITING'));
  await press(t('NEXT'));
  await press(t('NEXT'));
  const lose = (breaks: 'before' | 'after') =>
    backend.failNext({ method: 'POST', path: `/pay/terminals/${terminalId}/links`, breaks });
  // A link with the same content that is switched off doesn't count as the lost one.
  links.put(old, { description: '', price: undefined });
  // What was typed counts without pressing "add", and an unfinished entry isn't lost.
  await fill(startingWith(t('PROPERTY_TITLE')), 'Place');
  await press(t('GENERATE_LINK'));
  await screen.findByText(t('COMPLETE_OR_EMPTY'));
  await fill(startingWith(t('PROPERTY_VALUE')), 'Tehran');
  lose('before');
  await press(t('GENERATE_LINK'));
  await waitFor(() => expect(toastStore.messages).toHaveLength(1));
  expect(currentRoute()).toBe('PaymentLinkScreen03');
  lose('after');
  await press(t('GENERATE_LINK'));
  await waitFor(() => expect(currentRoute()).toBe('SharePaymentUrlScreen'));
  expect(links.filter(({ title }) => title === old.title)).toMatchObject([
    { _id: old._id },
    { properties: [{ title: 'Place', value: 'Tehran' }] },
  ]);
});

test.each([
  ['stays without one when its title is corrected', false],
  ['is proposed the sum of its items when they change', true],
])('a link that lets payers name the amount %s', async (_name, addsOne) => {
  await loadTerminals();
  const stored = links.find(({ terminalId: id, itemsDetail = [] }) => id === terminalId && itemsDetail.length === 1)!;
  links.put(stored, { price: undefined });
  const linkData = (await getTerminalPaymentLinks(terminalId))!.data!.find(({ id }) => id === stored._id)!;
  openArea('PeloraPayStack', {
    screen: 'GeneratePaymentLinkScreen01',
    params: { linkData, isEditing: true, type: 'PURCHASE' },
  });
  const [{ title, count, totalUnitPrice }] = linkData.itemsDetail!;
  if (addsOne) await press(`${t('addOne')}, ${title}`);
  await press(t('NEXT'));
  await fill(startingWith(t('title')), 'Gift box');
  await press(t('NEXT'));
  await press(t('NEXT'));
  await press(t('UPDATE_LINK'));
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
  const { title: saved, price } = links.get(linkData.id)!;
  expect([saved, price]).toEqual(['Gift box', addsOne ? (count + 1) * totalUnitPrice : undefined]);
});

test('places that are sold while a link is edited stay sold', async () => {
  await loadTerminals();
  const linkData = (await getTerminalPaymentLinks(terminalId))!.data!.find(({ count }) => count === 12)!;
  openArea('PeloraPayStack', {
    screen: 'GeneratePaymentLinkScreen01',
    params: { linkData, isEditing: true, type: 'PURCHASE' },
  });
  await press(t('NEXT'));
  await fill(startingWith(t('title')), 'Gift box');
  await press(t('NEXT'));
  await press(t('NEXT'));
  links.put(links.get(linkData.id)!, { count: 10 });
  backend.failNext({ method: 'GET', path: `/pay/links/${linkData.id}`, status: 500 });
  await press(t('UPDATE_LINK'));
  await waitFor(() => expect(toastStore.messages).toHaveLength(1));
  expect(links.get(linkData.id)).toMatchObject({ title: linkData.title });
  await press(t('UPDATE_LINK'));
  await waitFor(() => expect(currentRoute()).toBe('Tabs'));
  expect(links.get(linkData.id)).toMatchObject({ title: 'Gift box', count: 10, price: linkData.price });
});
