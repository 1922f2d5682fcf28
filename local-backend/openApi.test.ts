/*
 * Checks the access that a business gives to other programs, by calling the app's API functions as
 * users with different roles. It follows a grant from its creation to its expiry and removal, then
 * covers scopes that are no longer offered, who may see or change grants, and what a change of
 * role does to them. Each logIn changes the user for all later calls, so the order of the lines
 * decides whose rights are tested.
 */
import { InviteSupportToBusiness, updateStaffRole } from '@/api/company';
import {
  createAccessToken,
  deleteAccessToken,
  getActiveIntegrations,
  getOpenApiScopes,
  updateAccessToken,
} from '@/api/openApi';
import { builtInText } from '@/core/texts/builtInText';
import { logIn, ownersBackend } from '@/testing/testSession';

const coffee = 'business-toranj';
const DAY = 86_400_000;
ownersBackend();

const listed = async () => (await getActiveIntegrations(coffee))!.permissions!;
const refused = (message: string) => ({ success: false, message });

test('the token comes once, with the creation; without a date it lasts a year', async () => {
  const reply = await createAccessToken(coffee, 'Shop', ['WRITE_INVOICES', 'READ_ITEMS']);
  // The 64 hex digits are 32 random bytes.
  expect(reply?.permission).toMatchObject({ status: 'ENABLE', accessToken: expect.stringMatching(/^[0-9a-f]{64}$/) });
  const grant = (await listed()).find(({ id }) => id === reply?.permission?.id)!;
  expect(grant).toMatchObject({ title: 'Shop', scopes: ['WRITE_INVOICES', 'READ_ITEMS'] });
  expect(grant).not.toHaveProperty('accessToken');
  // A precision of -0.5 allows a difference of about 1.58 days, so years of 365 and 366 days both
  // pass.
  expect((Number(grant.expireDate) - Date.now()) / DAY).toBeCloseTo(365.5, -0.5);

  // An end in the past is accepted, and the grant stays in the list as EXPIRED until it is
  // deleted.
  await updateAccessToken(grant.id, 'Shop', grant.scopes, String(Date.now() - DAY));
  expect(await listed()).toContainEqual(expect.objectContaining({ id: grant.id, status: 'EXPIRED' }));
  expect(await deleteAccessToken(grant.id)).toMatchObject({ successResponse: { success: true } });
  expect((await listed()).map(({ id }) => id)).not.toContain(grant.id);
});

test('a scope that is no longer given stays where it is, and comes to no other grant', async () => {
  const { scopes = [] } = (await getOpenApiScopes())!;
  // Picks a grant that holds a scope missing from the offered list; the test data has to contain
  // one.
  const grant = (await listed()).find((one) => one.scopes.some((scope) => !scopes.includes(scope)))!;
  expect(await updateAccessToken(grant.id, 'Courier', [...grant.scopes, 'READ_ITEMS'])).toMatchObject({
    success: true,
  });
  // A removed scope, no scope, and a name that every object inherits, which a lookup in a plain
  // object would wrongly find.
  for (const wrong of [grant.scopes, [], ['toString']]) {
    expect(await createAccessToken(coffee, 'Other', wrong)).toMatchObject(refused('SERVER_INPUT_WRONG'));
  }
  for (const scope of [...scopes, ...grant.scopes]) {
    expect([builtInText(scope, 'fa'), builtInText(`${scope}_ACCESS_DESCRIPTION`, 'fa')]).not.toContain(undefined);
  }
});

test('members see the grants, managers alone change them, and others learn nothing', async () => {
  const [{ id, title, scopes }] = await listed();
  // All three changes have to be refused, so it doesn't matter that they run side by side.
  const change = () =>
    Promise.all([
      createAccessToken(coffee, title, scopes),
      updateAccessToken(id, title, scopes),
      deleteAccessToken(id),
    ]);
  await logIn('sara@pelora.example');
  expect(await listed()).toHaveLength(3);
  for (const reply of await change()) expect(reply).toMatchObject(refused('SERVER_ROLE_MAY_NOT'));
  await logIn('negar@pelora.example');
  // Changes by id are refused in the same way, as the backend finds the business through the
  // grant.
  for (const reply of [await getActiveIntegrations(coffee), ...(await change())]) {
    expect(reply).toMatchObject(refused('SERVER_NOT_A_MEMBER'));
  }
});

test('a grant ends once whoever made it may make none any more', async () => {
  await updateStaffRole(coffee, 'user-reza', 'MANAGER');
  await logIn('reza@pelora.example');
  const id = (await createAccessToken(coffee, 'Shop', ['READ_ITEMS']))!.permission!.id;
  const before = await listed();
  await logIn('maryam@pelora.example');
  // Giving the same role again must not end the grants; only the step down to ACCOUNTANT does, and
  // only for the grants this member made.
  await updateStaffRole(coffee, 'user-reza', 'MANAGER');
  expect(await listed()).toEqual(before);
  await updateStaffRole(coffee, 'user-reza', 'ACCOUNTANT');
  expect(await listed()).toEqual(before.filter((grant) => grant.id !== id));
});

test('the support team joins a business once, for those who may invite', async () => {
  expect(await InviteSupportToBusiness(coffee)).toMatchObject({ success: true });
  expect(await InviteSupportToBusiness(coffee)).toMatchObject(refused('SERVER_ALREADY_MEMBER'));
  await logIn('sara@pelora.example');
  // The team has already joined, yet the answer is about the role, so that check comes first.
  expect(await InviteSupportToBusiness(coffee)).toMatchObject(refused('SERVER_ROLE_MAY_NOT'));
});
