// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { list } from '@/services/mainScreenWidgets';
import { employeesAC, productAC } from '@/store/actionCreatorIndex';
import { getProductId, getProducts } from '@/store/selectorIndex';
import { renderInApp } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { CallsFc } from './CallsFc';
import { GroupsWidget } from './GroupsWidget';
import { SchemesWidget } from './SchemesWidget';

const patient = { timeout: 10_000 };

it('offers to try again where the exchange’s services could not be read', async () => {
  const { store, operator, signIn, chooseProduct, dispatch, getState } = await startTestStore();
  await signIn();
  await chooseProduct();
  operator.faults.set({ on: 'product', answer: 503 });
  dispatch(productAC.setProduct(getProducts(getState())?.[1] ?? null));
  renderInApp(<SchemesWidget widget={list[7]} />, { store });
  const retry = await screen.findByRole('button', { name: /Попробовать снова/ }, patient);
  operator.faults.clear();
  fireEvent.click(retry);
  await screen.findByText('Основная схема', undefined, patient);
}, 30_000);

it('shows no totals of another period when the chosen one’s report fails', async () => {
  const { store, operator, signIn, chooseProduct } = await startTestStore();
  await signIn();
  await chooseProduct();
  renderInApp(<CallsFc />, { store });
  const getAccepted = () => screen.getByRole('button', { name: /Принятые/ }).textContent;
  await waitFor(() => expect(getAccepted()).toMatch(/\d/), patient);
  operator.faults.set({ on: 'callMonitoringRequest', answer: 503 });
  fireEvent.click(screen.getByRole('button', { name: /Сегодня/ }));
  fireEvent.click(await screen.findByText('Неделя'));
  await screen.findByRole('button', { name: /Попробовать снова/ }, patient);
  expect(getAccepted()).toBe('Принятые');
}, 30_000);

it('keeps the failure of the groups card whatever other screens read, until it is tried again', async () => {
  const { store, operator, signIn, chooseProduct, dispatch, getState, until } = await startTestStore();
  await signIn();
  await chooseProduct();
  operator.faults.set({ on: 'groupsPaginate', answer: 503 });
  renderInApp(<GroupsWidget widget={list[4]} />, { store });
  const retry = await screen.findByRole('button', { name: /Попробовать снова/ }, patient);
  operator.faults.clear();
  dispatch(employeesAC.getGroups({ productId: getProductId(getState()) ?? '', isList: true }));
  await until(({ graphAPI }) => graphAPI.data.groupsList.list.length > 0);
  fireEvent.click(retry);
  await screen.findByText('Продажи', undefined, patient);
}, 30_000);
