import type { Page } from '@playwright/test';
import type { TextKey } from '@/core/texts/tables';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, expectAccessible, handOn, test } from './journey';

const as = { email: 'hossein@pelora.example', password };

async function openRequest(page: Page, language: 'fa' | 'en') {
  const { t, press } = handOn(page, language);
  await page.getByRole('tab', { name: t('BANK') }).click();
  await press('OPEN_ACCOUNT');
}

/** Records what the sham camera shows for some seconds. */
async function film(page: Page, language: 'fa' | 'en') {
  const { t, press } = handOn(page, language);
  await press('NEXT');
  await expect(page.getByText(/با شماره ملی 0012345679 و کد افتتاح حساب \d{5} درخواست/)).toBeVisible();
  await expect(page.getByText(t('RECORDING'))).toBeVisible();
  await expectAccessible(page, 'the recording');
  await page.waitForTimeout(2000);
  await press('FINISH_RECORDING');
  const video = page.locator('video[src^="blob:"]');
  await expect(video).toBeVisible();
  await expect.poll(() => video.evaluate((element: HTMLVideoElement) => element.duration)).toBeGreaterThan(1.5);
  await expectAccessible(page, 'the film');
  await press('ACCEPT');
}

test('a request is sent from the terms to the video, and what the reviewer rejects is sent again', async ({
  openApp,
  backend,
}) => {
  const page = await openApp({ as });
  const { t, press, field } = handOn(page, 'fa');
  const choose = async (question: TextKey, answer: string) => {
    await page
      .getByRole('button', { name: new RegExp(t(question)) })
      .last()
      .click();
    await page.getByRole('option', { name: answer, exact: true }).click();
  };
  const photograph = async (side: TextKey) => {
    await press(side);
    await press('CAMERA');
    await press('TAKE_PICTURE');
    await expect(page.getByRole('img', { name: t(side) })).toBeVisible();
  };

  // This user has no business yet, which a bank account needs. Once it is made, the request begins.
  await openRequest(page, 'fa');
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('textbox').fill('تعمیرگاه نوری');
  await dialog.getByRole('button', { name: t('BUSINESS_TYPE') }).click();
  await page.getByText(t('TOURISM')).click();
  await dialog.getByRole('button', { name: t('APPLY') }).click();
  await expect(dialog).toBeHidden();

  await page.getByRole('checkbox').click();
  await press('INDIVIDUAL_DEPOSIT');

  await field(t('FIRST_NAME_FA')).fill('حسین');
  await field(t('LAST_NAME_FA')).fill('نوری');
  await field(t('NATIONAL_CODE')).fill('۰۰۱۲۳۴۵۶۷۹');
  await field(t('mobile')).fill('9351112233');
  await press('NEXT');
  await expect.poll(() => backend.lastCode('09351112233')).toBeTruthy();
  await page
    .getByRole('textbox', { name: new RegExp(t('CODE_DIGIT')) })
    .first()
    .fill(backend.lastCode('09351112233')!);

  await field(t('FIRST_NAME_EN')).fill('Hossein');
  await field(t('LAST_NAME_EN')).fill('Noori');
  await field(t('FATHER_NAME_EN')).fill('Hassan');
  await field(`${t('BIRTH_DATE')} ${t('YEAR')}`).fill('1370');
  await field(`${t('BIRTH_DATE')} ${t('MONTH')}`).fill('05');
  await field(`${t('BIRTH_DATE')} ${t('DAY')}`).fill('09');
  await field(t('FIXED_LINE_NUMBER_WITH_CITY_CODE')).fill('02188776655');
  await choose('MARITAL_STATUS', t('STATUS_SINGLE'));
  await field(t('EMAIL')).fill('hossein@pelora.example');
  await choose('PROVINCE', 'تهران');
  await choose('CITY', 'تهران');
  await field(t('ADDRESS')).fill('خیابان انقلاب');
  await field(t('POSTAL_CODE')).fill('1234567890');
  await page.getByRole('checkbox').last().click();
  await press('NEXT');

  await page.getByRole('button', { name: new RegExp(`^${t('OPEN_ACCOUNT_WITH_SMART_IDENTITY_CARD')}`) }).click();
  await field(t('NATIONAL_CARD_SERIAL_NUMBER')).fill('9G12345678');
  await photograph('IDENTITY_CARD_FRONT');
  await photograph('IDENTITY_CARD_BACK');
  await expectAccessible(page, 'the papers');
  await press('NEXT');

  await press('signature');
  await press('draw');
  await expect(page.getByRole('button', { name: t('save'), exact: true })).toBeDisabled();
  await page.getByRole('img', { name: t('sketchSignature') }).click();
  await press('save');
  await expect(dialog).toBeHidden();
  // A second press at the same place, right after the first, is ignored.
  await page.waitForTimeout(500);
  await press('NEXT');
  await expect(page.getByText(t('VIDEO_INSTRUCTION_1'))).toBeVisible();
  await film(page, 'fa');
  await expect(page.getByText(t('YOUR_REQUEST_HAS_BEEN_SUBMITTED_AND_WE_WILL_NOTIFY_YOU'))).toBeVisible();

  backend.reviewOnboarding({ reasons: { verify_video_identity: ['صدا شنیده نمی‌شود.'] } });
  const english = await openApp({ as, language: 'en' });
  const hand = handOn(english, 'en');
  await openRequest(english, 'en');
  await expect(english.getByText('صدا شنیده نمی‌شود.')).toBeVisible();
  await hand.press('EDIT');
  await film(english, 'en');
  await expect(english.getByText(hand.t('REQUEST_RESUBMITTED_SUCCESSFULLY'))).toBeVisible();
  await hand.press('GOT_IT');
  await hand.press('OPEN_ACCOUNT');
  await expect(english.getByText(hand.t('YOUR_REQUEST_IS_BEING_PROCESSED'))).toBeVisible();
});
