import { expect, it, vi } from 'vitest';
import { ILoaderName, Loader } from '@/server/loaders';
import { type CallRecRule, EAutoAttendantAction, type Member } from '@/server/operations/models';
import {
  callRecRuleCreateQuery,
  callRecRuleUpdateQuery,
  createGroupQuery,
  editSettingsQueryOptions,
  memberChanges,
  setCallRecModeAllQuery,
  setCallRecSettingsQuery,
  setSpeechToTextServiceQueryOption,
  updateEmployeeQueryOption,
} from '@/server/operations/queryBuilderIndex';
import { argumentsOf } from '@/testing/argumentsOf';
import { layOverModeAll, layOverRule } from '../account/recordingChanges';
import { groupSettings } from '../employees/groupSettings';
import { UpSaleService } from '../product/UpSaleService';
import { toVoiceMailForm } from '../voiceMail/voiceMailForm';

type IsOn = (name: string) => boolean;
const isOff: IsOn = () => false;

const yesNo = (isOn: boolean) => (isOn ? 'yes' : 'no');
const directions = (isOn: IsOn) => ({
  incoming: isOn('incoming'),
  outgoing: isOn('outgoing'),
  internal: isOn('internal'),
});
const rule = (isOn: IsOn): CallRecRule => ({ id: 1, active: isOn('active'), ...directions(isOn) });
const modeAll = (isOn: IsOn) => ({ ...directions(isOn), exclude_members: [] });
const employee = (isOn: IsOn) =>
  ({
    numbers: [{ id: '1', is_active: isOn('is_active') }],
    auto_secretary: {
      rules: [
        {
          name: 'Правило 1',
          active: isOn('active'),
          call_incoming: isOn('call_incoming'),
          call_internal: isOn('call_internal'),
          execute: { action: EAutoAttendantAction.END_CALL },
        },
      ],
    },
  }) as unknown as Member;

/** The names under which something is on, at any depth. */
const namesOn = (value: object): string[] =>
  Object.entries(value).flatMap(([name, inner]) => {
    if (inner && typeof inner === 'object') return namesOn(inner);
    return inner === true || inner === 'yes' ? [name] : [];
  });

it.each<[record: string, switches: string[], save: (isOn: IsOn) => string]>([
  [
    'a new recording rule',
    ['active', 'incoming', 'outgoing', 'internal'],
    (isOn) => callRecRuleCreateQuery('1', rule(isOn)),
  ],
  [
    'a recording rule',
    ['active', 'incoming', 'outgoing', 'internal'],
    (isOn) => callRecRuleUpdateQuery('1', layOverRule(rule(isOff), rule(isOn), rule(isOff))),
  ],
  [
    'the recording of all',
    ['incoming', 'outgoing', 'internal'],
    (isOn) => setCallRecModeAllQuery('1', layOverModeAll(modeAll(isOff), modeAll(isOn), modeAll(isOff))),
  ],
  [
    'the settings of recordings',
    ['rec_on_demand', 'delete_noize', 'rec_multichannel'],
    (isOn) =>
      setCallRecSettingsQuery('1', {
        rec_on_demand: isOn('rec_on_demand'),
        delete_noize: isOn('delete_noize'),
        rec_multichannel: isOn('rec_multichannel'),
      }),
  ],
  [
    'a voice mail box',
    ['duplicate_to_mail', 'attach_transcript'],
    (isOn) =>
      editSettingsQueryOptions({
        product_id: '1',
        ...toVoiceMailForm({
          duplicate_to_mail: isOn('duplicate_to_mail'),
          attach_transcript: isOn('attach_transcript'),
        }),
      }).query,
  ],
  [
    'the speech services',
    ['SPEECH_ANLT_PAY1', 'SPEECH_ANLT_PAY2', 'SPEECH_ANLT_TEXTS'],
    (isOn) =>
      setSpeechToTextServiceQueryOption({
        productId: '1',
        loader: new Loader(ILoaderName.NoLoader),
        speechAnalytic: isOn('SPEECH_ANLT_PAY1'),
        speechAnalytic2: isOn('SPEECH_ANLT_PAY2'),
        speechAnalyticText: isOn('SPEECH_ANLT_TEXTS'),
      }).query,
  ],
  [
    'a group',
    ['auto_redirect', 'auto_dial', 'use_dynamic_ivr', 'use_dynamic_seq_num'],
    (isOn) =>
      createGroupQuery(
        '1',
        groupSettings({
          id: '1',
          name: 'Продажи',
          auto_redirect: yesNo(isOn('auto_redirect')),
          auto_dial: isOn('auto_dial'),
          use_dynamic_ivr: yesNo(isOn('use_dynamic_ivr')),
          use_dynamic_seq_num: yesNo(isOn('use_dynamic_seq_num')),
        } as never),
      ),
  ],
  [
    'an employee with his numbers and rules',
    ['is_active', 'active', 'call_incoming', 'call_internal'],
    (isOn) => updateEmployeeQueryOption('1', memberChanges(employee(isOn), employee(isOff)), '1').query,
  ],
])('saves each switch of %s under its own name', (_, switches, save) => {
  vi.spyOn(UpSaleService, 'getInfo').mockReturnValue(undefined);
  expect(switches.map((name) => namesOn(argumentsOf(save((asked) => asked === name))))).toEqual(
    switches.map((name) => [name]),
  );
});
