// @vitest-environment jsdom
import { fireEvent, screen, within } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { NavigationService } from '@/navigation/NavigationService';
import type { NavigationOperation } from '@/navigation/nextState';
import { openApplication, openURL } from '@/platform/links/links';
import type { CallHistoryEntry, CallLeg } from '@/server/operations/models';
import type { ServerData } from '@/server/operations/serverData';
import { formatCall } from '@/store/history/formatCall';
import { renderInApp } from '@/testing/renderScreen';
import { stateWith } from '@/testing/stateWith';
import { CallActionSheet, ContextCalls } from '.';

// vi.mock is hoisted above the imports, so the components already receive the replacement. The
// players under test would otherwise reach for real sound, and jsdom implements no playback.
vi.mock('@/platform/device/sound', () => import('@/testing/silentSound'));
// Spies let the tests read which link would have been opened. openURL stays async, so that code
// which waits for its promise still works.
vi.mock('@/platform/links/links', () => ({ openApplication: vi.fn(), openURL: vi.fn(async () => {}) }));

const service = (code: string) => ({ code, status: 1 });
/**
 * Filed under '7', the same id that ofProduct makes current. Called without codes, it gives a
 * known product that has no services, which is not the same as product info that is absent.
 */
const productInfo = (...codes: string[]) => ({ '7': { id: '7', services: codes.map(service) } }) as never;
const ofProduct = (data: Partial<ServerData>) =>
  stateWith(data, { product: { product: { id: '7' } } as never });

/**
 * Sends a raw entry through the real formatCall, so the components get the derived fields they
 * read. The defaults describe an answered incoming call of 60 seconds, and `more` overrides them.
 */
const makeCall = (more: Partial<CallHistoryEntry>) =>
  formatCall({
    context_id: '1',
    context_type: 'INCOMING',
    icon_type: 'green_down',
    context_start_time: '2026-05-04 10:20:30',
    external_number: '79161234567',
    external_number_desc: '+7 (916) 123-45-67',
    talk_duration: 60,
    ...more,
  } as CallHistoryEntry);

const leg = (info: string, more: Partial<CallLeg> = {}): CallLeg => ({
  call_abonent_info: info,
  call_status_desc: 'Принял вызов',
  talk_duration: 60,
  ...more,
});

it('draws a conference under one title, and offers each recording once', () => {
  // Five legs carry a recording but hold three ids between them: 11 is shared by the two in the
  // conference, 12 by the group and its second member, and 13 belongs to the transferred leg.
  // Hence three play buttons. Four legs other than the group have talk time, which gives the four
  // durations.
  const call = makeCall({
    context_calls: [
      leg('Анна', { conference_id: '5', call_record_blob_id: '11' }),
      leg('Борис', { conference_id: '5', call_record_blob_id: '11' }),
      leg('Продажи', {
        call_type: 'group',
        call_record_blob_id: '12',
        members: [
          leg('Вера', { talk_duration: 0, call_end_reason: { description: 'Абонент занят' } }),
          leg('Глеб', { call_record_blob_id: '12' }),
        ],
      }),
      leg('Дина', { BlindTransfer: true, call_record_blob_id: '13' }),
    ],
  });
  renderInApp(<ContextCalls call={call} productId="7" />);

  expect(screen.getAllByText('Аудиоконференция')).toHaveLength(1);
  expect(screen.getAllByText('Участник')).toHaveLength(2);
  expect(screen.getAllByRole('button', { name: 'Слушать' })).toHaveLength(3);
  expect(screen.getByText('Абонент занят')).toBeTruthy();
  expect(screen.getByText('Переведён на сотрудника')).toBeTruthy();
  // The group's own talk time says nothing; those of the others do.
  expect(screen.getAllByText('00:01:00')).toHaveLength(4);
});

const talked = makeCall({ context_calls: [leg('Анна 101')] });
/**
 * Incoming by default, and with the red icon and no talk time it meets the condition of a missed
 * call.
 */
const missed = makeCall({
  icon_type: 'red_down' as never,
  talk_duration: 0,
  internal_number_desc: 'Пропущенный Анна 101',
});
const withGroups = { groups: [{ id: '1' }] as never };
const speech = (state: object) => ({ getSpeechToTextServiceState: { speechAnltService: state } as never });

