import { createOperator } from '../operator/operator';
import { createRandom, seedOf } from '../operator/random';
import { type Named, toDestination } from '../wander/byName';
import { type DeviceOptions, type DrawnDevice, play } from '../wander/play';
import type { Sight } from '../wander/sight';
import { getBuild, type Platform } from './build';
import { createClock } from './clock';
import { loadLayout } from './layout';
import { type Phone, startPhone } from './phone';
import { drawPicture } from './picture';
import { visible } from './screen';
import { lookAt, navigationOf, type Seen, targetOf } from './sight';

/** The first screens ignore presses for a while. */
const START_UP = 3500;
const DOUBLE_TAP = 120;
/**
 * All pages behind the exchange's settings open under one key. The navigation library takes the next one for the
 * one that was swiped away, and does no more than say so.
 */
const REOPENED = /was removed natively but didn't get removed from JS state/;

/** The application's own script on a small phone, with an operator and a time of its own. */
export async function openPhoneDevice(
  platform: Platform,
  { height, weather, seed, isTestBuild }: DeviceOptions,
): Promise<DrawnDevice> {
  const clock = createClock();
  const operator = createOperator({
    now: () => new Date(clock.today()),
    wait: clock.wait,
    faults: weather,
  });
  const build = getBuild(platform);
  const layout = await loadLayout(platform, { width: 320, height });
  const errors: string[] = [];
  const onRejection = (error: unknown) => errors.push(String((error as Error)?.stack ?? error));
  process.on('unhandledRejection', onRejection);

  let hasLeft = false;
  const start = async (earlier?: Phone) => {
    const phone = startPhone({
      build,
      layout,
      operator,
      clock,
      random: createRandom(seedOf(seed, clock.now())).next,
      earlier,
      isTestBuild,
      note: (text) => {
        if (text === 'the application is left') hasLeft = true;
      },
      onError: (text) => {
        if (!REOPENED.test(text)) errors.push(text);
      },
    });
    await clock.pass(START_UP);
    return phone;
  };
  let phone = await start();
  let seen: Seen = lookAt(phone);
  let seenAt = clock.now();
  const look = async (): Promise<Sight> => {
    // Nothing changes while the time stands still.
    if (seenAt !== clock.now()) seen = lookAt(phone);
    seenAt = clock.now();
    return seen.sight;
  };

  const restart = async () => {
    phone.end();
    phone = await start(phone);
  };

  /** From the left edge, as an iPhone's user leaves a screen that has no button for it. */
  const swipeBack = () => {
    const stack = visible(phone.views).findLast(
      ({ name, children }) => name === 'RNSScreenStack' && children.length > 1,
    );
    const screen = stack?.children.at(-1);
    if (screen && screen.props.gestureEnabled !== false)
      phone.send(screen, 'topDismissed', { dismissCount: 1 });
  };

  return {
    errors,
    look,
    pass: clock.pass,
    isWaiting: () => phone.isLoading(),
    press: async (control, times = 1) => {
      targetOf(control).press();
      for (let more = 1; more < times; more++) {
        await clock.pass(DOUBLE_TAP);
        // Whatever lies there by now.
        lookAt(phone).pressAt(control.x, control.y);
      }
      await clock.pass(DOUBLE_TAP);
    },
    type: async (control, text) => {
      const { view } = targetOf(control);
      if (!view) return;
      phone.touch(view);
      phone.focus(view);
      await clock.pass(DOUBLE_TAP);
      const typed = text
        .replace(/\n$/, '')
        .slice(0, Number(view.props.maxLength ?? Number.POSITIVE_INFINITY));
      phone.fill(view, typed);
      await clock.pass(DOUBLE_TAP);
      if (text.endsWith('\n')) phone.send(view, 'topSubmitEditing', { text: typed });
    },
    scroll: async (distance) => seen.scroll(distance),
    back: async () => {
      const question = phone.dialogs.at(-1);
      if (question) return question.buttons.at(-1)?.press();
      if (platform === 'android') {
        phone.emit('hardwareBackPress');
        await clock.pass(100);
        if (hasLeft) await restart();
        hasLeft = false;
        return;
      }
      // A sheet is pulled down, which VoiceOver does with a gesture of its own.
      const dialog = visible(phone.views).findLast(({ props }) => props.role === 'dialog');
      const button = (await look()).controls.findLast(({ name, isOff }) => name === 'Назад' && !isOff);
      if (dialog) phone.send(dialog, 'topAccessibilityEscape', {});
      else if (button) targetOf(button).press();
      else {
        // What is seen above a tall player closes it.
        seen.pressAt(160, 10);
        swipeBack();
      }
    },
    openByName: async (screen) => {
      const { method, given } = toDestination(screen);
      navigationOf(phone.views)?.[method](...given);
    },
    restart,
    takePicture: async (path) => {
      await drawPicture(phone, path);
    },
    close: async () => {
      phone.end();
      process.off('unhandledRejection', onRejection);
    },
  };
}

/** Walks at random through the application on a phone. */
export const wander = (platform: Platform, seed: number, options: { length?: number; begin?: Named } = {}) =>
  play(seed, { open: (device) => openPhoneDevice(platform, device), name: platform, ...options });
