import { act, render, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { NavigationContainer } from '@react-navigation/native';
import {
  getLoginOtp,
  loginRegisterOtpSms,
  loginWithGoogle,
  loginWithOtp,
  loginWithPassword,
  type OtpChallenge,
} from '@/api/account';
import { BuildFlags } from '@/core/buildFlags';
import { signInWithGoogle } from '@/core/platform/googleSignIn';
import { businessStore } from '@/core/stores/business';
import { getDeviceInfoWithId } from '@/core/stores/device';
import { deviceStore } from '@/core/stores/device';
import { userAccountStore } from '@/core/stores/userAccount';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { LoginStacks } from '@/features/account/LoginStacks';
import { chatUserScript, ownChatScript } from '@/features/account/shared/supportChatUser';
import { samplePassword } from '@/local-backend/sample/seed';
import { AuthContext } from '@/session/AuthContext';
import { clearLocalSession } from '@/session/clearLocalSession';
import { testLanguage } from '@/testing/testLanguage';
import { testBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';
import { handleLoginSuccess, type SignInReply } from './handleLoginSuccess';
import { sendEmailCode, sendMobileCode } from './signInCodes';

jest.mock('@/core/platform/googleSignIn', () => ({ signInWithGoogle: jest.fn() }));

const backend = testBackend();
const setIsLoggedIn = jest.fn();

beforeEach(() => {
  backend.reset();
  clearLocalSession();
  userAccountStore.updateEmail('');
  setIsLoggedIn.mockClear();
});

const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }));
const sent = (path: string) => backend.requests().filter((request) => request.path.startsWith(path));
const lastToast = () => toastStore.messages.at(-1)?.message;
const enterCode = async (code: string) => {
  await userEvent.click((await screen.findAllByLabelText(new RegExp(t('CODE_DIGIT'))))[0]);
  await userEvent.keyboard(code);
};
/** Reads the code once the screen that asks for it is there. */
const enterSentCode = async (target: string) => {
  await screen.findAllByLabelText(new RegExp(t('CODE_DIGIT')));
  await enterCode(backend.lastCode(target)!);
};

/** Opens the login screen from the first screen, on one of its tabs. */
async function openLogin(tab: 'mobileNumber' | 'EMAIL' | 'PASSWORD') {
  render(
    <LanguageContext value={testLanguage}>
      <AuthContext value={{ isLoggedIn: false, isConnecting: false, setIsLoggedIn }}>
        <NavigationContainer>
          <LoginStacks />
        </NavigationContainer>
      </AuthContext>
    </LanguageContext>,
  );
  await press(t('START'));
  await userEvent.click(await screen.findByRole('tab', { name: t(tab) }));
}

test('by password: a wrong one is told, and a double press signs in once, in the business last worked in', async () => {
  await openLogin('PASSWORD');
  await userEvent.type(screen.getByLabelText(new RegExp(t('YOUR_EMAIL'))), 'maryam@pelora.example');
  await userEvent.type(screen.getByLabelText(new RegExp(t('PASSWORD')), { selector: 'input' }), 'wrong');
  await press(t('ENTER'));
  await waitFor(() => expect(lastToast()).toBe(t('SERVER_WRONG_PASSWORD')));

  await userEvent.clear(screen.getByLabelText(new RegExp(t('PASSWORD')), { selector: 'input' }));
  await userEvent.type(screen.getByLabelText(new RegExp(t('PASSWORD')), { selector: 'input' }), samplePassword);
  await userEvent.dblClick(screen.getByRole('button', { name: t('ENTER') }));
  await waitFor(() => expect(setIsLoggedIn).toHaveBeenCalledWith(true));
  expect(sent('/auth/login')).toHaveLength(2);
  expect(businessStore.selectedBusinessId).toBe('business-toranj');
});

test('by mobile code: an unknown number signs up; a wrong code is told, and each code is tried once', async () => {
  await openLogin('mobileNumber');
  await userEvent.click(screen.getByRole('textbox'));
  await userEvent.paste('0912 000 11 22');
  await press(t('REQUEST_OTP'));
  await enterCode('000000');
  await waitFor(() => expect(lastToast()).toBe(t('SERVER_CODE_WRONG')));
  await enterSentCode('09120001122');
  await waitFor(() => expect(setIsLoggedIn).toHaveBeenCalledWith(true));
  expect(sent('/auth/login-register-otp-sms')).toHaveLength(2);
  expect(userAccountStore.mobile).toBe('09120001122');
});

