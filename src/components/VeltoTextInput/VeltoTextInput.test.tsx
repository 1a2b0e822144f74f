// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { describe, expect, it, vi } from 'vitest';
import { getPhoneNumberFormatted } from '@/texts/format';
import { VeltoTextInput, type VeltoTextInputProps } from '.';

/**
 * Plays the form: what the field hands to `onChangeText` comes back as its value. The `value` prop
 * is only the first state, so rerendering with another one changes nothing.
 */
function Field({ value: first, ...props }: VeltoTextInputProps) {
  const [value, setValue] = useState(first);
  return <VeltoTextInput {...props} value={value} onChangeText={setValue} />;
}

/**
 * Masks inside the change handler, so the state holds the masked text. The cut at 16 leaves room
 * for exactly "+7 900 123-45-67".
 */
function Phone() {
  const [value, setValue] = useState('');
  const change = (text: string) => setValue(getPhoneNumberFormatted(text, true).slice(0, 16));
  return <VeltoTextInput title="Телефон" value={value} onChangeText={change} />;
}

/**
 * Looks the input up by its accessible name, so a field whose title no longer names its input
 * fails here too.
 */
const getInput = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name });

// A no-break space joins groups just as a plain one does, but only before three digits: "12 345
// 678" is one number, while "12 34" ends at 12. The 23 digits would lose precision if they ever
// passed through a Number.
it.each([
  ['007', '7'],
  ['12.5', '12'],
  [' -3 мин', '-3'],
  ['0', '0'],
  ['99999999999999999999999', '99999999999999999999999'],
  ['abc', ''],
  ['9\u00a0101,70 ₽', '9101'],
  ['12 345 678 руб.', '12345678'],
  ['12 34', '12'],
])('reads "%s" as the whole number "%s"', (typed, value) => {
  render(<Field title="Время" value="5" intOnly />);
  fireEvent.change(getInput('Время'), { target: { value: typed } });
  expect(getInput('Время').value).toBe(value);
});

// Each key is added to what the input shows by then. "1500," reads as "1500", and 5 and 0 put
// after that would make "150050", so the digits behind the comma have to be dropped as well.
it('adds no fraction to the whole number that it is typed after', () => {
  render(<Field title="Сумма" value="1" intOnly />);
  const input = getInput('Сумма');
  for (const key of '500,50') fireEvent.change(input, { target: { value: input.value + key } });
  expect(input.value).toBe('1500');
});

// The four changes go into the same input, so each meets the value that the last one left. After
// "9101" the field is full: "59101" is one digit too many and is ignored, while "2 202,50"
// replaces the number. Cutting to four characters before reading would turn it into "2 20".
it('cuts a pasted number only once it is read, and ignores a digit too many', () => {
  render(<Field title="Сумма" value="12" intOnly maxLength={4} />);
  const input = getInput('Сумма');
  const change = (value: string) => {
    fireEvent.change(input, { target: { value } });
    return input.value;
  };
  expect(['9 101,70 ₽', '59101', '2 202,50', '12345'].map(change)).toEqual(['9101', '9101', '2202', '1234']);
});

// A single line gets "й" as one letter and plain spaces for the no-break space, the tab and the
// wide space. The multiline field keeps its tabs and line breaks and loses only the soft hyphen.
it.each([
  ['Имя', { title: 'Имя' }, 'Серге\u0438\u0306\u00a0Цой\tсклад\u20032', 'Сергей Цой склад 2'],
  ['Вопрос', { title: 'Вопрос', multiline: true }, 'Ан\u00adна:\t101\nИлья:\t106', 'Анна:\t101\nИлья:\t106'],
  // Still being put together by a keyboard.
  ['Имя', { title: 'Имя' }, 'ni\u2006hao, e\u0301', 'ni\u2006hao, e\u0301'],
])('takes a copied text as if it had been typed: %s', (name, props, copied, value) => {
  render(<Field {...props} />);
  fireEvent.change(getInput(name), { target: { value: copied } });
  expect(getInput(name).value).toBe(value);
});

// Only the marks go; the text between them stays.
it('shows a found value without its marks', () => {
  render(<Field title="Имя" value="%Mark%Анна%Mark% Соколова" />);
  expect(getInput('Имя').value).toBe('Анна Соколова');
});

// The bar stands for the caret. In the first row a 5 is typed after the 9: the mask regroups the
// digits, and the caret stays behind that 5. In the second the refused "x" leaves the caret behind
// the 9.
it.each([
  ['+7 95|00 123', '+7 95|0 012-3'],
  ['+7 9x|00 123', '+7 9|00 123'],
  ['+7 9005| 123-45-67', '+7 900 5|12-34-56'],
  ['+7|900 12', '+7 |900 12', 'deleteContentForward'],
  ['+7 900\u00a0|12', '+7 900 |12'],
])('turns "%s" into "%s" without losing the caret', async (typed, shown, inputType = 'insertText') => {
  render(<Phone />);
  const input = getInput('Телефон');
  input.focus();
  // The bar's index is also the caret's place once the bar is removed, since the text before it
  // stays the same.
  const caret = typed.indexOf('|');
  fireEvent.input(input, { target: { value: typed.replace('|', ''), selectionEnd: caret }, inputType });
  // Lets work that the input event put into the microtask queue finish before the caret is read.
  await Promise.resolve();
  const { value, selectionEnd } = input;
  expect(`${value.slice(0, selectionEnd ?? 0)}|${value.slice(selectionEnd ?? 0)}`).toBe(shown);
});

