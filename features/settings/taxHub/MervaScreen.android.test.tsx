import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { BackHandler, Text } from 'react-native';
import { act } from 'react-test-renderer';
import type { WebPageProps } from '@/core/platform/WebPage';
import { KeyboardEvents } from '@/core/platform/window/keyboard';
import { LanguageContext, t } from '@/core/translations/LanguageProvider';
import { AndroidPhone } from '@/testing/androidPhone';
import { testLanguage } from '@/testing/testLanguage';
import MervaScreen from './MervaScreen';

/** The page as it is shown now; every load draws another one. */
let mockPage: WebPageProps | undefined;
jest.mock('@/core/platform/WebPage', () => ({
  WebPage(props: WebPageProps) {
    const { useEffect } = jest.requireActual<typeof import('react')>('react');
    useEffect(() => {
      mockPage = props;
      return () => {
        mockPage = undefined;
      };
    });
    return null;
  },
}));

const phone = new AndroidPhone();
const container = createNavigationContainerRef<{ Home: undefined; MervaScreen: undefined }>();
const Stack = createNativeStackNavigator();
const Home = () => <Text>home</Text>;
type Listener = Parameters<typeof BackHandler.addEventListener>[1];
const listeners = new Set<Listener>();

const isOpen = () => container.getCurrentRoute()?.name === 'MervaScreen';
/** Whether the screen keeps the system's back key to itself. */
const keepsBackKey = () => [...listeners].some((listener) => listener({} as Parameters<Listener>[0]));

async function pageIsThere(): Promise<WebPageProps> {
  await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
  return mockPage ?? pageIsThere();
}

beforeEach(async () => {
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  });
  await phone.show(
    <LanguageContext value={testLanguage}>
      <NavigationContainer ref={container}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Home" component={Home} />
          <Stack.Screen name="MervaScreen" component={MervaScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </LanguageContext>,
  );
  listeners.clear();
  await act(async () => container.navigate('MervaScreen'));
});
afterEach(() => phone.close());

test('only the hub itself closes its screen, whatever else it says', async () => {
  const page = await pageIsThere();
  for (const message of ['null', '1', '{}', 'no JSON', '{"action":"other"}']) {
    await act(async () => page.onMessage?.(message));
    expect(isOpen()).toBe(true);
  }
  // While the hub loads slowly, the back key is the only way out.
  expect(keepsBackKey()).toBe(false);
  await act(async () => page.onLoadEnd?.(true));
  expect(keepsBackKey()).toBe(true);
  await act(async () => page.onMessage?.('{"action":"closeScreen"}'));
  expect(isOpen()).toBe(false);
});

test('a hub that fails is loaded once more, and then there is a way out', async () => {
  const first = await pageIsThere();
  await act(async () => {
    first.onLoadError?.('HTTP 502');
    first.onLoadError?.('HTTP 502');
  });
  expect(mockPage).toBeUndefined();
  const second = await pageIsThere();
  await act(async () => second.onLoadError?.('HTTP 502'));
  await phone.see(t('problem'));
  expect(keepsBackKey()).toBe(false);
  await phone.press(t('RETRY'));
  const third = await pageIsThere();
  await act(async () => third.onLoadError?.('HTTP 502'));
  await phone.press(t('BACK'));
  expect(isOpen()).toBe(false);
});

test('the hub ends above the keyboard', async () => {
  await pageIsThere();
  const [, rise] = jest
    .mocked(KeyboardEvents.addListener)
    .mock.calls.findLast(([name]) => name === 'keyboardWillShow')!;
  await act(async () => rise({ height: 300, duration: 250 } as Parameters<typeof rise>[0]));
  expect(mockPage?.style).toMatchObject({ marginBottom: 300 });
});
