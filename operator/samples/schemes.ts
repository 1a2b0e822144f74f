import { product } from '../data/accounts';
import type { IvrNode } from '../model';
import { sample } from './sample';

const exchange = '422000001';

const step = (action: string, attributes: Record<string, unknown>, more: Partial<IvrNode> = {}): IvrNode => ({
  type: 'ACTION',
  action,
  schedule: null,
  attributes,
  items: null,
  ...more,
});
const block = (items: IvrNode[], schedule: IvrNode['schedule'] = null): IvrNode => ({
  type: 'PROCEDURE',
  action: null,
  schedule,
  attributes: null,
  items,
});
const greeting = step('play', { voice_id: 1, wait_greeting_end: false });
const voiceMail = step('voice_mail', { email: 'office@example.ru' });

export const schemes = sample({
  login: 'schemes',
  shows:
    'schemes that only the web cabinet edits, a block that never applies, forwards to people who left; no group yet',
  company: {
    id: 100220,
    status: 'ACTIVE',
    balance: 700,
    supportRequests: 0,
    products: [
      product(exchange, 'Схемы на любой случай', {
        members: 10,
        groups: 0,
        schemes: 6,
        schemeLimit: 7,
        calls: [0, 0, 0],
      }),
    ],
  },
  furnish: (company) => {
    const { schemes, members } = company.product(exchange);
    const weekends = { day: 'OFF', exact_day: null, from: '10:00', to: '16:00' };
    const named: [string, IvrNode[]][] = [
      [
        'Кому звонить, если никого нет на месте: все виды переадресации подряд',
        [
          block([
            greeting,
            step('dial', { target: 'member', fwd_target_id: Number(members[0].id) }),
            // Nobody has these ids.
            step('dial', { target: 'member', fwd_target_id: 1 }),
            step('dial', { target: 'acd', fwd_target_id: 1 }),
            step('dial', { target: 'number', fwd_number: '79035551000', timeout: 30 }),
            step('dial', { target: 'number', fwd_number: 'office@sip.example.ru', timeout: 20 }),
          ]),
        ],
      ],
      ['Пункты внутри приветствия', [block([{ ...greeting, items: [voiceMail] }])]],
      ['Выбор цифрой', [block([step('dial', {}, { condition: { type: 'DTMF', dtmf_key: '1' } })])]],
      ['Приветствие по тексту', [block([step('play', { text: 'Здравствуйте!', type: 'TTS' })])]],
      [
        'Блок без времени',
        [block([voiceMail], { from: null, to: null, rules: [] }), block([greeting, voiceMail])],
      ],
      ['Только по выходным', [block([greeting], { from: null, to: null, rules: [weekends] })]],
    ];
    named.forEach(([name, ivr], index) => {
      Object.assign(schemes[index], { name, ivr });
    });
  },
});
