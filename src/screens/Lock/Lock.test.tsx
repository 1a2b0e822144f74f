// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import type { ReactElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { biometrics } from '@/platform/device/biometrics';
import { secureStorage } from '@/platform/storage/secureStorage';
import { BiometricService } from '@/services/BiometricService';
import { LocalStore } from '@/services/LocalStore';
import { TrackPlayer } from '@/services/player/TrackPlayer';
import { authAC } from '@/store/actionCreatorIndex';
import { getIsVerifyOpen } from '@/store/selectorIndex';
import { renderInApp, renderScreen } from '@/testing/renderScreen';
import { openSounds } from '@/testing/silentSound';
import { VerifyCodeModal } from '.';
import { AuthSettings } from './AuthSettings';
import { NewCode } from './NewCode';
import { scanBiometric } from './scanBiometric';

vi.mock('@/platform/dialogs/dialogs', () => ({ showAlert: vi.fn() }));
vi.mock('@/platform/device/sound', () => import('@/testing/silentSound'));

// The service and its storage outlive a single test, so a code left by one would lock the next.
beforeEach(async () => {
  BiometricService.biometryType = 'TouchID';
  await LocalStore.clearAll();
});

/**
 * The lock is closed only after the first render, and the returned view lets a test read the store
 * or open the lock again.
 */
function show(element: ReactElement) {
  const view = renderInApp(element);
  view.dispatch(authAC.switchVerifyCode(true));
  return view;
}

// Each row gives the end of the test's name, whether the storage can be read, and the tries
// expected afterwards.
it.each([
  ['gives all tries back', true, 3],
  ['leaves a lock alone whose code can’t be read', false, 2],
])('opens to a known finger and %s', async (_, isReadable, tries) => {
  await BiometricService.setAuthCode('1234');
  await BiometricService.setAuthBiometric(true);
  // Spends one of three tries. A later 3 shows that they were given back, a 2 that nothing was
  // touched.
  await BiometricService.retry();
  if (!isReadable) vi.spyOn(secureStorage, 'getItem').mockRejectedValue(new Error('The key store is locked'));
  vi.spyOn(biometrics, 'authenticate').mockResolvedValue(true);

  const { store } = show(<VerifyCodeModal />);
  // No key is pressed: the lock has to start the scan by itself.
  await waitFor(() => expect(getIsVerifyOpen(store.getState())).toBe(false), { timeout: 3000 });
  expect(await BiometricService.getBiometricData()).toMatchObject({
    codeVerify: true,
    biometric: true,
    biometricRetryCount: tries,
  });
});

it('takes a finger that was cancelled for none', async () => {
  // A cancelled scan resolves to false and doesn't throw.
  const authenticate = vi.spyOn(biometrics, 'authenticate').mockResolvedValue(false);
  await BiometricService.setAuthCode('1234');
  await scanBiometric();
  expect((await BiometricService.getBiometricData()).biometric).toBe(false);

  await BiometricService.setAuthBiometric(true);
  show(<VerifyCodeModal />);
  // One call came from scanBiometric above, the second from the lock.
  await waitFor(() => expect(authenticate).toHaveBeenCalledTimes(2));
  // Gives a wrong opening time to happen; the dots must still be there afterwards.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(screen.getByLabelText('Введено 0 из 4')).toBeTruthy();
});

it('no longer opens to the right code once the last try is spent, however long the log-off takes', async () => {
  await BiometricService.setAuthCode('1234');
  // Runs for 3 and 2, so one of the three tries is left.
  for (let tries = 3; tries > 1; tries -= 1) await BiometricService.retry();
  show(<VerifyCodeModal />);
  const type = (code: string) => {
    for (const digit of code) fireEvent.click(screen.getByRole('button', { name: digit }));
  };
  // A wrong code, which spends the last try.
  type('1111');
  await screen.findByLabelText('Введено 0 из 4');
  // Longer than the dots shake.
  await new Promise((resolve) => setTimeout(resolve, 900));
  // Three digits of the right code are enough: a keypad that still listened would show 3 of 4.
  type('123');
  expect(screen.getByLabelText('Введено 0 из 4')).toBeTruthy();
});

