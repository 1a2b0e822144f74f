// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { NavigationService } from '@/navigation/NavigationService';
import type { Account } from '@/server/operations/models';
import { appAC, graphAPIAC } from '@/store/actionCreatorIndex';
import { renderInApp } from '@/testing/renderScreen';
import { stateWith } from '@/testing/stateWith';
import { FullScreenNotification, NoticeDialog } from '.';

it('closes what it lies over before it leads to the top-up', async () => {
  const steps: unknown[] = [];
  NavigationService.setContainer({
    dispatch: ({ type, ...step }) => steps.push('name' in step && step.name),
  });
  renderInApp(<NoticeDialog type="blockEdit" isVisible onRequestClose={() => steps.push('closed')} />);
  fireEvent.click(await screen.findByRole('button', { name: 'Пополнить' }));
  expect(steps).toEqual(['closed']);
  await waitFor(() => expect(steps).toEqual(['closed', 'PayMasterInit']));
});

it('closes at a press beside the card, not at one on it', async () => {
  const close = vi.fn();
  const { container } = renderInApp(<FullScreenNotification type="baseATS" onRequestClose={close} />);
  fireEvent.click(screen.getByText('Требуется «Базовая» версия ZEDI'));
  expect(close).not.toHaveBeenCalled();
  fireEvent.click(container.querySelector('[aria-hidden="true"][tabindex="-1"]') as Element);
  expect(close).toHaveBeenCalledOnce();
});

it('reads whether it still holds, and closes when somebody has paid meanwhile', () => {
  const close = vi.fn();
  const account = { isInsufficientFunds: true } as Account;
  const { dispatch, getActions } = renderInApp(
    <NoticeDialog type="blockInsufficientFundsMembers" isVisible onRequestClose={close} />,
    { state: stateWith({ account }) },
  );
  expect(getActions()).toContainEqual(appAC.sheetInFront(['account', 'productInfo']));
  expect(close).not.toHaveBeenCalled();
  dispatch(graphAPIAC.graphAPISuccess({ account: { ...account, isInsufficientFunds: false } }));
  expect(close).toHaveBeenCalledOnce();
});
