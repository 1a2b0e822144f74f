// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import type { CallRecRule } from '@/server/operations/models';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { type Call, followCall } from '../../operator/followCall';
import type { ProductState } from '../../operator/model';
import { CallRecordEmployee } from './RecordingRules/CallRecordEmployee';
import { CallRecordSettings } from './RecordingRules/CallRecordSettings';

type App = Awaited<ReturnType<typeof startTestStore>>;

interface Change {
  name: string;
  login: string;
  place?: number;
  /** What others have set before. */
  found?: (product: ProductState) => void;
  /** What somebody does on the screens. */
  make: (app: App, product: ProductState) => Promise<unknown>;
  /** What the page tells him then. */
  says?: string | RegExp;
  save?: () => Promise<unknown>;
  call: Omit<Call, 'at'> & { at?: Date };
  /** The phones and addresses that it reaches one after the other. */
  reaches?: readonly string[];
  isRecorded?: boolean;
}

const wednesdayNoon = new Date(2026, 8, 16, 12);
const nothingRecorded = 'Разговоры записываться не будут';

const press = (name: string | RegExp) =>
  fireEvent.click(screen.getAllByRole('button', { name }).at(-1) as HTMLElement);
const choose = (field: RegExp, row: string | RegExp) => {
  press(field);
  press(row);
};

const openRecording = async ({ store }: App) => {
  const view = renderScreen(CallRecordSettings, { store });
  await screen.findByText('Режим записи');
  return view;
};
const saveRecording = async () => {
  press('Сохранить');
  await screen.findByText('Настройки успешно сохранены');
};
const editRule = async ({ store }: App, rule: object) => {
  const { navigated, unmount } = renderScreen(CallRecordEmployee, {
    store,
    params: { rule: { ...rule } as CallRecRule },
  });
  fireEvent.change(screen.getByPlaceholderText('Комментарий...'), { target: { value: 'Руководитель' } });
  press('Сохранить');
  await waitFor(() => expect(navigated).toHaveLength(1));
  unmount();
};

const office = { to: '74951112201' };
const director = { to: '101' };

const changes: readonly Change[] = [
  {
    name: 'a comment on a recording rule that is off',
    login: 'recording',
    place: 1,
    found: ({ recording: { rules } }) => {
      rules[0].active = false;
      rules[2].active = false;
    },
    make: (app, { recording: { rules } }) => editRule(app, rules[0]),
    call: director,
    isRecorded: false,
  },
  {
    name: 'a comment on a recording rule for a phone that is gone',
    login: 'recording',
    place: 1,
    found: ({ recording }) => {
      recording.rules = [{ ...recording.rules[0], member_number_id: 1 }];
    },
    make: async (app, { recording: { rules } }) => {
      await editRule(app, rules[0]);
      await openRecording(app);
      fireEvent.click(await screen.findByRole('button', { name: 'Анна Соколова' }));
      await screen.findByText('Не выбрано');
    },
    says: nothingRecorded,
    call: director,
    isRecorded: false,
  },
  {
    name: 'recording by rules of which none is on',
    login: 'recording',
    found: ({ recording }) => {
      recording.rules = recording.rules.filter(({ active }) => !active);
    },
    make: async (app) => {
      await openRecording(app);
      choose(/^Режим записи/, 'Записывать по правилам');
    },
    says: nothingRecorded,
    save: saveRecording,
    call: director,
    isRecorded: false,
  },
  {
    name: 'a recording rule that is switched on again',
    login: 'recording',
    place: 1,
    found: ({ recording }) => {
      recording.rules = [{ ...recording.rules[0], active: false }];
    },
    make: async (app, { recording: { rules } }) => {
      await openRecording(app);
      await screen.findByText(nothingRecorded);
      fireEvent.click(await screen.findByRole('switch', { name: 'Анна Соколова' }));
      await waitFor(() => expect(rules[0].active).toBe(true));
      expect(screen.queryByText(nothingRecorded)).toBeNull();
    },
    call: director,
    isRecorded: true,
  },
  {
    name: 'recording of everything without a tariff',
    login: 'recording',
    found: ({ recording }) => {
      recording.mode = 'manual';
    },
    make: async (app) => {
      await openRecording(app);
      choose(/^Режим записи/, 'Записывать все звонки');
      choose(/^Тарификация/, /^Отключить/);
      press('Готово');
    },
    says: nothingRecorded,
    save: saveRecording,
    call: office,
    isRecorded: false,
  },
  {
    name: 'a way of recording that was chosen and not saved',
    login: 'recording',
    make: async (app) => {
      const { navigated } = await openRecording(app);
      choose(/^Режим записи/, 'Ничего не записывать');
      press('Назад');
      expect(navigated).toEqual([]);
    },
    says: /Несохраненные изменения будут удалены/,
    call: office,
    isRecorded: true,
  },
];

it.each(changes)('a call goes where the page says after $name', async (change) => {
  const { login, place = 0, found, make, says, save, call, reaches, isRecorded } = change;
  const app = await startTestStore();
  await app.signIn(login);
  const { id } = app.operator.account(login).profile.products[place];
  const product = app.operator.account(login).product(id);
  found?.(product);
  await app.chooseProduct(place);
  await make(app, product);
  if (says) await screen.findByText(says);
  await save?.();

  const stops = followCall(product, { at: wednesdayNoon, ...call });
  if (reaches) expect(stops.map((stop) => stop.place)).toEqual(reaches);
  if (isRecorded !== undefined) expect(stops.some((stop) => stop.isRecorded)).toBe(isRecorded);
});
