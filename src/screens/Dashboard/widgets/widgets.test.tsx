// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { ILoaderName, Loader, updateEmployeeLoader } from '@/server/loaders';
import { list } from '@/services/mainScreenWidgets';
import {
  businessAnalyticsAC,
  employeesAC,
  filtersAC,
  historyAC,
  productAC,
} from '@/store/actionCreatorIndex';
import { setSearchPhrase } from '@/store/feature/employeesSlice';
import { readCallsCard } from '@/store/history/cards';
import {
  getEmployees,
  getGroupsList,
  getHistoryDataByWidget,
  getProductId,
  getProducts,
} from '@/store/selectorIndex';
import { renderInApp } from '@/testing/renderScreen';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames, TCallStatus } from '@/texts/enumIndex';
import { CallsFc } from './CallsFc';
import { GroupsWidget } from './GroupsWidget';
import { widgetsByTag } from './index';
import { SchemesWidget } from './SchemesWidget';

const patient = { timeout: 10_000 };
/** By then the slowest of the cards has asked. */
const LAST_CARD_MS = 8000;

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

it('reads the calls again once a group or an employee that they may name is called otherwise', async () => {
  const app = await startTestStore();
  const productId = await openProduct(app);
  app.dispatch(readCallsCard());
  await app.until(getHistoryDataByWidget);
  const sent = watchRequests(app);
  const isRead = (times: number) =>
    waitFor(() => expect(sent('callsHistoryRequest')).toHaveLength(times), patient);

  const [{ id: groupId, name }] = getGroupsList(app.getState());
  const loader = new Loader(ILoaderName.EditGroup);
  const settings = { name: 'Отдел продаж' };
  app.dispatch(employeesAC.editGroup({ productId, groupId, opened: { name }, settings, loader }));
  await isRead(1);

  const [oldMember] = getEmployees(app.getState());
  const member = { ...oldMember, extension: '777' };
  app.dispatch(employeesAC.updateEmployee({ member, oldMember, loader: updateEmployeeLoader }));
  await isRead(2);
}, 30_000);

it('reads a card once when its user comes back on another day', async () => {
  const app = await startTestStore();
  await openProduct(app);
  const sent = watchRequests(app);
  renderInApp(<CallsFc />, { store: app.store });
  await waitFor(() => expect(sent('callMonitoringRequest')).toHaveLength(1), patient);
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 86_400_000 });
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  await waitFor(() => expect(sent('callMonitoringRequest').length).toBeGreaterThan(1), patient);
  vi.useRealTimers();
  expect(sent('callMonitoringRequest')).toHaveLength(2);
});

it('asks for the same in every card whatever the other tabs search for and filter', async () => {
  const app = await startTestStore();
  const productId = await openProduct(app);
  const { History, WATSHistory, CallRecordList, VoiceMailList } = IHistoryScreensNames;
  const now = Date.now();
  vi.useFakeTimers({ now });
  const sent = watchRequests(app);
  const getSent = () => sent('.*Request|groupsPaginate|fwdSchemas');

  const getRequests = async () => {
    vi.setSystemTime(now);
    const { length } = getSent();
    const cards = list.map((widget) => {
      const Card = widgetsByTag[widget.tag];
      return Card && <Card key={widget.tag} widget={widget} />;
    });
    const { unmount } = renderInApp(cards, { store: app.store });
    await act(() => vi.advanceTimersByTimeAsync(LAST_CARD_MS));
    unmount();
    return getSent().slice(length).sort();
  };

  const before = await getRequests();
  const employees = ['100102'];
  const searchString = '7903';
  app.dispatch(setSearchPhrase('Анна'));
  for (const screen of [History, WATSHistory]) {
    app.dispatch(historyAC.setFilter({ screen, employees, searchString, statuses: [TCallStatus.INTERNAL] }));
  }
  for (const screen of [CallRecordList, VoiceMailList]) {
    const length = { durationMin: 60, durationMax: 120 };
    app.dispatch(filtersAC.setFilters({ screen, productId, memberIds: employees, searchString, ...length }));
  }
  app.dispatch(businessAnalyticsAC.setFilter({ group_ids: ['1'], numbers: ['1'], period: dateUnit.week }));
  await vi.advanceTimersByTimeAsync(LAST_CARD_MS);

  expect(before).toHaveLength(8);
  expect(await getRequests()).toEqual(before);
  vi.useRealTimers();
}, 30_000);