it('takes no try away while the right code can’t be read', async () => {
  await BiometricService.setAuthCode('1234');
  // The code is stored first, so just the reading of it fails.
  const read = vi.spyOn(secureStorage, 'getItem').mockRejectedValue(new Error('The storage has ended'));
  show(<VerifyCodeModal />);
  for (const digit of '1234') fireEvent.click(screen.getByRole('button', { name: digit }));
  await screen.findByText('Не удалось выполнить действие, попробуйте позже.');
  // The count below is read with the real getItem back in place.
  read.mockRestore();
  expect((await BiometricService.getBiometricData()).biometricRetryCount).toBe(3);
});

it('lets no recording sound before it is open', () => {
  TrackPlayer.add({ id: '1', url: 'sound:1', title: '', artist: '' });
  TrackPlayer.play();
  const { dispatch } = show(<VerifyCodeModal />);
  // Closing the lock silences a recording that already plays.
  expect(openSounds[0].isPlaying).toBe(false);
  // Starting it again behind the lock must fail too.
  TrackPlayer.play();
  expect(openSounds[0].isPlaying).toBe(false);

  dispatch(authAC.switchVerifyCode(false));
  // Play is asked for anew, so the test doesn't expect the sound to resume by itself.
  TrackPlayer.play();
  expect(openSounds[0].isPlaying).toBe(true);
});

it('opens to the code that was switched off in another tab meanwhile', async () => {
  await BiometricService.setAuthCode('1234');
  const { store } = show(<VerifyCodeModal />);
  // Takes the code away while the lock is already on the screen.
  await BiometricService.setAuthCode();
  for (const digit of '1234') fireEvent.click(screen.getByRole('button', { name: digit }));
  // The wave over the dots takes 200 + 100 + 3 × 167 + 100 + 200, about 1100 ms, more than the
  // 1000 ms that waitFor grants by default.
  await waitFor(() => expect(getIsVerifyOpen(store.getState())).toBe(false), { timeout: 3000 });
  // Opening must not bring the removed code back.
  expect((await BiometricService.getBiometricData()).codeVerify).toBe(false);
});

it('tells that a new code was not kept, and locks nothing', async () => {
  vi.spyOn(secureStorage, 'setItem').mockRejectedValue(new Error('No space left'));
  const onSaved = vi.fn();
  show(<NewCode title="" onSaved={onSaved} />);
  // Four digits for the code and the same four to repeat it.
  for (const digit of '12341234') fireEvent.click(screen.getByRole('button', { name: digit }));
  await screen.findByText('Не удалось сохранить данные');
  // The screen is back at its first step, ready for another code.
  expect(screen.getByText('Придумайте 4-х значный код')).toBeTruthy();
  expect((await BiometricService.getBiometricData()).codeVerify).toBe(false);
  expect(onSaved).not.toHaveBeenCalled();
});

/**
 * Has to wait, because the settings draw no switch until the lock has been read.
 */
const findCodeSwitch = () => screen.findByRole('switch', { name: 'Вход с помощью короткого кода' });

it('never shows the switch of a code that there is as off', async () => {
  await BiometricService.setAuthCode('1234');
  renderScreen(AuthSettings);
  // Checked right after the first render, where a switch drawn too early would show as off.
  expect(screen.queryByRole('switch', { checked: false })).toBeNull();
  expect(await findCodeSwitch()).toHaveProperty('checked', true);
});

it('keeps a code made after the switch was pressed twice', async () => {
  const { navigated, comeBack } = renderScreen(AuthSettings);

  const codeSwitch = await findCodeSwitch();
  // The second round proves that coming back makes the switch usable again.
  for (const count of [1, 2]) {
    fireEvent.click(codeSwitch);
    fireEvent.click(codeSwitch);
    await waitFor(() => expect(navigated.at(-1)).toMatchObject({ params: { createNewCode: true } }));
    // What takes a code away would come along with the second press.
    expect(navigated).toHaveLength(count);
    comeBack();
    // No code was made, so the read on focus turns the switch off again.
    await waitFor(() => expect(codeSwitch).toHaveProperty('checked', false));
  }
});