test('after a right code, "continue" repeats only what failed: the load of the data', async () => {
  await openLogin('mobileNumber');
  await userEvent.type(screen.getByRole('textbox'), '9120001122');
  await press(t('REQUEST_OTP'));
  backend.failNext({ path: '/company/list', status: 500, times: 2 });
  await enterSentCode('09120001122');
  await waitFor(() => expect(lastToast()).toBe(t('SIGNED_IN_WITHOUT_DATA')));
  expect(setIsLoggedIn).not.toHaveBeenCalled();
  await press(t('ENTER'));
  await waitFor(() => expect(setIsLoggedIn).toHaveBeenCalledWith(true));
  expect(sent('/auth/login-register-otp-sms')).toHaveLength(1);
});

test('a code whose answer was lost is used up: the user is told, and can have a new one at once', async () => {
  await openLogin('EMAIL');
  await userEvent.type(screen.getByRole('textbox'), 'ali+shop@pelora.example');
  await press(t('REQUEST_OTP'));
  backend.failNext({ path: '/auth/login-otp', breaks: 'after' });
  await enterSentCode('ali+shop@pelora.example');
  await waitFor(() => expect(lastToast()).toBe(t('problem')));
  await press(t('ENTER'));
  await waitFor(() => expect(lastToast()).toBe(t('SERVER_CODE_ALREADY_USED')));
  await press(t('RESEND_OTP_VIA_EMAIL'));
  await waitFor(() => expect(sent('/otp')).toHaveLength(3));
  await enterSentCode('ali+shop@pelora.example');
  await waitFor(() => expect(setIsLoggedIn).toHaveBeenCalledWith(true));
});

test('whoever goes back while the code is being tried, or the data are being loaded, is not signed in', async () => {
  await openLogin('mobileNumber');
  for (const path of ['/auth/login-register-otp-sms', '/company/list']) {
    const number = await screen.findByRole('textbox');
    await userEvent.clear(number);
    await userEvent.type(number, '9120001122');
    await press(t('REQUEST_OTP'));
    await screen.findAllByLabelText(new RegExp(t('CODE_DIGIT')));
    backend.clearRequests();
    backend.failNext({ path, delayMs: 1200 });
    await enterSentCode('09120001122');
    if (path === '/company/list') await waitFor(() => expect(userAccountStore.token).not.toBe(''));
    await press(t('edit'));
    await waitFor(() => expect(sent(path)).toHaveLength(1));
    await new Promise((resolve) => setTimeout(resolve, 300));
    expect(setIsLoggedIn).not.toHaveBeenCalled();
    expect(userAccountStore).toMatchObject({ token: '', id: '' });
    backend.moveClock(61);
  }
});

test('a mobile number that is too long is told, not cut to somebody else’s', async () => {
  await openLogin('mobileNumber');
  await userEvent.click(screen.getByRole('textbox'));
  await userEvent.paste('۰۰۹۸ ۹۱۲ ۰۰۰ ۱۱۲۲۳');
  await screen.findByText(t('ENTER_VALID_MOBILE_NUMBER'));
  expect(screen.getByRole('button', { name: t('REQUEST_OTP') }).getAttribute('aria-disabled')).toBe('true');
});

test('a foreign mobile number stays in its field, and its owner is led to the e-mail', async () => {
  await openLogin('mobileNumber');
  await userEvent.type(screen.getByRole('textbox'), '+353 86 200 1918');
  screen.getByText(t('ONLY_IRANIAN_MOBILE'));
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('353862001918');
  await press(t('USE_EMAIL_INSTEAD'));
  await screen.findByLabelText(new RegExp(t('YOUR_EMAIL')));
});

test('abroad, the empty field for a mobile number says whose numbers it takes, and leads to the e-mail', async () => {
  const build = jest.replaceProperty(BuildFlags, 'isPersianVersion', false);
  await openLogin('mobileNumber');
  screen.getByText(t('ONLY_IRANIAN_MOBILE'));
  await userEvent.type(screen.getByRole('textbox'), '912');
  expect(screen.queryByText(t('ONLY_IRANIAN_MOBILE'))).toBeNull();
  await userEvent.clear(screen.getByRole('textbox'));
  await press(t('USE_EMAIL_INSTEAD'));
  await screen.findByLabelText(new RegExp(t('YOUR_EMAIL')));
  build.restore();
});

