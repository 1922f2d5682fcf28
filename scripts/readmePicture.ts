/** Takes the README's picture from the app as it is now: `npm run walk -- scripts/readmePicture.ts`. */
import type { Page } from '@playwright/test';
import type { Steps } from './walk';

/** The phones stand in a row, this far apart. */
const GAP = 24;

const steps: Steps = async ({ page, tab, button, openPhone }) => {
  const pictures: string[] = [];
  const take = async (phone: Page) => {
    await phone.waitForLoadState('networkidle');
    // Cards and pictures fade in.
    await phone.waitForTimeout(1000);
    pictures.push((await phone.screenshot()).toString('base64'));
  };

  await button('VIEW_CALENDAR').waitFor();
  await take(page);
  await tab('SHOP').click();
  await button('INVOICES').click();
  await page.getByText('INV1019').click();
  await take(page);
  await button('BACK').click();
  await page.waitForTimeout(500);
  await button('BACK').click();
  await tab('IPG').click();
  await take(page);

  const english = await openPhone({ as: 'daniel', language: 'en', theme: 'dark' });
  await english.getByRole('tab', { name: 'Shop' }).click();
  await english.getByRole('button', { name: 'Invoices', exact: true }).click();
  await take(english);

  const { width, height } = page.viewportSize()!;
  const frame = await page.context().browser()!.newPage();
  await frame.setViewportSize({ width: pictures.length * (width + GAP) + GAP, height: height + 2 * GAP });
  const images = pictures.map((picture) => `<img src="data:image/png;base64,${picture}">`);
  await frame.setContent(
    `<body style="display:flex;gap:${GAP}px;margin:${GAP}px;background:#e1e4ea">${images.join('')}</body>`,
  );
  await frame.screenshot({ path: 'docs/pelora.png' });
};

export default steps;
