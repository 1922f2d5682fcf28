/*
 * Tests that an enrolment counts only for the user who made it, and that the identity calls give
 * nothing once the configuration names another server. The first test depends on the order in
 * which users sign in.
 */
import { getCustomerStatus } from '@/api/accountOpening';
import { LumekoModule } from '@/core/platform/identityModule';
import { settings } from '@/core/settings';
import { ownersBackend, signIn } from '@/testing/testSession';
import { authenticationInfoOf, checkIsEnroll, enrollUser, signUserId } from './identity';

const backend = ownersBackend();

test('whoever signs in next has to prove anew who they are', async () => {
  expect(await checkIsEnroll()).toBe(false);
  expect(await enrollUser()).toBe(true);
  const status = await getCustomerStatus(1, authenticationInfoOf(await signUserId()));
  expect(status).toMatchObject({ data: { state: 'CREATE_CUSTOMER' } });

  // The device still remembers the first user's id, so the second gets `false`, and the first gets
  // `true` again without enrolling anew.
  await signIn('reza@pelora.example');
  expect(await checkIsEnroll()).toBe(false);
  await signIn('maryam@pelora.example');
  expect(await checkIsEnroll()).toBe(true);
  backend.reset();
  expect(await checkIsEnroll()).toBe(false);
});

test('the stand-in signs for no other server than the local one', async () => {
  // The settings are shared, so the old value is kept and put back at the end.
  const local = settings.identityConfiguration;
  settings.identityConfiguration = JSON.stringify({ service: 'https://api.pelora.example/identity' });
  // The two helpers turn the module's error into `undefined`; called directly, the module rejects.
  expect(await checkIsEnroll()).toBeUndefined();
  expect(await signUserId()).toBeUndefined();
  await expect(LumekoModule.getUser()).rejects.toThrow('no identity module');
  settings.identityConfiguration = local;
});
