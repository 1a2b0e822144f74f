/*
 * Tests how call schemes are written for the server. Each test passes blocks through
 * `addIVRSchemeQuery` and compares what can be read back from the printed document. They cover the
 * defaults filled in for a step, the values that must survive a save, and the difference between
 * an empty schedule and none.
 */
import { expect, test } from 'vitest';
import { argumentsOf } from '@/testing/argumentsOf';
import { ETimetableDays } from '@/texts/enumIndex';
import { addIVRSchemeQuery } from './ivr';
import { EIVRSchemeAction, EIVRSchemeTarget, type IVRSchemeItem, type TimetableSchedule } from './models';

/**
 * Wraps the steps and the schedule into a scheme of one block and returns only its `ivr` argument,
 * which is why the expected values are lists of one.
 */
const blocks = (schedule: TimetableSchedule | null, items: IVRSchemeItem[] = []) =>
  argumentsOf(addIVRSchemeQuery({ productId: '1', name: 'Схема', data: [{ schedule, items }] })).ivr;

// Seven steps go in and six come out: the first has no attributes at all and is dropped, while the
// second has them and gets the defaults.
test('a step is written with the attributes of its kind, an unconfigured one not at all', () => {
  const { play, dial, voice_mail, fax } = EIVRSchemeAction;
  const items: IVRSchemeItem[] = [
    { action: play },
    { action: play, attributes: { wait_greeting_end: false } },
    { action: play, attributes: { wait_greeting_end: true, voice_id: 3 } },
    { action: voice_mail, attributes: { email: null } },
    { action: fax, attributes: { email: '' } },
    { action: dial, attributes: { target: EIVRSchemeTarget.acd, fwd_target_id: 8 } },
    { action: dial, attributes: { target: EIVRSchemeTarget.number, fwd_number: '7912', timeout: 30 } },
  ];
  const melody = { play_trigger: 'ALWAYS', type: 'STORAGE' };
  // False for `wait_greeting_end` is left out, not written. The null address of the voice mail
  // leaves its step without attributes, but the empty one of the fax is sent, because it is a
  // string.
  expect(blocks(null, items)).toEqual([
    {
      type: 'PROCEDURE',
      items: [
        { type: 'ACTION', action: 'play', attributes: melody },
        { type: 'ACTION', action: 'play', attributes: { ...melody, wait_greeting_end: true, voice_id: 3 } },
        { type: 'ACTION', action: 'voice_mail' },
        { type: 'ACTION', action: 'fax', attributes: { email: '' } },
        {
          type: 'ACTION',
          action: 'dial',
          attributes: { target: 'acd', fwd_target_id: 8, mbr_strategy: 'DEF_NUMBER' },
        },
        { type: 'ACTION', action: 'dial', attributes: { target: 'number', fwd_number: '7912', timeout: 30 } },
      ],
    },
  ]);
});

// `OTHER` and `ONCE` differ from the defaults `DEF_NUMBER` and `ALWAYS`, so the test fails if a
// default is ever written over a value already set.
test('what the web cabinet has set for a step is not lost', () => {
  const attributes = {
    target: EIVRSchemeTarget.member,
    fwd_target_id: 8,
    mbr_strategy: 'OTHER',
    timeout: 20,
  };
  const melody = { play_trigger: 'ONCE', type: 'STORAGE', voice_id: 3 };
  const items = [
    { action: EIVRSchemeAction.dial, attributes },
    { action: EIVRSchemeAction.play, attributes: melody },
  ];
  expect(blocks(null, items)).toMatchObject([{ items: [{ attributes }, { attributes: melody }] }]);
});

// The two bounds are written differently, one with a `T` and seconds and one with a space and
// without them, and neither may be reformatted. A rule without an exact day gets an explicit null.
test('a schedule goes as it stands', () => {
  const hours = { from: '09:00:00', to: '18:00:00' };
  const schedule = {
    from: '2024-01-01T00:00:00',
    to: '2024-12-31 23:59',
    rules: [
      { day: ETimetableDays.work, ...hours },
      { day: ETimetableDays.direct, exact_day: '2024-05-09', ...hours },
    ],
  };
  expect(blocks(schedule)).toEqual([
    {
      type: 'PROCEDURE',
      schedule: {
        from: '2024-01-01T00:00:00',
        to: '2024-12-31 23:59',
        rules: [
          { day: 'WORK', exact_day: null, ...hours },
          { day: 'DIRECT', exact_day: '2024-05-09', ...hours },
        ],
      },
      items: [],
    },
  ]);
  // Without its empty schedule the block would take the calls of any other time.
  expect(blocks({ rules: [] })).toEqual([{ type: 'PROCEDURE', schedule: { rules: [] }, items: [] }]);
  // No schedule is not the same as an empty one: with null the key is missing altogether.
  expect(blocks(null)).toEqual([{ type: 'PROCEDURE', items: [] }]);
});
