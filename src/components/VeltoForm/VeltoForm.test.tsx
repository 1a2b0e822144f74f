// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EInputAdditionalType, VeltoForm, type VeltoFormField, type VeltoFormProps } from '.';

// A field is judged 150 ms after it loses the focus; with fake timers the tests step over that
// delay.
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Both last ids contain `optional`, the word by which `hasGaps` lets a key off until it is ticked.
 * The hint needs it too: it is registered like a field but never holds a value.
 */
const fields: VeltoFormField[] = [
  { id: 'name', title: 'Имя', required: true, errorText: 'Укажите имя' },
  {
    id: 'code',
    title: 'Код',
    getPattern: (text) => text.toUpperCase(),
    minLength: 3,
    errorText: 'Короткий код',
  },
  {
    id: 'optionalMail',
    type: EInputAdditionalType.optionalInputWithCheckbox,
    checkboxText: 'На почту',
    title: 'Почта',
  },
  { id: 'optionalHint', type: EInputAdditionalType.inputHint, text: 'Подсказка' },
];

/**
 * `redraw` puts its changes over the props of the start, not over those of an earlier redraw, and
 * keeps the form's state and the same `onSuccess` mock.
 */
const start = (props: Partial<VeltoFormProps<object>> = {}) => {
  const onSuccess = vi.fn();
  const draw = (changed?: Partial<VeltoFormProps<object>>) => (
    <VeltoForm list={fields} submitTitle="Готово" onSuccess={onSuccess} {...props} {...changed} />
  );
  const { rerender } = render(draw());
  return { onSuccess, redraw: (changed: Partial<VeltoFormProps<object>>) => rerender(draw(changed)) };
};

const getInput = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name });
const type = (name: string, value: string) => fireEvent.change(getInput(name), { target: { value } });
const leave = (name: string) => {
  fireEvent.blur(getInput(name));
  act(() => vi.advanceTimersByTime(500));
};
const submit = () => fireEvent.click(screen.getByRole('button', { name: 'Готово' }));
const isReady = () => !screen.getByRole<HTMLButtonElement>('button', { name: 'Готово' }).disabled;

it('judges a field when it is left and all of them on submit, and hands over masked values', () => {
  const { onSuccess } = start();
  submit();
  expect(screen.queryByText('Укажите имя')).toBeTruthy();
  expect(document.activeElement).toBe(getInput('Имя'));
  // The code is empty and not required, so its least length isn't asked.
  expect(screen.queryByText('Короткий код')).toBeNull();
  expect(isReady()).toBe(false);

  // Typing clears the error and so frees the button; two blanks still count as missing.
  type('Имя', '  ');
  submit();
  expect(screen.queryByText('Укажите имя')).toBeTruthy();
  type('Имя', 'Анна');
  expect(screen.queryByText('Укажите имя')).toBeNull();
  type('Код', 'ab');
  expect(getInput('Код').value).toBe('AB');
  leave('Код');
  expect(screen.queryByText('Короткий код')).toBeTruthy();
  submit();
  expect(onSuccess).not.toHaveBeenCalled();

  type('Код', 'abc');
  submit();
  expect(onSuccess).toHaveBeenCalledWith({ name: 'Анна', code: 'ABC' });
});

it('counts what the mask leaves of a pasted text, and takes no more into a full field', () => {
  start({
    list: [{ id: 'index', title: 'Индекс', maxLength: 6, getPattern: (text) => text.replace(/\D/g, '') }],
  });
  // Seven characters with the blank, six after the mask: cutting first would lose the last digit.
  type('Индекс', '190 000');
  expect(getInput('Индекс').value).toBe('190000');
  // The field is full from here on: one more digit is refused, while a whole pasted index replaces
  // the old one, also where the paste lands behind it.
  type('Индекс', '1905000');
  expect(getInput('Индекс').value).toBe('190000');
  type('Индекс', '344 002, Ростов');
  expect(getInput('Индекс').value).toBe('344002');
  type('Индекс', '344002620014');
  expect(getInput('Индекс').value).toBe('620014');
});

it('waits for every value that counts, an optional one only while ticked', () => {
  start({ defaultEmptySubmit: true });
  type('Имя', 'Анна');
  expect(isReady()).toBe(false);
  type('Код', 'abc');
  expect(isReady()).toBe(true);

  // Ticking makes the empty mail count, although no rule requires it.
  fireEvent.click(screen.getByRole('checkbox', { name: 'На почту' }));
  expect(isReady()).toBe(false);
  type('Почта', 'a@b.ru');
  expect(isReady()).toBe(true);
});

const pressReturn = () => {
  fireEvent.keyDown(document.activeElement ?? document.body, { key: 'Enter' });
  act(() => vi.advanceTimersByTime(500));
};

it('keeps the keyboard until a valid form is sent', () => {
  const chosen = { id: 'kind', title: 'Тема', type: EInputAdditionalType.inputWithNavigation };
  const { onSuccess } = start({ list: [fields[0], chosen, fields[1]] });
  getInput('Имя').focus();
  // The focus skips the chosen field between the two, which has no caret.
  pressReturn();
  expect(document.activeElement).toBe(getInput('Код'));
  type('Код', 'ab');
  type('Имя', 'Анна');
  // The code is the last field, so the return key submits; two letters are too few, and the focus
  // stays with it.
  pressReturn();
  expect(document.activeElement).toBe(getInput('Код'));
  type('Код', 'abc');
  pressReturn();
  expect(onSuccess).toHaveBeenCalledTimes(1);
  expect(document.activeElement).toBe(document.body);
});

it('sends nothing again by the return key while an answer is awaited', () => {
  const { onSuccess, redraw } = start({ list: fields.slice(0, 1) });
  type('Имя', 'Анна');
  getInput('Имя').focus();
  pressReturn();
  redraw({ isLoading: true });
  // The first submit closed the keyboard, so the field needs the focus again before the key can
  // reach it.
  getInput('Имя').focus();
  pressReturn();
  expect(onSuccess).toHaveBeenCalledTimes(1);
});

it('stores the declared values while it is read-only, shows no errors and takes no keys', () => {
  const { onSuccess, redraw } = start();
  submit();
  // The hint gets a value too, yet it must not turn up among those handed over.
  redraw({ isDisabled: true, list: fields.map((field) => ({ ...field, value: 'abc' })) });
  expect(screen.queryByText('Укажите имя')).toBeNull();
  // A tick would store '1' under the checkbox's own key and show up in the values below.
  fireEvent.keyDown(screen.getByRole('checkbox', { name: 'На почту' }), { key: ' ' });
  submit();
  expect(onSuccess).toHaveBeenCalledWith({ name: 'abc', code: 'ABC', optionalMail: 'abc' });
});
