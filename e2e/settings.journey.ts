import { samplePassword } from '@/local-backend/sample/seed';
import { expect, expectAccessible, handOn, test } from './journey';

const as = { email: 'maryam@pelora.example', password: samplePassword };

test('a user goes from Persian to English and back, and the whole app turns round', async ({ openApp }) => {
  const page = await openApp({ as, theme: 'dark' });
  const changeLanguage = async (from: 'fa' | 'en', to: string) => {
    const { t, press } = handOn(page, from);
    await page.getByRole('button', { name: new RegExp(t('menu')) }).click();
    await press('APPLICATION_SETTINGS');
    const language = page.getByRole('button', { name: new RegExp(t('appLanguage')) });
    await expect(language).toBeVisible();
    await expectAccessible(page);
    await language.click();
    await page.getByRole('option', { name: to }).click();
  };
  const html = page.locator('html');
  await changeLanguage('fa', 'English');
  await page.keyboard.press('Escape');
  await handOn(page, 'en').press('RESTART');
  await expect(html).toHaveAttribute('dir', 'ltr');
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();

  await changeLanguage('en', 'فارسی');
  await handOn(page, 'fa').press('RESTART');
  await expect(html).toHaveAttribute('dir', 'rtl');
  await expect(page.getByRole('tab', { name: 'خانه' })).toBeVisible();
});

test('a user signs another phone out, and reads the rules', async ({ openApp }) => {
  const others = [await openApp({ as }), await openApp({ as })];
  for (const other of others) await expect(other.getByRole('tab')).toHaveCount(5);
  const page = await openApp({ as });
  const { t, press } = handOn(page, 'fa');
  await press('PROFILE_INFO');
  await press('safetyNPrivacy');
  await press('DEVICES');
  const signOut = page.getByRole('button', { name: new RegExp(t('TERMINATE_DEVICE')) });
  await expect(signOut).toHaveCount(2);
  await expectAccessible(page);
  // The next device moves up under the finger, and stays though the press is a double one.
  await signOut.first().dblclick();
  await expect(signOut).toHaveCount(1);
  await signOut.click();
  await expect(signOut).toHaveCount(0);
  for (const other of others) {
    await other.reload();
    await expect(other.getByRole('tab')).toHaveCount(0);
  }

  await press('BACK');
  await press('PELORA_PAY_RULES');
  await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText(t('PELORA_PAY_RULES'));
});
