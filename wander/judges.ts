import type { Device, Sight } from './sight';

/** What is wrong with a screen at first sight. */
export function judgeSight({ route, controls, overflow }: Sight): string | undefined {
  const nameless = controls.find(({ name }) => !name);
  if (nameless) return `${route}: a ${nameless.role} without a name at ${nameless.x}, ${nameless.y}`;
  if (overflow > 0) return `${route}: scrolls sideways by ${overflow}`;
}

/** Longer than any animation and any pause between two questions to a server. */
const LONGEST_PAUSE = 20_000;

/** The count of numbers there keeps its spinner when its answer was lost. */
const TURNING_ON = 'ATSSettings';

/** Follows a screen that shows nothing yet until it does, or until nothing is left that it could wait for. */
export async function judgeLoading(device: Device, sight: Sight): Promise<string | undefined> {
  let idle = 0;
  if (sight.route === TURNING_ON && !sight.isEmpty) return;
  for (let now = sight; now.isTurning || now.isEmpty; now = await device.look()) {
    if (device.isWaiting()) return;
    if (idle >= LONGEST_PAUSE) {
      return `${now.route}: ${now.isEmpty ? 'is empty' : 'still turns after every answer has come'}`;
    }
    await device.pass(1000);
    idle += 1000;
  }
}

/** Nothing lies behind them. */
const FIRST_SCREENS = ['Start', 'Welcome', 'UpdateVersion'];
/** The steps of the sign-up that begin something new: they have no way back. */
const ONLY_ONWARD = ['SignUpTariff', 'Passport', 'Address', 'Congratulations', 'Contracts'];
const WAY_OUT =
  /^(Назад|Закрыть|Отмена|Отменить|Готово|Пропустить|Начать использовать|Продолжить|Придумать код заново|Использовать пароль|Ок)$/;

/** Behind the message of one failure the same may come of the next. */
const MESSAGE_READ = 'Ок';
const MOST_MESSAGES = 5;

function findExits({ controls }: Sight) {
  const usable = controls.filter(({ isOff }) => !isOff);
  // The tabs of the application come last, and the last of them is seldom the one that is open.
  const tabs = usable.filter(({ role }) => role === 'tab').reverse();
  return [...usable.filter(({ name }) => WAY_OUT.test(name)), ...tabs].slice(0, 3);
}

/** The connection may be lost again while it is sought, but not for ever. */
const LONGEST_LOSS = 60_000;
async function reconnect(device: Device) {
  for (let passed = 0; passed < LONGEST_LOSS; passed += 1000) {
    const button = (await device.look()).controls.find(({ name }) => name === 'Подключиться снова');
    if (!button) return;
    if (!button.isOff) await device.press(button);
    await device.pass(1000);
  }
}

/** Tries every way out of a screen. */
export async function judgeExit(device: Device): Promise<string | undefined> {
  // What the last step began comes to its end.
  await device.pass(1000);
  let sight = await device.look();
  if (!findExits(sight).length) {
    await device.scroll(2000);
    await device.pass(1000);
    await reconnect(device);
    sight = await device.look();
  }
  if ([...FIRST_SCREENS, ...ONLY_ONWARD].includes(sight.route)) return;
  const isLeft = async () => {
    await device.pass(1000);
    return (await device.look()).state !== sight.state;
  };
  for (const exit of findExits(sight)) {
    for (let times = 0; times < (exit.name === MESSAGE_READ ? MOST_MESSAGES : 1); times++) {
      await device.press(exit);
      if (await isLeft()) return;
    }
  }
  // Whoever has no connection doesn't get any further.
  await reconnect(device);
  if (await isLeft()) return;
  await device.back();
  // Some screens hold their user until an answer has come.
  if (!(await isLeft()) && !device.isWaiting()) return `${sight.route}: can't be left`;
}
