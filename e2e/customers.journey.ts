import type { Customer } from '@/api/customers';
import { samplePassword as password } from '@/local-backend/sample/seed';
import { expect, handOn, test } from './journey';

const maryam = { email: 'maryam@pelora.example', password };
const people = '/c/business-toranj/customers';

for (const language of ['fa', 'en'] as const) {
  test(`a company is added with what the business asks of it, found again, and changed beside a colleague (${language})`, async ({
    openApp,
    backend,
  }) => {
    const page = await openApp({ as: maryam, language });
    const { t, press, field } = handOn(page, language);
    await press('PEOPLE');
    await press('CREATE_NEW_PEOPLE');
    await page.getByRole('button', { name: new RegExp(`^${t('BUSINESS')}`) }).click();
    await field(t('BUSINESS_NAME')).fill('نانوایی سنگک & پسران');

    await press('CRM_GROUPS');
    await press('ADD_NEW_GROUP');
    await field(t('ADD_NEW_GROUP')).fill('نانوایی‌ها');
    await press('CREATE');
    await expect(page.getByRole('checkbox', { name: 'نانوایی‌ها' })).toBeChecked();

    await press('CUSTOM_FIELDS');
    await field('تعداد شعبه').fill('۳');
    await press('ADD_CUSTOM_FIELD');
    await field(t('title')).fill('ساعت پخت');
    await press('CREATE');
    await field('ساعت پخت').fill('۵ صبح');

    await press('CONTACT_POINTS');
    await press('ADD_CONTACT_POINT');
    await field(t('firstName')).fill('رضا');
    await field(t('lastName')).fill('نانوا');
    // The form's save button lies below this window.
    await page.getByRole('button', { name: t('ADD'), exact: true }).dblclick();
    await page.getByRole('button', { name: t('save'), exact: true }).dblclick();
    await expect(page.getByText(t('PEOPLE_CREATED_SUCCESFFULLY'))).toBeVisible();

    // After a restart.
    await page.reload();
    await press('PEOPLE');
    await press('SEARCH');
    await page.getByRole('textbox').last().fill('سنگک & پ');
    await page.getByRole('button', { name: 'نانوایی سنگک' }).click();
    await expect(page.getByText('۵ صبح')).toBeVisible();
    const [created] = backend.requests(people).filter(({ method }) => method === 'POST');
    expect(created.body).toMatchObject({
      contacts: [{ firstName: 'رضا' }],
      customFields: [{ value: '3' }, { value: '۵ صبح' }],
    });

    await press('edit');
    await field(t('mobileNumber')).fill('۰۹۱۲۰۰۰۰۰۰۱');
    // Meanwhile a colleague writes down a phone number.
    const colleague = await openApp({ as: maryam, language });
    const theirs = handOn(colleague, language);
    await theirs.press('PEOPLE');
    await colleague.getByRole('button', { name: 'نانوایی سنگک' }).click();
    await theirs.press('edit');
    await theirs.press('PEOPLE_ADDITIONAL_INFO');
    await theirs.field(t('phoneNumber')).fill('02155');
    await theirs.press('save');
    await expect(colleague.getByText(t('CUSTOMER_UPDATED_SUCCESSFULLY'))).toBeVisible();

    await press('save');
    await expect(page.getByText(t('CUSTOMER_UPDATED_SUCCESSFULLY'))).toBeVisible();
    const last = backend.requests().findLast(({ method }) => method === 'PATCH')?.body as Customer;
    expect(last).toMatchObject({ mobile: '09120000001', phone: '02155', contacts: [{ firstName: 'رضا' }] });
  });
}

test('what can’t be saved waits as a draft in the list until it is', async ({ openApp, backend }) => {
  const page = await openApp({ as: maryam });
  const { t, press, field, startingWith } = handOn(page, 'fa');
  await press('PEOPLE');
  await press('CREATE_NEW_PEOPLE');
  await startingWith(t('INDIVIDUAL')).click();
  await field(t('FULL_NAME')).fill('سارا راد');
  backend.failNext({ path: people, method: 'POST', status: 500 });
  await press('save');
  await press('GO_TO_PEOPLE');
  await page.reload();
  await press('PEOPLE');
  await page.getByRole('button', { name: 'سارا راد' }).click();
  await press('EDIT_N_SAVE_DRAFT');
  await press('save');
  await expect(page.getByText(t('PEOPLE_CREATED_SUCCESFFULLY'))).toBeVisible();
  await expect(page.getByText('سارا راد')).toHaveCount(1);
  await expect(page.getByText(t('DRAFTED_CLIENT'))).toHaveCount(0);
});

test('somebody who is missing is added from the customer club, and invited', async ({ openApp }) => {
  const page = await openApp({ as: maryam });
  const { t, press, field } = handOn(page, 'fa');
  await press('PEOPLE');
  await press('moreActions');
  await press('CUSTOMER_CLUB');
  await press('CUSTOMER_CLUB_INVITATION_TITLE');
  await press('CREATE_NEW_PEOPLE');
  await field(t('displayName')).fill('سارا راد');
  await field(t('email')).fill('sara@mail.example');
  await press('save');
  // The picker opens again, with the new person on top.
  await page.getByRole('button', { name: 'سارا راد' }).click();
  await press('ADD_TO_CLUB');
  await page.getByRole('button', { name: t('SHARE'), exact: true }).waitFor();
  await press('CLOSE');
  await expect(page.getByText('sara@mail.example')).toBeVisible();
});
