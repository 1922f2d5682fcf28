/*
 * Runs the hook inside a real navigation container and takes it through the stages of a start: a
 * sign-in stack, no navigator at all, then the main stack. The launch link is mocked to resolve to
 * a QR-login link, so the approval page may appear only once a stack that has it is mounted. A
 * second sign-out and sign-in then shows that the same link is not opened again.
 */
import { act, render, waitFor } from '@testing-library/react';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { Text } from 'react-native';
import { getLaunchLink } from '@/core/platform/links';
import { AuthContext } from '@/session/AuthContext';
import { createAppStack } from '@/ui/pages/appStack';
import { useDeepLinkHandler } from './useDeepLinkHandler';

jest.mock('@/core/platform/links', () => ({ getLaunchLink: jest.fn(), onLink: () => () => undefined }));

/**
 * The signature mixes a raw "+" with an encoded "=", so it must arrive as "a+b=". A form-style
 * parser would give "a b=" instead.
 */
const link = 'ir.pelora.app://banking/qr-login?sessionId=web-1&signature=a+b%3D';
const container = createNavigationContainerRef();
const Stack = createAppStack();
const Page = () => <Text>page</Text>;

function Navigation({ gate }: { gate: 'none' | 'sign-in' | 'main stack' }) {
  useDeepLinkHandler(container);
  return (
    <NavigationContainer ref={container}>
      {gate === 'sign-in' ? (
        <Stack.Navigator key="sign-in">
          <Stack.Screen name="LoginScreen" component={Page} />
        </Stack.Navigator>
      ) : null}
      {gate === 'main stack' ? (
        <Stack.Navigator key="main">
          <Stack.Screen name="Tabs" component={Page} />
          <Stack.Screen name="QRLoginScreen" component={Page} />
        </Stack.Navigator>
      ) : null}
    </NavigationContainer>
  );
}

test('a web sign-in that has started the app is asked about once, when the main stack is there', async () => {
  jest.mocked(getLaunchLink).mockResolvedValue(link);
  const draw = (gate: 'none' | 'sign-in' | 'main stack', isLoggedIn: boolean) => (
    <AuthContext value={{ isLoggedIn, isConnecting: false, setIsLoggedIn: () => undefined }}>
      <Navigation gate={gate} />
    </AuthContext>
  );
  const { rerender } = render(draw('sign-in', false));
  await act(async () => undefined);
  expect(container.getCurrentRoute()?.name).toBe('LoginScreen');
  // The main stack's code is still being loaded.
  rerender(draw('none', true));
  // The changed login state runs the hook's effect again, but with no navigator mounted the link
  // cannot be opened and has to wait for a navigation state event.
  await act(async () => undefined);
  rerender(draw('main stack', true));
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('QRLoginScreen'));
  expect(container.getCurrentRoute()?.params).toEqual({ sessionId: 'web-1', signature: 'a+b=' });

  // Going back leaves Tabs on top. Toggling the login state makes the hook read the same launch
  // link again, and only the remembered session id "web-1" keeps the approval from reopening.
  act(() => container.goBack());
  rerender(draw('sign-in', false));
  rerender(draw('main stack', true));
  await act(async () => undefined);
  expect(container.getCurrentRoute()?.name).toBe('Tabs');
});
