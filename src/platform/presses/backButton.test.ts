// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';
import { showAlert } from '../dialogs/dialogs';
import { addBackButtonHandler, answerBackButton, offerBackSteps } from './backButton';
import { pressBackButton, watchFrameEntries } from './backButton.web';

/** As the button does: one entry down, with nothing pressed on the page. */
const pressBack = async () => {
  // Listens before going back, because the history moves later and not within the call.
  const arrival = new Promise((resolve) => window.addEventListener('popstate', resolve, { once: true }));
  window.history.back();
  await arrival;
  // A press that was dealt with adds missing entries in a timer of its own; this later timer lets
  // that one run first.
  await new Promise((resolve) => setTimeout(resolve));
};

it('turns the browser’s back button into steps back, and lets it leave the page after the last one', async () => {
  let steps = 0;
  const showSteps = (count: number) => {
    steps = count;
    offerBackSteps(steps);
  };
  const stepBack = vi.fn(() => {
    if (steps === 0) return false;
    showSteps(steps - 1);
    return true;
  });
  answerBackButton(stepBack);
  // The first call marks the present entry as 0 and adds entry 1; the next adds entry 2.
  showSteps(1);
  showSteps(2);

  const closeDialog = vi.fn(() => {
    removeDialog();
    return true;
  });
  // An open dialog counts as one more step, so the history now reaches entry 3.
  const removeDialog = addBackButtonHandler(closeDialog);
  await pressBack();
  expect(closeDialog).toHaveBeenCalledOnce();
  expect(stepBack).not.toHaveBeenCalled();

  const added = vi.spyOn(window.history, 'pushState');
  // From entry 2 the presses lead to 1 and 0, and the steps fall with them: nothing is missing, so
  // nothing may be added.
  await pressBack();
  await pressBack();
  expect(steps).toBe(0);
  expect(added).not.toHaveBeenCalled();

  // Leaves entry 1 in the history although no step is left to take.
  showSteps(1);
  showSteps(0);
  const leave = vi.spyOn(window.history, 'go').mockImplementation(() => {});
  await pressBack();
  expect(leave).toHaveBeenCalledWith(-1);
});

it('passes over what a frame has left in the history', async () => {
  const stepBack = vi.fn(() => true);
  answerBackButton(stepBack);
  offerBackSteps(5);
  // Takes the history's length now, so that the three entries added below are counted as the
  // frame's.
  const leaveFrame = watchFrameEntries();
  // What a page within the frame does by each of its links.
  for (let link = 0; link < 3; link++) window.history.pushState(window.history.state, '');
  leaveFrame();
  // Leaving takes one timer without delay and then one of 200 ms, during which no popstate is
  // answered; 300 ms outlasts both.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(stepBack).not.toHaveBeenCalled();

  // Read before the press, since going back may change the state.
  const held = window.history.state.backSteps;
  await pressBack();
  expect(stepBack).toHaveBeenCalledOnce();
  expect(held).toBe(5);
});

it('takes a link behind the "#" for no step back', async () => {
  const stepBack = vi.fn(() => true);
  answerBackButton(stepBack);
  offerBackSteps(6);
  const arrival = new Promise((resolve) => window.addEventListener('hashchange', resolve, { once: true }));
  // This makes an entry with no state. It gets the current number instead of being taken for a
  // press, and hashchange comes after that popstate.
  window.location.hash = '#payment';
  await arrival;
  expect(stepBack).not.toHaveBeenCalled();
  expect(window.location.hash).toBe('#payment');
});

it('stays with a system dialog, and closes only one that needs no answer', () => {
  const stepBack = vi.fn(() => true);
  answerBackButton(stepBack);
  const countDialogs = () => document.querySelectorAll('dialog').length;
  showAlert({ title: 'Удалить?' });
  showAlert({ title: 'Откуда взять фото?', isCancelable: true });
  // The newer dialog is asked first and may be cancelled, so one of the two goes.
  pressBackButton();
  expect(countDialogs()).toBe(1);
  // The remaining dialog stays open but still uses up the press, so stepBack hears nothing.
  pressBackButton();
  expect(countDialogs()).toBe(1);
  expect(stepBack).not.toHaveBeenCalled();

  document.querySelector<HTMLElement>('dialog button')?.click();
  pressBackButton();
  expect(stepBack).toHaveBeenCalledOnce();
});