// "Офис" has four letters, so 4 is the place behind the last one.
it('is typed on at the end of a longer text when it opens with the caret', () => {
  render(<VeltoTextInput autoFocus multiline title="Комментарий" value="Офис" />);
  expect(document.activeElement).toBe(getInput('Комментарий'));
  expect(getInput('Комментарий').selectionStart).toBe(4);
});

// Mounting the input anew when the row's layout changes would drop the focus to the body.
it('keeps the focus when a suffix appears beside the typed text', () => {
  render(<Field title="Время" append="сек" />);
  getInput('Время').focus();
  fireEvent.change(getInput('Время'), { target: { value: '3' } });
  expect(screen.getByText('сек')).toBeTruthy();
  expect(document.activeElement).toBe(getInput('Время'));
});

// Nothing blurs the input here but its own removal. Exactly one call is expected: a missing one
// would leave the form waiting, a second would judge the value twice.
it('gives up the focus when it becomes a read-only row', () => {
  const onBlur = vi.fn();
  const { rerender } = render(<VeltoTextInput title="Имя" onBlur={onBlur} />);
  getInput('Имя').focus();
  rerender(<VeltoTextInput title="Имя" onBlur={onBlur} editable={false} />);
  expect(onBlur).toHaveBeenCalledTimes(1);
});

// The third field isn't disabled itself: its button is, because it has no `onTouchablePress`.
it('takes no press and no focus while disabled', () => {
  const press = vi.fn();
  render(
    <>
      <VeltoTextInput disabled isTouchable editable={false} title="Роль" onTouchablePress={press} />
      <VeltoTextInput disabled title="Имя" />
      <VeltoTextInput isTouchable editable={false} value="Нечего открыть" />
    </>,
  );
  expect(screen.getByRole('button', { name: 'Нечего открыть' })).toHaveProperty('disabled', true);
  fireEvent.click(screen.getByRole('button', { name: /Роль/ }));
  expect(press).not.toHaveBeenCalled();
  expect(getInput('Имя').readOnly).toBe(true);
});

// `secureTextEntry={false}` is a password made visible, so these attributes must not depend on the
// prop being true.
it('keeps the keyboard from correcting and learning a password, also one that is shown', () => {
  render(<Field title="Пароль" value="zerede" secureTextEntry={false} />);
  const { attributes } = getInput('Пароль');
  expect(attributes.getNamedItem('autocorrect')?.value).toBe('off');
  expect(attributes.getNamedItem('spellcheck')?.value).toBe('false');
});

/**
 * Unlike `Phone`, this keeps the unmasked text that the field reports and masks it while
 * rendering. `onJudge` gets the value of the render its handler belongs to, so a completed number
 * reaches it only after another render.
 */
function Mobile({ first, onJudge }: { first: string; onJudge: (value: string) => void }) {
  const [value, setValue] = useState(first);
  return (
    <VeltoTextInput
      title="Мобильный"
      keyboardType="phone-pad"
      value={getPhoneNumberFormatted(value, true)}
      onChangeText={setValue}
      onBlur={() => onJudge(value)}
      onSubmitEditing={() => onJudge(value)}
    />
  );
}

describe('a mobile number without its 7', () => {
  const start = (first = '') => {
    const onJudge = vi.fn();
    render(<Mobile first={first} onJudge={onJudge} />);
    const input = getInput('Мобильный');
    input.focus();
    return { input, onJudge };
  };
  // Adds one key at a time to the masked text, as a keyboard does, so the mask runs between the
  // keys.
  const type = (input: HTMLInputElement, keys: string) => {
    for (const key of keys) fireEvent.change(input, { target: { value: input.value + key } });
  };

  // Only the first row lacks just its 7. The second has a plus of the user's own, the third has
  // twelve digits, and the fourth doesn't begin with 9, so leaving the field changes none of them.
  it.each([
    ['916 123-45-67', '+7 916 123-45-67'],
    ['+9607712345', '+9 607 712-34-5'],
    ['998901234567', '+9 989 012-34-56 7'],
    ['495 123-45-67', '+4 951 234-56-7'],
  ])('%s is left as %s', (keys, left) => {
    const { input } = start();
    type(input, keys);
    // The 7 must not come while keys are still being typed: ten digits may be the start of a
    // longer number.
    expect(input.value).not.toBe('+7 916 123-45-67');
    fireEvent.blur(input);
    expect(input.value).toBe(left);
  });

  it.each([
    ['left', (input: HTMLInputElement) => fireEvent.blur(input)],
    ['sent by the return key', (input: HTMLInputElement) => fireEvent.keyDown(input, { key: 'Enter' })],
  ])('is judged as a whole one when it is %s', async (_, end) => {
    const { input, onJudge } = start();
    fireEvent.change(input, { target: { value: '(916) 123-45-67' } });
    end(input);
    // After completing a number the field calls the handler from a timeout, so the call can't be
    // expected at once.
    await vi.waitFor(() => expect(onJudge).toHaveBeenCalledWith('+79161234567'));
  });

  // No change event comes before the blur, so the number counts as untouched and its 9 stays where
  // the mask puts the country.
  it('stays as it is stored until somebody changes it', () => {
    const { input } = start('9161234567');
    fireEvent.blur(input);
    expect(input.value).toBe('+9 161 234-56-7');
  });
});