test.each([
  ['mobileNumber', '9120001122', '09120001122', '/otp/sms/public'],
  ['EMAIL', 'ali@pelora.example', 'ali@pelora.example', '/otp'],
] as const)(
  'a code has its field though the answer to its request was lost: by %s',
  async (tab, typed, target, path) => {
    await openLogin(tab);
    await userEvent.type(screen.getByRole('textbox'), typed);
    backend.failNext({ path, breaks: 'after' });
    await press(t('REQUEST_OTP'));
    await screen.findByText(t('ENTER_CODE_IF_IT_COMES'));
    screen.getByText(t('DID_NOT_RECEIVE_OTP'));
    const code = backend.lastCode(target);
    await enterSentCode(target);
    await waitFor(() => expect(setIsLoggedIn).toHaveBeenCalledWith(true));
    expect(backend.lastCode(target)).toBe(code);
  },
);

test('by e-mail code: a request too early after another phone’s names the minutes, and the typed address is remembered', async () => {
  await openLogin('EMAIL');
  const address = screen.getByRole('textbox');
  await userEvent.type(address, 'ALI@pelora.example');
  backend.failNext({ path: '/otp', status: 500, body: {} });
  await press(t('REQUEST_OTP'));
  await screen.findByText(t('problem'));
  await getLoginOtp('ALI@pelora.example', 'another phone');
  await press(t('REQUEST_OTP'));
  await screen.findByText(new RegExp(`: 1 ${t('MINS')}`));

  backend.moveClock(61);
  await userEvent.click(address);
  await userEvent.tab();
  await press(t('REQUEST_OTP'));
  await enterSentCode('ALI@pelora.example');
  await waitFor(() => expect(setIsLoggedIn).toHaveBeenCalledWith(true));
  expect(userAccountStore.email).toBe('ALI@pelora.example');
});

test('several accounts with one number: the user chooses, or goes back to the number', async () => {
  await openLogin('mobileNumber');
  await userEvent.type(screen.getByRole('textbox'), '9351112233');
  await press(t('REQUEST_OTP'));
  await enterSentCode('09351112233');
  await screen.findAllByRole('radio');
  expect(screen.queryByText(/\+989351112233/)).not.toBeNull();
  await press(t('cancel'));
  expect((await screen.findByRole<HTMLInputElement>('textbox')).value).toBe('9351112233');

  backend.moveClock(61);
  await press(t('REQUEST_OTP'));
  await enterSentCode('09351112233');
  const [, second] = await screen.findAllByRole('radio');
  expect(userAccountStore.token).toBe('');
  await userEvent.click(second);
  // The choice counts, though no answer came: it can't be another one any more.
  const path = '/auth/reconcile-mobile-primary';
  backend.failNext({ path, breaks: 'after' });
  backend.failNext({ path, breaks: 'before' });
  await press(t('ENTER'));
  await waitFor(() => expect(lastToast()).toBe(t('CHOICE_MAY_BE_MADE')));
  await userEvent.click(screen.getAllByRole('radio')[0]);
  backend.failNext({ path, breaks: 'after' });
  await press(t('ENTER'));
  await waitFor(() => expect(setIsLoggedIn).toHaveBeenCalledWith(true));
  expect(userAccountStore.id).toBe('user-hossein-work');
});

test('with Google: a dialog that was left is told, and a token signs in', async () => {
  await openLogin('mobileNumber');
  jest
    .mocked(signInWithGoogle)
    .mockResolvedValueOnce(undefined)
    .mockResolvedValueOnce('sample-google-token:sara@pelora.example');
  await press(t('SIGN_IN_WITH_GOOGLE'));
  await waitFor(() => expect(lastToast()).toBe(t('problem')));
  expect(sent('/auth/login-google')).toHaveLength(0);
  await press(t('SIGN_IN_WITH_GOOGLE'));
  await waitFor(() => expect(setIsLoggedIn).toHaveBeenCalledWith(true));
  expect(userAccountStore.id).toBe('user-sara');
});

const enter = async (user: string) =>
  loginWithPassword(`${user}@pelora.example`, samplePassword, await getDeviceInfoWithId());

test.each([
  ['a business', 'maryam', 'home', 0],
  ['invitations alone', 'ali', 'invitations', 2],
  ['neither', 'negar', 'home', 0],
])('where a user with %s goes after signing in', async (_, user, place, invitations) => {
  expect(await handleLoginSuccess((await enter(user))!)).toBe(true);
  const hasInvitationsFirst = businessStore.businessData.length === 0 && !userAccountStore.hasSkippedBefore;
  expect(hasInvitationsFirst ? 'invitations' : 'home').toBe(place);
  expect(userAccountStore.businessInviteList).toHaveLength(invitations);
});

