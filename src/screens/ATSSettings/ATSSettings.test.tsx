// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { type Account, IBlackWhiteListActive, type TariffInfo } from '@/server/operations/models';
import type { ServerData } from '@/server/operations/serverData';
import { graphAPIAC, productAC } from '@/store/actionCreatorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { stateWith } from '@/testing/stateWith';
import { ATSSettings } from './ATSSettings';

/**
 * The current tariff_id '2' is also among the available tariffs, so getTariffName finds its name
 * and the tariff row carries it as a subtitle.
 */
const tariffInfo: TariffInfo = {
  tariff_id: '2',
  can_show_tariff: true,
  can_switch_tariff: true,
  tariff_has_already_changed: false,
  available_tariffs: [{ tariff_id: '2', tariff_name: 'Поминутный' } as never],
};
/**
 * With these data every offer holds: there are funds, the service is active with the black list
 * on, and both plan and tariff may be shown. Each test changes only what it is about.
 */
const data: Partial<ServerData> = {
  account: { isInsufficientFunds: false } as Account,
  tariffInfo,
  planInfo: { can_show_plan: true } as never,
  productInfo: { 7: { services: [{ code: 'BW_LIST', status: 'ACTIVE' }] } } as never,
  blackWhiteListInfo: { active: IBlackWhiteListActive.black } as never,
};
/**
 * The changes replace whole entries, not fields within them: a case that gives an account gives
 * all of it. The product's id '7' matches the key in productInfo, where the service is listed.
 */
const open = (changes: Partial<ServerData> = {}) => {
  const state = stateWith({ ...data, ...changes });
  return renderScreen(ATSSettings, {
    state: { ...state, product: { ...state.product, product: { id: '7' } as never } },
  });
};
/**
 * Title and subtitle run together without a space in textContent, hence 'Тариф на
 * связьПоминутный'.
 */
const getRows = () => screen.getAllByRole('button').map(({ textContent }) => textContent);

it.each<[string, Partial<ServerData>, string[]]>([
  ['all', {}, ['Черный список', 'Версия продукта', 'Тариф на связьПоминутный']],
  ['nothing that costs money without funds', { account: { isInsufficientFunds: true } as Account }, []],
  ['nothing before the account is known', { account: undefined }, []],
  [
    'no black list while the white one is on',
    { blackWhiteListInfo: { active: IBlackWhiteListActive.white } as never },
    ['Версия продукта', 'Тариф на связьПоминутный'],
  ],
  [
    'the black list to those who can still buy it',
    { productInfo: {} as never, blackWhiteListInfo: undefined, planInfo: undefined, tariffInfo: undefined },
    ['Черный список'],
  ],
])('offers %s', (_, changes, offered) => {
  open(changes);
  expect(getRows().filter((text) => /Черный|Версия|Тариф/.test(text ?? ''))).toEqual(offered);
});

// The second answer withdraws the plan, yet the row stays, since useOnceTrue remembers the first
// one.
it('keeps the plans within reach once they were shown', () => {
  const { dispatch } = open();
  dispatch(graphAPIAC.graphAPISuccess({ planInfo: { can_show_plan: false } } as never));
  expect(getRows()).toContain('Версия продукта');
});

// A refusal leads to the result screen with its reason, anything else to the list of tariffs. The
// key is the same in all cases.
it.each<[Partial<TariffInfo>, object]>([
  [{}, { name: 'AvailableTariffList' }],
  [{ can_switch_tariff: false }, { name: 'TariffChangeResult', params: { type: 'denied' } }],
  [{ tariff_has_already_changed: true }, { name: 'TariffChangeResult', params: { type: 'monthly' } }],
])('leads from the tariff, given %j, to %j', (changes, destination) => {
  const { navigated } = open({ tariffInfo: { ...tariffInfo, ...changes } });
  fireEvent.click(screen.getByText('Тариф на связь'));
  expect(navigated).toEqual([expect.objectContaining({ ...destination, key: 'ATSSettings' })]);
});

it('counts the lines anew whenever it comes to the front, and those of a newly chosen exchange', () => {
  const { leave, comeBack, dispatch, getActions } = open();
  const asked = () =>
    getActions().flatMap((action) => (action.type === 'LoadIncomeLinesStart' ? [action.payload] : []));
  expect(asked()).toEqual([{ productId: '7', screen: 'ConnectedNumbers' }]);

  // A new product loads at once while the screen is in front. Product '9' is chosen behind another
  // screen, so the count stays at two until the return asks for it.
  dispatch(productAC.setProduct({ id: '8' } as never));
  expect(asked()).toHaveLength(2);
  leave();
  dispatch(productAC.setProduct({ id: '9' } as never));
  expect(asked()).toHaveLength(2);
  comeBack();
  expect(asked().map((payload) => (payload as { productId: string }).productId)).toEqual(['7', '8', '9']);
});
