import type { Platform } from './build';
import type { Clock } from './clock';
import type { NativeModules, Opening, Phone, Push } from './phone';
import { find, isField, isOff, isSwitch, linksOf, matches, textsOf, visible, type Wanted } from './screen';
import type { View } from './view';

const PATIENCE = 20_000;
/** So long after its start the application ignores presses on its tabs. */
const TABS_REST = 3100;
/** A step has ended when nothing changes for so long. */
const REST = 100;
/** No sheet takes longer to open; a toast would be gone when it has ended. */
const LONGEST_MOVE = 500;

/** What a user does and sees. A name is a test id, a spoken name, a placeholder or a text. */
export interface Steps {
  platform: Platform;
  /** Waits for a view of that name and presses it; turns a switch; answers a system dialog; follows a link of a web page. */
  press: (name: Wanted) => Promise<void>;
  /** Types into a field key by key, in place of what it holds. A final "\n" is the return key. */
  type: (name: Wanted, text: string) => Promise<void>;
  /** Opens the date or time of that name, and chooses one so many minutes later. */
  pickLater: (name: Wanted, minutes: number) => Promise<void>;
  /** Touches the uppermost view that fits. */
  touch: (fits: (view: View) => boolean) => Promise<void>;
  /** Android's back button; on iOS the button "Назад" of the screen. */
  back: () => Promise<void>;
  /** Waits until the screen shows a text, and gives it back. */
  text: (wanted: Wanted) => Promise<string>;
  /** Waits until the screen no longer shows a text. */
  gone: (text: Wanted) => Promise<void>;
  /** Draws the screen, when somebody looks: `npm run phone`. */
  picture: (name: string) => Promise<void>;
  /** Begins a phone call, or ends it. An iPhone plays nothing meanwhile. */
  call: (isGoingOn: boolean) => void;
  /** Goes to another application for so many minutes, and comes back by a tap on the push that has come meanwhile. */
  leave: (minutes: number, push?: Push) => Promise<void>;
  /**
   * Goes to the list of applications, ends this one there and starts it anew, with what the phone has kept: by its
   * icon, a push or a link.
   */
  restart: (opening?: Opening) => Promise<void>;
  /** Taps a push that comes while the application is in front. */
  openPush: (push: Push) => Promise<void>;
  /** From the welcome screen to the home screen, past the offer of a PIN code. */
  signIn: (login?: string) => Promise<void>;
}

/** A way through the application that every phone must be able to go. */
export type Journey = (steps: Steps) => Promise<void>;

export interface JourneyFile {
  default: Journey;
  /** What this phone has and others haven't, such as a fingerprint sensor. */
  modules?: NativeModules;
  /** With the entries for testers. */
  isTestBuild?: boolean;
}

interface Watcher {
  clock: Clock;
  start: (earlier?: Phone, opening?: Opening) => Phone;
  draw?: (phone: Phone, name: string) => Promise<void>;
  print?: (text: string) => void;
}

