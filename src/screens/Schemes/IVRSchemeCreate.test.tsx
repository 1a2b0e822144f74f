// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import type { FwdSchema } from '@/server/operations/models';
import { Device } from '@/services/Device';
import { graphAPIAC } from '@/store/actionCreatorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { stateWith } from '@/testing/stateWith';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';
import { IVRSchemeCreate } from './IVRSchemeCreate';

/**
 * The count of schemes stays at three in these tests, so the limit alone decides whether there is
 * room.
 */
const schemes: FwdSchema[] = ['1', '2', '3'].map((id) => ({ id, name: id }));
const open = (
  limit: number | null,
  params?: { goBackToInitialConfigurationStep: InitialConfigurationSteps },
) => {
  const state = stateWith({ fwdSchemas: schemes });
  // The cast lets a product with just these two fields stand for a full one.
  const product = { id: '7', limit_quantity_fwd_schemas: limit } as never;
  return renderScreen<'IVRSchemeCreate' | 'IVRSchemeCreateSwipeDisabled'>(IVRSchemeCreate, {
    state: { ...state, product: { ...state.product, product } },
    params,
  });
};

// The limit is reached when the count equals it: 3 of 3 is full, 3 of 4 leaves room, and null
// means that there is no limit.
it.each([
  [3, false],
  [4, true],
  [null, true],
])('with three schemes and room for %s there is a form: %s', (limit, hasForm) => {
  open(limit);
  // The form and the offer are both looked for, so a screen that shows neither or both fails the
  // case.
  expect(Boolean(screen.queryByLabelText('Название схемы'))).toBe(hasForm);
  expect(Boolean(screen.queryByRole('button', { name: 'Перейти' }))).toBe(!hasForm);
});

it('shows the form to whoever comes back with a larger plan, and keeps it when the new scheme takes the last room', () => {
  const { dispatch } = open(3);
  // Gives product 7 another limit in the store while the screen stays mounted.
  const setLimit = (limit: number | null) =>
    dispatch(
      graphAPIAC.graphAPISuccess({
        account: { products: [{ id: '7', limit_quantity_fwd_schemas: limit }] },
      } as never),
    );
  setLimit(4);
  expect(screen.getByLabelText('Название схемы')).toBeTruthy();
  // Lowering the limit to 3 has the same effect as a fourth scheme under a limit of 4: the count
  // reaches the limit, and the form must not give way to the offer.
  setLimit(3);
  expect(screen.getByLabelText('Название схемы')).toBeTruthy();
});

it('goes back to its step of the wizard, but asks first', () => {
  const { navigated } = open(null, { goBackToInitialConfigurationStep: InitialConfigurationSteps.step5 });
  fireEvent.change(screen.getByLabelText('Название схемы'), { target: { value: 'Новая' } });
  fireEvent.click(screen.getByRole('button', { name: 'Назад' }));
  // Back alone must not navigate; the question has to be answered first.
  expect(navigated).toEqual([]);
  fireEvent.click(screen.getByRole('button', { name: 'Выйти' }));
  // An unfinished departure leads to step4, which the screen names as its own step to
  // useFirstStep, and not to the step5 of the parameters.
  expect(navigated).toEqual([
    expect.objectContaining({ name: 'InitialConfiguration', params: { step: 'step4' } }),
  ]);
});

it('shows none of the kinds of steps as chosen on an iPhone', () => {
  // The rows with plain buttons are drawn only when the device is not Android.
  vi.spyOn(Device, 'isAndroid', 'get').mockReturnValue(false);
  open(null);
  fireEvent.click(screen.getAllByRole('button', { name: 'Добавить пункт' })[0]);
  // Null means the attribute is absent. A value of false would still present the row as a toggle
  // that is off.
  expect(screen.getByRole('button', { name: 'Прием факса' }).getAttribute('aria-pressed')).toBeNull();
});

it('marks the steps that lack their choice, and leads the keyboard to the first', async () => {
  // jsdom does no layout and reports no rectangles; one entry makes the elements look visible to
  // code that checks this.
  vi.spyOn(Element.prototype, 'getClientRects').mockReturnValue([{}] as never);
  open(null);
  // The create button is disabled without a name, so the name is filled in and only the steps are
  // left incomplete.
  fireEvent.change(screen.getByLabelText('Название схемы'), { target: { value: 'Новая' } });
  fireEvent.click(screen.getAllByRole('button', { name: 'Создать' })[0]);
  const refused = screen.getAllByRole('button').filter((button) => button.hasAttribute('aria-invalid'));
  // With a single refused step, the check that focus goes to the first would prove little.
  expect(refused.length).toBeGreaterThan(1);
  await vi.waitFor(() => expect(document.activeElement).toBe(refused[0]));
});
