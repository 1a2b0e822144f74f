// @vitest-environment jsdom
import { act, screen, waitFor } from '@testing-library/react';
import { Keyboard, type KeyboardEvent, Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { renderInApp } from '@/testing/renderScreen';
import { RecoveryPage } from '../PasswordRecovery/RecoveryPage';
import { SignInPage } from './SignInPage';

// Runs for both page frames. The window is 800 high and the keyboard begins at 500, so 800 - 500 =
// 300 must appear as bottom padding around the field.
it.each([
  ['sign-in', SignInPage],
  ['recovery', RecoveryPage],
])('a %s page makes room for the keyboard, below which the window keeps its size', async (_, Page) => {
  // Has to come before the render, or the listeners registered on mounting would go unrecorded.
  const addListener = vi.spyOn(Keyboard, 'addListener');
  // jsdom does no layout, so a real offsetHeight would be 0.
  vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(800);
  renderInApp(
    <Page title="Пароль" description="">
      <Text>Поле</Text>
    </Page>,
  );
  act(() => {
    const endCoordinates = { screenX: 0, screenY: 500, width: 390, height: 300 };
    // No keyboard opens in jsdom; the recorded listeners are called by hand instead.
    for (const [type, listener] of addListener.mock.calls) {
      if (type === 'keyboardDidShow') listener({ endCoordinates } as KeyboardEvent);
    }
  });

  const field = screen.getByText('Поле');
  await waitFor(() => expect(field.closest('[style*="padding-bottom: 300px"]')).not.toBeNull());
});
