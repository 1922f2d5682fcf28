import type { Browser } from '@playwright/test';
import { handOn } from './largePages';
import { open, scroll, type Opening } from './slowPhone';

/**
 * Counts the requests that one payment causes, from the last press until the user is back in the list. The invoice is
 * some hundred rows down.
 */
export async function countPaymentRequests(browser: Browser, home: Opening, backendUrl: string): Promise<number> {
  const { page } = await open(browser, home);
  const { button, tab } = handOn(page);
  await tab('SHOP').click();
  await button('INVOICES').click();
  await button(/INV\d+/).waitFor();
  await scroll(page, 200);
  await page.waitForLoadState('networkidle');
  // One that is in sight and asks for more than 0.
  const invoices = page.getByRole('button', { name: /INV\d+/ });
  const unpaid = await invoices.evaluateAll((rows) =>
    rows.findIndex((row) => {
      const { top, bottom } = row.getBoundingClientRect();
      return top > innerHeight / 4 && bottom < innerHeight && !/: 0 /.test(row.textContent);
    }),
  );
  await invoices.nth(unpaid).click();
  await tab('PAYMENTS').click();
  await button('ADD_MANUAL_PAYMENT').click();
  await button('FULL_AMOUNT').click();

  let requests = 0;
  page.on('request', (request) => {
    if (request.url().startsWith(`${backendUrl}/api/`) && request.method() !== 'OPTIONS') requests += 1;
  });
  await button('OK').click();
  await button('BACK').click();
  await page.waitForTimeout(3000);
  await page.context().close();
  return requests;
}
