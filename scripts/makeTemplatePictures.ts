/** Takes the pictures of the invoice templates from the local backend's own pages: `npx tsx scripts/makeTemplatePictures.ts`. */
import { mkdirSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { lookOf } from '@/local-backend/pages/documentLooks';
import { invoiceTemplates } from '@/local-backend/pages/invoiceTemplates';
import { startBackend } from '@/local-backend/startBackend';
import { findChromium } from '@/testing/findChromium';

const folder = 'assets/images/templates';

/** Pictures whose names don't follow from their templates' keys. */
const otherNames: Record<string, string> = { lite: 'mobile', yalda: 'yalda1' };

const line = (name: string, quantity: number, unitPrice: number) => ({
  _id: name,
  name,
  quantity,
  unitPrice,
  taxable: 10,
});

const sample = {
  companyId: 'business-toranj',
  invoiceNumber: '1024',
  createDate: Date.UTC(2026, 8, 5),
  dueDate: Date.UTC(2026, 8, 20),
  customerInfo: { customerDisplayName: 'قنادی شکوفه', mobile: '09125551222' },
  items: [line('قهوه عربیکا', 3, 14_500_000), line('قهوه ترکیبی', 4, 9_800_000), line('فنجان سرامیکی', 6, 2_600_000)],
  notes: 'از خرید شما سپاسگزاریم.',
};

async function main() {
  mkdirSync(folder, { recursive: true });
  const backend = await startBackend();
  const browser = await chromium.launch({ executablePath: await findChromium() });
  for (const { templateKey } of invoiceTemplates) {
    if (templateKey === 'InvoiceContemporaryHtml') continue;
    const answer = await fetch(`${backend.url}/web/invoice-embed.html?draft=1`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ data: sample, invoiceSettings: { selectedTemplate: { template: templateKey } } }),
    });
    const isWide = lookOf({ selectedTemplate: { template: templateKey, title: '' } }).isLandscape;
    const [width, height] = isWide ? [1050, 750] : [625, 875];
    const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: 300 / width });
    await page.setContent((await answer.text()).replace(/<script>.*<\/script>/s, ''));
    await page.evaluate(() => document.fonts.ready);
    const key = templateKey.replace(/^Invoice(.*)Html$/, '$1').replace(/^./, (letter) => letter.toLowerCase());
    const path = `${folder}/${otherNames[key] ?? key}Template.jpg`;
    await page.screenshot({ path, type: 'jpeg', quality: 62 });
    await page.close();
  }
  await browser.close();
  await backend.close();
}

void main();