test.each(['en', 'fa'])('whoever signs up in "%s", in whatever way, goes on in it', async (language) => {
  userAccountStore.updateSelectedLang(language);
  const device = await getDeviceInfoWithId();
  const [mobile, email] = ['09350000000', 'new@pelora.example'];
  const codeOf = (target: string, answer?: { data?: OtpChallenge }) => ({
    otp: backend.lastCode(target)!,
    verificationId: answer!.data!.verificationId,
    device,
  });
  const replies: (SignInReply | undefined)[] = [
    await loginRegisterOtpSms({ mobile, ...codeOf(mobile, await sendMobileCode(mobile)) }),
    await loginWithOtp({ email, ...codeOf(email, await sendEmailCode(email)) }),
    await loginWithGoogle('sample-google-token:newer@pelora.example', device),
  ];
  for (const reply of replies) expect((reply?.data ?? reply?.info)?.preferences?.lang).toBe(language);
});

test('nothing of the user before shows to the next one', async () => {
  await handleLoginSuccess((await enter('maryam'))!);
  userAccountStore.updateAvatarBase64('data:image/png;base64,AA');
  await handleLoginSuccess((await enter('mahsa'))!);
  expect(userAccountStore).toMatchObject({
    mobile: '',
    nationalId: '',
    avatarBase64: '',
    email: 'mahsa@pelora.example',
  });
  expect(businessStore.selectedBusinessId).toBe('business-mahsa');
});

test('a user without a language gets Persian and keeps the theme, on the server too', async () => {
  const reply = await enter('negar');
  await handleLoginSuccess({ ...reply, data: { ...reply!.data, preferences: { theme: 'dark' } } });
  await waitFor(() => expect(sent('/users/preferences')[0]?.body).toEqual({ lang: 'fa', theme: 'dark' }));
});

test('a sign-in without both tokens, or whose businesses cannot be loaded, does not lead into the app', async () => {
  const reply = await enter('maryam');
  expect(await handleLoginSuccess({ ...reply, data: { ...reply!.data, refreshToken: '' } })).toBe(false);
  expect(userAccountStore.token).toBe('');
  backend.failNext({ path: '/company/list', status: 500, times: 2 });
  expect(await handleLoginSuccess(reply!)).toBe(false);
});

test('the support chat gets the name as it is, whatever signs it holds, and no secret; it may be ready before', () => {
  const name = `Ali "O'Neil" \\ </script>\u2028\n`;
  act(() => userAccountStore.updateFullname(name));
  deviceStore.updateDeviceProperties('pushNotificationToken', 'secret-token');
  const script = chatUserScript('🚫');
  expect(script).not.toMatch(/<|\u2028|secret-token/);
  const setUser = jest.fn();
  const listeners: (() => void)[] = [];
  const page = {
    Goftino: undefined as object | undefined,
    addEventListener: (_: string, one: () => void) => listeners.push(one),
  };
  // oxlint-disable-next-line typescript/no-implied-eval
  const run = () => new Function('window', script)(page) as void;
  run();
  page.Goftino = { setUser };
  listeners[0]();
  run();
  expect(listeners).toHaveLength(1);
  expect(setUser).toHaveBeenCalledTimes(2);
  expect(setUser).toHaveBeenCalledWith(
    expect.objectContaining({ name: `${name} - موبایل`, email: '🚫', forceUpdate: true }),
  );
});

test('the next user of a device doesn’t read the last one’s conversation with the support team', () => {
  const opened = (id: string) => {
    userAccountStore.updateId(id);
    // oxlint-disable-next-line typescript/no-implied-eval
    (new Function(ownChatScript()) as () => void)();
    return [localStorage.getItem('conversation'), document.cookie.includes('conversation')];
  };
  const write = () => {
    localStorage.setItem('conversation', 'text');
    document.cookie = 'conversation=1; path=/';
  };
  localStorage.clear();
  write();
  expect(opened('user-maryam')).toEqual(['text', true]);
  expect(opened('user-maryam')).toEqual(['text', true]);
  expect(opened('')).toEqual([null, false]);
  // Who can't sign in asks for help, and goes on with that once it works.
  write();
  expect(opened('user-reza')).toEqual(['text', true]);
  expect(opened('user-sara')).toEqual([null, false]);
});
