import { fireEvent, screen } from '@testing-library/react';

/** What a user does, by the names that a screen reader tells. */
export const press = (name: string | RegExp, role = 'button') =>
  fireEvent.click(screen.getByRole(role, { name }));

export const type = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value } });