/** Goes a journey on a phone that `start` starts, and ends the phone. */
export async function go(journey: Journey, platform: Platform, { clock, start, draw, print }: Watcher) {
  let phone = start();

  const until = async <T>(get: () => T | undefined, missing: string): Promise<T> => {
    const end = clock.now() + PATIENCE;
    for (;;) {
      const got = get();
      if (got) return got;
      if (clock.now() > end) throw new Error(`${missing}. The screen shows: ${textsOf(phone).join(' | ')}`);
      await clock.pass(20);
    }
  };
  const findText = (wanted: Wanted) => textsOf(phone).find((text) => matches(text, wanted));
  const findField = (name: Wanted) => until(() => find(phone, name, isField), `There is no field "${name}"`);

  /** Some screens never rest. */
  const settle = async () => {
    const end = clock.now() + 2000;
    await clock.pass(REST);
    while (clock.now() < end && (phone.isLoading() || clock.now() - phone.lastChange < REST))
      await clock.pass(20);
  };
  const show = async (step: string) => {
    await settle();
    print?.(`${step}: ${textsOf(phone).join(' | ')}`);
  };

  const goAway = async () => {
    phone.emit('appStateDidChange', { app_state: 'background' });
    await clock.pass(100);
  };

  const steps: Steps = {
    platform,
    press: async (name) => {
      const findButton = () => {
        const links = visible(phone.views).flatMap((view) => linksOf(phone, view));
        const buttons = phone.dialogs.at(-1)?.buttons ?? links;
        return buttons.find(({ text }) => matches(text, name));
      };
      const findView = () => {
        const view = find(phone, name);
        return view && !isOff(phone, view) ? view : undefined;
      };
      const target = await until(() => findButton() ?? findView(), `There is no "${name}" to press`);
      if ('press' in target) target.press();
      else if (isSwitch(target)) phone.turn(target);
      else phone.touch(target);
      await show(`press ${name}`);
    },
    type: async (name, text) => {
      phone.focus(await findField(name));
      let content = '';
      for (const key of text.replace(/\n$/, '')) {
        phone.fill(await findField(name), content + key);
        await clock.pass(20);
        // A mask may have added something.
        const field = find(phone, name, isField);
        content = (field && phone.contentOf(field)) ?? content + key;
      }
      if (text.endsWith('\n')) phone.send(await findField(name), 'topSubmitEditing', { text: content });
      await show(`type ${name}`);
    },
    pickLater: async (name, minutes) => {
      phone.dateShift = minutes * 60_000;
      await steps.press(name);
      if (platform === 'ios') {
        const isWheel = (view: View) => view.name === 'RNDateTimePicker';
        const wheel = await until(() => visible(phone.views).find(isWheel), 'There is no wheel with dates');
        phone.send(wheel, 'topChange', { timestamp: Number(wheel.props.date) + phone.dateShift });
        await steps.press('Готово');
      }
      phone.dateShift = 0;
    },
    touch: async (fits) => {
      phone.touch(await until(() => visible(phone.views).reverse().find(fits), `No view fits ${fits}`));
      await show('touch');
    },
    back: async () => {
      if (platform === 'ios') return steps.press('Назад');
      phone.emit('hardwareBackPress');
      await show('back');
    },
    text: (wanted) => until(() => findText(wanted), `There is no text "${wanted}"`),
    gone: async (wanted) => {
      await until(() => findText(wanted) === undefined, `The text "${wanted}" stays`);
    },
    picture: async (name) => {
      if (!draw) return;
      await settle();
      const end = clock.now() + LONGEST_MOVE;
      while (phone.isMoving() && clock.now() < end) await clock.pass(20);
      await draw(phone, name);
    },
    call: (isGoingOn) => {
      phone.isCalling = isGoingOn;
    },
    leave: async (minutes, push) => {
      await goAway();
      phone.passTime(minutes * 60_000);
      if (push) {
        phone.receivePush(push, false);
        phone.tapNotice();
      }
      phone.emit('appStateDidChange', { app_state: 'active' });
      await show(`leave for ${minutes} min`);
    },
    restart: async (opening) => {
      await goAway();
      phone.end();
      phone = start(phone, opening);
      await clock.pass(TABS_REST);
      await show('restart');
    },
    openPush: async (push) => {
      await settle();
      phone.receivePush(push, true);
      await settle();
      phone.tapNotice();
      await show('open push');
    },
    signIn: async (login = 'demo') => {
      await steps.press('GoToLogin');
      await steps.type('LoginField', login);
      await steps.type('PasswordField', 'demo');
      await steps.press('LoginSuccessBtn');
      await steps.press('Пропустить');
      await steps.text('Остаток на счете');
    },
  };

  try {
    await clock.pass(TABS_REST);
    await journey(steps);
  } catch (error) {
    await draw?.(phone, 'failed');
    throw error;
  } finally {
    phone.end();
  }
}
