/*
 * Checks which problem of a link is reported first, and follows the page of disabled links from a
 * failed load through a retry to an opened card. The table needs no page, while the page test runs
 * against the prepared backend.
 */
import { screen } from '@testing-library/react';
import type { PaymentLink } from '@/api/gateway';
import { loadTerminals } from '@/features/gateway/terminals/selectedTerminal';
import { t } from '@/core/translations/LanguageProvider';
import { press } from '@/testing/hand';
import { currentRoute, openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import { getTerminalLinkListDisplayStatus, type PaymentLinkDisplayStatus } from './linkState';

const backend = ownersBackend();
const path = '/pay/links';
const day = 24 * 60 * 60 * 1000;
const link = { enabled: true } as PaymentLink;
/**
 * Has two problems at once, so the rows that spread it show which one wins: with enabled false the
 * link is DEACTIVE, and otherwise EXPIRED, though its count of 0 would also make it sold out.
 */
const late = { expirationDate: Date.now() - day, count: 0 };

test.each<[Partial<PaymentLink>, PaymentLinkDisplayStatus['status']]>([
  [{ ...late, status: 'LOCKED', lockReason: 'fraud', enabled: false }, 'LOCKED'],
  [{ ...late, enabled: false }, 'DEACTIVE'],
  [{ ...late, expirationDate: new Date(late.expirationDate).toISOString() }, 'EXPIRED'],
  [{ expirationDate: new Date().setHours(0, 0, 0, 0) }, 'ENABLED'],
  [{ expirationDate: null, count: 0 }, 'SOLD_OUT'],
  [{ count: 5 }, 'ENABLED'],
])('a link of %j is %s', (facts, status) => {
  expect(getTerminalLinkListDisplayStatus({ ...link, ...facts }).status).toBe(status);
});

test('links that are off: a failed load isn’t an empty list, and a card opens its link', async () => {
  await loadTerminals();
  // Set before the page opens, so that the list's first request is the one that fails and the
  // retry gets the links.
  backend.failNext({ path, status: 400 });
  openArea('PeloraPayStack', { screen: 'DisabledPaymentLinksScreen' });
  await screen.findByText(t('ERROR_LOADING_PAYMENT_LINKS'));
  await press(t('RETRY'));
  await press(/یلدا/);
  expect(currentRoute()).toBe('LinkDetailsScreen');
});