// The columns are the rest of the test's name, the call, the product id, the server data and the
// expected title, where null means no offer. The row with '8' differs from the one that gets the
// call back offer in nothing but the product id.
it.each([
  ['speech analytics for what is recorded', talked, '7', speech({ CALL_REC: true }), 'Речевая аналитика'],
  [
    'nothing to who has it',
    talked,
    '7',
    speech({ CALL_REC: true, SPEECH_ANLT_PAY1: { status: true } }),
    null,
  ],
  ['an automatic call back for a missed call', missed, '7', withGroups, 'Автоматический перезвон'],
  ['none without groups', missed, '7', {}, null],
  [
    'none to who has it',
    missed,
    '7',
    { ...withGroups, productInfo: productInfo('GROUP_AUTO_CALLBACK') },
    null,
  ],
  ['nothing for a call of another exchange', missed, '8', withGroups, null],
])('offers %s', (_, call, productId, data, title) => {
  // The row's data is spread last, so that it can replace the default product info, as the row
  // with GROUP_AUTO_CALLBACK does.
  const state = ofProduct({ productInfo: productInfo(), ...data });
  renderInApp(<ContextCalls call={call} productId={productId} />, { state });
  // Rows without a title look for the common button of the offers, so an unexpected offer of
  // another kind fails them too.
  if (title) expect(screen.getByText(title)).toBeTruthy();
  else expect(screen.queryByRole('button', { name: /Подробнее/ })).toBeNull();
});

/**
 * Supplies what the optional rows depend on: the BW_LIST service, an active black list and the
 * enabled callback service. Without numbers the list is active but empty, so blocking can still be
 * offered.
 */
const blackList = (...numbers: string[]) => ({
  productInfo: productInfo('BW_LIST'),
  blackWhiteListInfo: {
    active: 'black',
    black: { objectNumbers: Object.fromEntries(numbers.map((number) => [number, { number }])) },
  } as never,
  callbackServiceStatus: { callbackServiceStatus: 'ENABLED' } as const,
});

/**
 * Opens the sheet with a container that records navigation operations in `visited` instead of
 * carrying them out. `rows` is a function, so it reads the buttons at the moment it is called.
 */
function openMenu(call: Partial<CallHistoryEntry>, data: Partial<ServerData> = {}) {
  const visited: NavigationOperation[] = [];
  NavigationService.setContainer({ dispatch: (operation) => visited.push(operation) });
  const close = vi.fn();
  renderInApp(<CallActionSheet call={makeCall(call)} visible onRequestClose={close} />, {
    state: ofProduct(data),
  });
  const dialog = within(screen.getByRole('dialog'));
  return {
    visited,
    close,
    dialog,
    rows: () => dialog.getAllByRole('button').map(({ textContent }) => textContent),
    press: (title: string) => fireEvent.click(dialog.getByText(title)),
  };
}

// The number is given with a plus, spaces and hyphens, while the black list screen must receive
// bare digits.
it('offers for a number what the exchange has, and leads on with its digits', () => {
  const { rows, press, visited, close } = openMenu({ external_number: '+7 916 123-45-67' }, blackList());
  expect(rows()).toEqual([
    'Перезвонить через V.Parlon',
    'Перезвонить с мобильного',
    'Заказать обратный звонок',
    'Скопировать номер',
    'Заблокировать',
  ]);
  press('Заблокировать');
  // Exactly one close: the press itself must close the sheet, and must not do so twice.
  expect(close).toHaveBeenCalledOnce();
  expect(visited).toMatchObject([
    {
      name: 'AddNumberToBlackList',
      params: { action: 'create', blackListNumberType: 'tel', number: '79161234567' },
    },
  ]);
});

// Both spellings have to match the listed 79161234567: the one has brackets and a plus, the other
// starts with 8 in place of 7.
it.each(['+7 (916) 1234567', '89161234567'])('says that %s is black-listed', (external_number) => {
  const { rows, dialog } = openMenu({ external_number }, blackList('79161234567'));
  expect(dialog.getByText('Номер в черном списке')).toBeTruthy();
  expect(rows()).not.toContain('Заблокировать');
});

// Each row holds the number, its description and what is dialled. The 12 digits get a plus with
// either description, while the last row has 15 digits and would get one too if the pattern didn't
// exclude 810.
it.each([
  ['79161234567', 'Анна', '+7 916 123-45-67'],
  ['375291234567', '375291234567', '+375291234567'],
  ['375291234567', 'Анна', '+375291234567'],
  // With the prefix for calls abroad.
  ['810375291234567', '810375291234567', '810375291234567'],
])('dials %s, shown as %s, so that the call gets there', (external_number, external_number_desc, dialled) => {
  openMenu({ external_number, external_number_desc }).press('Перезвонить с мобильного');
  expect(openURL).toHaveBeenLastCalledWith(`tel:${dialled}`);
});

it('offers no phone call to a SIP address, and hands it to the messenger unharmed', () => {
  // Contains & and #, which have a meaning of their own in links and would cut the address short
  // if they weren't escaped.
  const address = 'a&b#c@sip.example.ru';
  const { rows, press } = openMenu({ external_number: address, external_number_desc: 'Анна' });
  // No server data is passed here, so the rows for calling back and blocking are missing as well,
  // and two remain.
  expect(rows()).toEqual(['Перезвонить через V.Parlon', 'Скопировать номер']);
  press('Перезвонить через V.Parlon');
  expect(openApplication).toHaveBeenCalledWith(
    'vparlon://call?callto=a%26b%23c%40sip.example.ru',
    expect.stringMatching(/^http/),
  );
});
