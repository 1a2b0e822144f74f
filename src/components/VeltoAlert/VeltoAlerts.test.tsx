// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Keyboard, type KeyboardEvent } from 'react-native';
import { expect, it, vi } from 'vitest';
import { pressBackButton } from '@/platform/presses/backButton.web';
import { alertAC, authAC } from '@/store/actionCreatorIndex';
import { getAlerts } from '@/store/selectorIndex';
import { renderInApp } from '@/testing/renderScreen';
import { VeltoBottomSheet } from '../VeltoBottomSheet';
import { EAlert } from '.';

// Both entries carry one id, so closing that id takes two of them out of the queue at once. The
// steps record the queue's length at each call, which fixes the order: the button's action, then
// the removal, then the report to the owner.
it('draws each entry of one id, and closes them together after the pressed button has acted', async () => {
  const steps: string[] = [];
  const { store, dispatch } = renderInApp();
  dispatch(alertAC.addAlert({ id: EAlert.prompt, title: 'Первый' }));
  dispatch(
    alertAC.addAlert({
      id: EAlert.prompt,
      title: 'Второй',
      buttons: [
        { title: 'Удалить', onPress: () => steps.push(`pressed with ${getAlerts(store.getState()).length}`) },
      ],
      // The state is read again inside the callback, so the number tells what is queued at that
      // very moment.
      onRequestClose: () => steps.push(`closed with ${getAlerts(store.getState()).length}`),
    }),
  );
  // The lower one is hidden from screen readers.
  expect(screen.getAllByRole('dialog', { hidden: true })).toHaveLength(2);

  // The press is answered synchronously; only the dialogs' disappearance has to be waited for.
  fireEvent.click(screen.getByRole('button', { name: 'Удалить' }));
  expect(steps).toEqual(['pressed with 2', 'closed with 0']);
  await waitFor(() => expect(screen.queryAllByRole('dialog')).toEqual([]));
});

it('gives the back button to the newest dialog, and to none behind the PIN', () => {
  // Only the titles whose own onRequestClose ran are collected, so a dialog that was passed over
  // leaves no trace here.
  const closed: string[] = [];
  const { dispatch } = renderInApp();
  for (const title of ['Нижний', 'Верхний']) {
    dispatch(alertAC.addAlert({ title, onRequestClose: () => closed.push(title) }));
  }
  dispatch(authAC.switchVerifyCode(true));
  // False means that nobody answered the press. The entries stay queued meanwhile, since the upper
  // one answers as soon as the PIN is gone.
  expect(pressBackButton()).toBe(false);
  expect(screen.queryByRole('dialog')).toBeNull();

  dispatch(authAC.switchVerifyCode(false));
  act(() => void pressBackButton());
  expect(closed).toEqual(['Верхний']);
});

it('opens a sheet for its own silent entry alone, and tells its owner once however it closes', () => {
  // Faked timers also hold Date.now still, so reports that follow one another in a step fall
  // within the sheet's 200 ms pause.
  vi.useFakeTimers();
  const onBack = vi.fn();
  const { dispatch } = renderInApp(
    <VeltoBottomSheet bottomSheetId={EAlert.historyPreview} title="Звонок" onBack={onBack} />,
  );
  const isOpen = () => screen.queryByRole('dialog', { name: 'Звонок' }) !== null;

  // The id matches, but without `silent` the entry is an ordinary dialog and must not open the
  // sheet.
  dispatch(alertAC.addAlert({ id: EAlert.historyPreview, title: 'Совпал номер' }));
  expect(isOpen()).toBe(false);

  dispatch(alertAC.addAlert({ id: EAlert.historyPreview, silent: true }));
  expect(isOpen()).toBe(true);
  dispatch(alertAC.closeAllAlerts());
  // Emptying the queue goes past the sheet's own controls, yet the owner hears of it with both
  // flags set.
  expect(onBack.mock.calls).toEqual([[true, true]]);

  vi.advanceTimersByTime(1000);
  // Now the owner closes the entry while it is being told. The sheet turns invisible and reports
  // again within the pause, so the count must go from 1 to 2 and not to 3.
  onBack.mockImplementation(() => dispatch(alertAC.closeAlert(EAlert.historyPreview)));
  dispatch(alertAC.addAlert({ id: EAlert.historyPreview, silent: true }));
  fireEvent.click(screen.getByRole('button', { name: 'Закрыть' }));
  expect(onBack).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});

it('makes room for the keyboard, below which the window keeps its size', async () => {
  // Spied on before anything is drawn, so that each listener registered later is found among the
  // recorded calls.
  const addListener = vi.spyOn(Keyboard, 'addListener');
  // As Android measures: from the screen's edge, and in the window from below the status bar.
  vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(800);
  // This rectangle ends at 800 - 24 = 776. Room worked out from it would be 776 - 500 = 276, while
  // the 300 expected below is the keyboard's full height.
  const inWindow = { left: 0, top: -24, width: 390, height: 800 } as DOMRect;
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockReturnValue(inWindow);
  renderInApp().dispatch(alertAC.addAlert({ title: 'Новое имя' }));
  const hasRoom = () => screen.getByRole('dialog').querySelector('[style*="padding-bottom: 300px"]') !== null;
  const send = (name: string) =>
    act(() => {
      const endCoordinates = { screenX: 0, screenY: 500, width: 390, height: 300 };
      // Calls the recorded listeners by event name, in place of a real keyboard.
      for (const [type, listener] of addListener.mock.calls) {
        if (type === name) listener({ endCoordinates } as KeyboardEvent);
      }
    });

  send('keyboardDidShow');
  await waitFor(() => expect(hasRoom()).toBe(true));
  send('keyboardDidHide');
  // Checked without waiting: the room has to be gone as soon as the event has been handled.
  expect(hasRoom()).toBe(false);
});

it('lets Enter press the only button of a dialog, and leaves a choice to the user', async () => {
  const { dispatch } = renderInApp();
  const press = () => {
    // Enter goes to the dialog itself and not to one of its buttons, so the dialog has to decide
    // what it means.
    screen.getByRole('dialog').focus();
    fireEvent.keyDown(screen.getByRole('dialog'), { key: 'Enter' });
  };
  dispatch(alertAC.addAlert({ title: 'Выйти?', buttons: [{ title: 'Да' }, { title: 'Нет' }] }));
  press();
  expect(screen.queryByText('Выйти?')).toBeTruthy();
  dispatch(alertAC.closeAllAlerts());
  // The old dialog must have left the page first, or getByRole could find two.
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());

  // No buttons are passed here, and Enter still has to close the dialog.
  dispatch(alertAC.addAlert({ title: 'Готово' }));
  press();
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});
