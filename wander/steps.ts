/*
 * Turns what is on the screen into the next steps of a walk. A step is only a description and a
 * deferred action, so the caller can note it down before it touches the device. The way in is
 * fixed by the route and is empty where no rule fits; the walker then asks the wanderer, which
 * draws from the random source it shares with the walk. Adding, dropping or reordering a draw
 * therefore changes the path of a seed.
 */
import type { Random } from '../operator/random';
import type { Control, Device, Sight } from './sight';
import { fittingText, textFor } from './typing';

/** One thing that a user does. */
export interface Step {
  told: string;
  act: (device: Device) => Promise<void>;
}

const press = (control: Control, times = 1): Step => ({
  told: `press ${control.role} "${control.name}"${times > 1 ? ' twice' : ''}`,
  act: (device) => device.press(control, times),
});
const type = (field: Control, text: string): Step => ({
  told: `type ${JSON.stringify(text)} into "${field.name}"`,
  act: (device) => device.type(field, text),
});
const scroll = (distance: number): Step => ({
  told: `scroll by ${distance}`,
  act: (device) => device.scroll(distance),
});
const LEADS_ON =
  /^(Далее|Войти|Отправить|Сохранить|Готово|Выбрать|Создать|Добавить|Подключить|Оплатить|Пополнить|Восстановить)/;
/** Types what each field asks for and goes on, as somebody who wants to get through. */
const fillIn: Step = {
  told: 'fill in all fields and go on',
  act: async (device) => {
    // Each name is filled once, which ends the loop even if typing brings up new fields. Of two
    // fields with the same name only the first is filled.
    const filled = new Set<string>();
    for (;;) {
      const { controls } = await device.look();
      const field = controls.find(({ isField, isOff, name }) => isField && !isOff && !filled.has(name));
      if (!field) break;
      filled.add(field.name);
      await device.type(field, fittingText(field.name));
    }
    await device.pass(300);
    const { controls } = await device.look();
    // The last match wins: with "Добавить" above "Сохранить", the latter is pressed. The look is
    // repeated because typing may have enabled the button.
    const next = controls.findLast(({ name, isField, isOff }) => !isField && !isOff && LEADS_ON.test(name));
    if (next) await device.press(next);
  },
};
const back: Step = { told: 'back', act: (device) => device.back() };
const restart: Step = { told: 'restart', act: (device) => device.restart() };

/** What leads from the first screen into the application, screen by screen. */
export function findWayIn({ route, controls }: Sight, login?: string): Step[] {
  const on = (name: RegExp, then: (control: Control) => Step) => {
    const control = controls.find((other) => name.test(other.name));
    return control ? [then(control)] : [];
  };
  switch (route) {
    case 'Welcome':
      return on(login ? /^Войти$/ : /^Регистрация$/, press);
    case 'SignUpWelcome':
      return on(/^Подключить/, press);
    case 'SignUpInit':
    case 'Verification':
      return [fillIn];
    case 'Auth':
      if (!login) return [];
      // Both controls come from the same sight. The password goes last because its "\n" is the
      // return key.
      return [
        ...on(/^Лицевой счет/, (field) => type(field, login)),
        ...on(/^Пароль$/, (field) => type(field, 'demo\n')),
      ];
    case 'VerificationTwoFa':
      // The pattern fits any control with a name, so it merely asks whether there is one.
      return on(/./, () => type(controls.find(({ isField }) => isField) ?? controls[0], '12345\n'));
    case 'CreateShortCodeLogin':
      return on(/^Пропустить$/, press);
    default:
      return [];
  }
}

const LEADS_AWAY = /^(Назад|Закрыть|Отмена|Отменить)$/;

/** Chooses steps by chance. What was not pressed yet comes first: else a walk would go to and fro between tabs. */
export class Wanderer {
  private readonly known = new Set<string>();
  /** Some look at everything, others follow each way to its end. */
  private readonly isThorough: boolean;

  constructor(private readonly random: Random) {
    this.isThorough = random.chance(0.5);
  }

  choose({ route, controls }: Sight): Step {
    const { random, known } = this;
    const possible = controls.filter(({ isOff }) => !isOff);
    // One draw is split into ranges: 1% restart, 4% back, 10% scroll; 0.07, say, scrolls.
    const kind = random.next();
    if (kind < 0.01) return restart;
    if (kind < 0.05) return back;
    if (kind < 0.15 || !possible.length) return scroll(random.pick([300, 600, 2000, -600]));
    const isForm = possible.some(({ isField }) => isField);
    if (isForm && random.chance(0.2)) return fillIn;
    // The same name on another route counts as new.
    const keyOf = ({ name }: Control) => `${route} ${name}`;
    const fresh = possible.filter((control) => !known.has(keyOf(control)));
    const onward = fresh.filter(({ role, name }) => role !== 'tab' && !LEADS_AWAY.test(name));
    const preferred = this.isThorough && onward.length ? onward : fresh;
    // In one case of five even known controls may be drawn, so a walk can repeat itself.
    const control = random.pick(preferred.length && random.chance(0.8) ? preferred : possible);
    known.add(keyOf(control));
    if (control.isField) return type(control, textFor(control.name, random));
    return press(control, random.chance(0.05) ? 2 : 1);
  }
}
