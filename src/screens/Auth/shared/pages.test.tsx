// @vitest-environment jsdom
import { act, render, screen, waitFor } from '@testing-library/react';
import { Keyboard, type KeyboardEvent, Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, it, vi } from 'vitest';
import { RecoveryPage } from '../PasswordRecovery/RecoveryPage';
import { SignInPage } from './SignInPage';

it.each([
  ['sign-in', SignInPage],
  ['recovery', RecoveryPage],
])('a %s page makes room for the keyboard, below which the window keeps its size', async (_, Page) => {
  const addListener = vi.spyOn(Keyboard, 'addListener');
  vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(800);
  render(
    <SafeAreaInsetsContext.Provider value={{ top: 0, left: 0, right: 0, bottom: 0 }}>
      <Page title="Пароль" description="">
        <Text>Поле</Text>
      </Page>
    </SafeAreaInsetsContext.Provider>,
  );
  act(() => {
    const endCoordinates = { screenX: 0, screenY: 500, width: 390, height: 300 };
    for (const [type, listener] of addListener.mock.calls) {
      if (type === 'keyboardDidShow') listener({ endCoordinates } as KeyboardEvent);
    }
  });

  const content = screen.getByText('Поле').parentElement;
  await waitFor(() => expect(content?.querySelector('[style*="height: 300px"]')).not.toBeNull());
});
