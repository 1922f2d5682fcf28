import type { ReactNode } from 'react';
import { render, screen, waitFor, within } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { NavigationContainer } from '@react-navigation/native';
import { QueryClientProvider } from '@tanstack/react-query';
import { pickImage } from '@/app/platform/pickImage';
import { appQueryClient } from '@/app/queryClient';
import { AuthContext } from '@/app/session/AuthContext';
import { preferencesStore } from '@/app/stores/preferences';
import { userAccountStore } from '@/app/stores/userAccount';
import { bt, hasTranslation, LanguageContext, t } from '@/app/translations/LanguageProvider';
import { signIn, startTestBackend } from '@/scripts/testSession';
import type { Backend } from '@/local-backend/server';
import { toastStore } from '@/ui/toasts';
import { accountDeleteErrorToastKey } from './helpers/accountDeleteErrorToastKey';
import { normalizeMobile } from './shared/contact';
import { newPasswordError } from './helpers/profileRules';
import ForceMobileVerifyStack from './stacks/ForceMobileVerifyStack';
import ProfileStack from './stacks/ProfileStack';

jest.mock('@/app/platform/pickImage', () => ({ askForPhotos: async () => true, pickImage: jest.fn() }));

let backend: Backend;
const setIsLoggedIn = jest.fn();

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

async function open(stack: ReactNode, user: string) {
  backend.reset();
  appQueryClient.clear();
  setIsLoggedIn.mockClear();
  await signIn(`${user}@pelora.example`);
  backend.clearRequests();
  render(
    <QueryClientProvider client={appQueryClient}>
      <LanguageContext value={{ t, bt, hasTranslation, loading: false, rtlCheckComplete: true }}>
        <AuthContext value={{ isLoggedIn: true, isConnecting: false, setIsLoggedIn }}>
          <NavigationContainer>{stack}</NavigationContainer>
        </AuthContext>
      </LanguageContext>
    </QueryClientProvider>,
  );
}

const press = async (name: string | RegExp) => userEvent.click(await screen.findByRole('button', { name }));
const field = (name: string) => screen.findByLabelText<HTMLInputElement>(new RegExp(`^${name}`), { selector: 'input' });
const lastToast = () => toastStore.messages.at(-1)?.message;
const sent = (path: string) => backend.requests().filter((request) => request.path === path);
const codeBoxes = () => screen.getAllByLabelText<HTMLInputElement>(new RegExp(t('CODE_DIGIT')));
const enterCode = async (code: string) => {
  await screen.findAllByLabelText(new RegExp(t('CODE_DIGIT')));
  await userEvent.click(codeBoxes()[0]);
  await userEvent.keyboard(code);
};

const PNG =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

test('a new name and picture are saved together, and a picture that cannot be sent is told', async () => {
  jest.mocked(pickImage).mockResolvedValue({ uri: PNG, width: 1, height: 1, type: 'image/png' });
  await open(<ProfileStack />, 'reza');
  await press(t('MY_PROFILE'));
  await userEvent.type(await field(t('FIRST_NAME')), 'ا');
  await press(t('UPLOAD_USER_AVATAR'));
  await press(t('GALLERY'));
  await screen.findByRole('button', { name: t('removePicture') });

  backend.failNext({ path: '/upload/user-avatar', status: 500 });
  await press(t('SAVE_CHANGES'));
  await waitFor(() => expect(lastToast()).toBe(t('cantUpload')));
  await press(t('SAVE_CHANGES'));
  await screen.findByText('رضاا کریمی');
  expect(lastToast()).toBe(t('PROFILE_UPDATED'));
  expect(sent('/v2/users/update/info')[1].body).toEqual({ firstName: 'رضاا', lastName: 'کریمی', gender: 'MALE' });
  expect(userAccountStore.avatarBase64).toBe(PNG);
});
