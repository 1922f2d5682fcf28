import { cleanup, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { getUserProfile, loginWithPassword, updateUserPreferences } from '@/api/account';
import { canUseBiometrics } from '@/core/platform/biometrics';
import { restartApp } from '@/core/platform/window/restart';
import { businessStore } from '@/core/stores/business';
import { getDeviceInfoWithId } from '@/core/stores/device';
import { preferencesStore } from '@/core/stores/preferences';
import { userAccountStore } from '@/core/stores/userAccount';
import { t } from '@/core/translations/LanguageProvider';
import { samplePassword } from '@/local-backend/sample/seed';
import { openArea } from '@/testing/openArea';
import { ownersBackend } from '@/testing/testSession';
import { toastStore } from '@/ui/toasts/toasts';
import { deviceTitle } from './safety/deviceTitle';

jest.mock('@/core/platform/biometrics');
jest.mock('@/core/platform/window/restart');

const backend = ownersBackend();
beforeEach(() => jest.mocked(canUseBiometrics).mockResolvedValue(false));
afterEach(cleanup);

const press = async (name: string | RegExp) => userEvent.click(await screen.findByRole('button', { name }));
const hasToast = (message: string) =>
  waitFor(() => expect(toastStore.messages.map((toast) => toast.message)).toContain(message));
const savedPreferences = async () => (await getUserProfile())?.info?.preferences;

describe('preferences', () => {
  const languageField = () => screen.findByRole('button', { name: new RegExp(t('appLanguage')) });
  const choose = async (name: string) => {
    await userEvent.click(await languageField());
    await userEvent.click(await screen.findByRole('option', { name }));
  };

  test('a refused language leaves the old one; a lost answer is looked up, and only a restart is left', async () => {
    openArea('PreferencesScreen');
    backend.failNext({ path: '/users/preferences', status: 400, body: { success: false, message: 'Refused' } });
    await choose('English');
    await hasToast('Refused');
    expect((await languageField()).textContent).toContain('فارسی');
    expect(userAccountStore.selectedLang).toBe('fa');

    backend.failNext({ path: '/users/preferences', breaks: 'after' });
    await choose('English');
    await userEvent.click(await screen.findByRole('button', { name: 'Restart' }));
    expect(restartApp).toHaveBeenCalledTimes(1);
    expect(userAccountStore).toMatchObject({ selectedLang: 'en', selectedLangDir: 'ltr', dashboardTimestamp: null });
    expect(await savedPreferences()).toMatchObject({ lang: 'en', theme: 'light' });
  });

  test('languages that fail to load can be asked for again', async () => {
    businessStore.updateAvailableLanguages([]);
    backend.failNext({ path: '/company/languages', status: 500, times: 2 });
    openArea('PreferencesScreen');
    await press(t('RETRY'));
    expect((await languageField()).textContent).toContain('فارسی');
  });

  test('a change leaves alone what was chosen on another phone meanwhile', async () => {
    openArea('PreferencesScreen');
    await updateUserPreferences({ lang: 'en', theme: 'light' });
    await userEvent.click(await screen.findByRole('switch', { name: t('darkMode') }));
    await waitFor(async () => expect(await savedPreferences()).toMatchObject({ lang: 'en', theme: 'dark' }));
  });

  test('the theme changes even when the server refuses it; biometrics stay on the device', async () => {
    jest.mocked(canUseBiometrics).mockResolvedValue(true);
    openArea('PreferencesScreen');
    await userEvent.click(await screen.findByRole('switch', { name: t('useBiometrics') }));
    expect(preferencesStore.useBiometrics).toBe(true);
    backend.failNext({ path: '/users/preferences', status: 500 });
    await userEvent.click(screen.getByRole('switch', { name: t('darkMode') }));
    await waitFor(() => expect(preferencesStore.isDarkmode).toBe(true));
    await userEvent.click(await screen.findByRole('switch', { name: t('darkMode') }));
    await waitFor(() => expect(preferencesStore.isDarkmode).toBe(false));
  });
});

describe('devices', () => {
  const signInElsewhere = async (deviceId: string, deviceModel: string) =>
    loginWithPassword('maryam@pelora.example', samplePassword, {
      ...(await getDeviceInfoWithId()),
      deviceId,
      deviceBrand: 'Nokia',
      deviceModel,
    });

  test.each([
    ['Nokia', 'G42', 'Nokia - G42'],
    ['Nokia', 'none', 'Nokia'],
    ['', 'G42', 'G42'],
  ])('brand "%s" and model "%s" read "%s"', (deviceBrand, deviceModel, title) => {
    expect(deviceTitle({ deviceBrand, deviceModel })).toBe(title);
  });

  test('another device is signed out, also when the answer gets lost; one that fails stays', async () => {
    await signInElsewhere('phone-1', 'G42');
    await signInElsewhere('phone-2', 'X30');
    openArea('ActiveSessionsScreen');
    const signOut = (model: string) => press(new RegExp(`${t('TERMINATE_DEVICE')}.*${model}`));
    backend.failNext({ path: '/auth/devices/logout', breaks: 'before' });
    await signOut('G42');
    await hasToast(t('problem'));
    backend.failNext({ path: '/auth/devices/logout', breaks: 'after' });
    await signOut('G42');
    await hasToast(t('SUCCESS'));
    await screen.findByText('Nokia - X30');
    expect(screen.queryByText('Nokia - G42')).toBeNull();
  });

  test('devices that could not be loaded are not taken for none', async () => {
    await signInElsewhere('phone-1', 'G42');
    backend.failNext({ path: '/users/profile', status: 500, times: 2 });
    openArea('SafetyNPrivacyScreen');
    await press(t('DEVICES'));
    await userEvent.click(await screen.findByRole('button', { name: t('RETRY') }));
    expect(await screen.findAllByText('Nokia - G42')).toHaveLength(1);
  });
});
