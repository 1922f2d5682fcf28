import {
  deleteUserAccount,
  getSmsOtp,
  getUserProfile,
  requestProfileEmailChange,
  setProfilePassword,
  verifyMobileOtp,
  verifyProfileEmailChange,
} from '@/api/account';
import { logIn, testBackend } from '@/testing/testSession';
import { printCodes } from './server/codes';

const backend = testBackend();
beforeEach(() => backend.reset());

const strong = 'Neu.1405';
const newMobile = '09120001122';
const newEmail = 'new@pelora.example';

/** Each of them would give the account away, to whoever found the phone. */
const changes = {
  'a new password': () => setProfilePassword(strong, strong, 'phone'),
  'a new number': async () => {
    const { verificationId } = (await getSmsOtp(newMobile))!.data!;
    return verifyMobileOtp(newMobile, backend.lastCode(newMobile)!, verificationId);
  },
  'a new address': async () => {
    const { verificationId } = (await requestProfileEmailChange(newEmail))!.data!;
    return verifyProfileEmailChange(newEmail, verificationId, backend.lastCode(newEmail)!);
  },
  'the deletion': deleteUserAccount,
};

test.each(Object.entries(changes))('%s needs a sign-in of the last minutes on the same device', async (_, change) => {
  const told = jest.spyOn(process.stdout, 'write').mockReturnValue(true);
  printCodes();
  await logIn('negar@pelora.example');
  backend.moveClock(11 * 60);
  expect(await change()).toMatchObject({ success: false, message: 'SERVER_PROOF_NEEDED' });
  expect((await getUserProfile())?.success).toBe(true);
  await logIn('negar@pelora.example');
  expect(await change()).toMatchObject({ success: true });
  for (const to of ['negar@pelora.example', '09126789012']) {
    expect(told).toHaveBeenCalledWith(expect.stringContaining(`Message for ${to}`));
  }
  told.mockRestore();
});
