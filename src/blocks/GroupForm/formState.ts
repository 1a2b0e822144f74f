import type { AlgorithmChoice, ReceiveCallChoice } from '@/navigation/params/groups';
import type {
  Group,
  GroupSettings,
  LineGroup,
  MelodyChoice,
  OutgoingNumber,
} from '@/server/operations/models';
import {
  algorithmArray,
  algorithmItemDefault,
  receiveCallArray,
  receiveCallItemDefault,
} from '@/texts/enums/dialOptions';

/** The group as it is being edited. */
export interface GroupFormState {
  name: string | null;
  number: string | null;
  /** None for what the server knows and the form can't offer: it stays as it is. */
  receiveCall?: ReceiveCallChoice;
  algorithm?: AlgorithmChoice;
  forward: boolean;
  recall: boolean;
  selectedRecallNumber?: OutgoingNumber | null;
  /** Only what was chosen here: until then the group keeps its melody. */
  waitingForOperatorResponseMelody?: MelodyChoice;
  operatorAnswerLeftEnable: boolean;
  yourQueueNumberEnable: boolean;
}

const newGroup: GroupFormState = {
  name: null,
  number: null,
  receiveCall: receiveCallItemDefault,
  algorithm: algorithmItemDefault,
  forward: false,
  recall: false,
  operatorAnswerLeftEnable: false,
  yourQueueNumberEnable: false,
};

export const toFormState = (group?: Group): GroupFormState =>
  group
    ? {
        name: group.name,
        number: group.extension ?? null,
        receiveCall: receiveCallArray.find(({ code }) => code === group.dial_alg_users),
        algorithm: algorithmArray.find(({ code }) => code === group.dial_alg_group),
        forward: group.auto_redirect === 'yes',
        recall: Boolean(group.auto_dial),
        operatorAnswerLeftEnable: group.use_dynamic_ivr === 'yes',
        yourQueueNumberEnable: group.use_dynamic_seq_num === 'yes',
      }
    : newGroup;

/** The number from which the stored group calls back. */
export const findRecallNumber = (group: Group | undefined, lines: readonly LineGroup[]) =>
  group?.auto_dial
    ? lines
        .flatMap(({ data }) => data)
        // Some lists tell the id as a number.
        .find(({ abonent_id }) => abonent_id && String(abonent_id) === String(group.auto_dial_abonent_id))
    : undefined;

export const toSettings = (form: GroupFormState): GroupSettings => ({
  name: form.name ?? '',
  extension: form.number,
  dial_alg_users: form.receiveCall?.code,
  dial_alg_group: form.algorithm?.code,
  auto_redirect: form.forward,
  auto_dial: form.recall,
  auto_dial_abonent_id: form.recall ? form.selectedRecallNumber?.abonent_id : undefined,
  melody_id: form.waitingForOperatorResponseMelody?.id,
  use_dynamic_ivr: form.operatorAnswerLeftEnable,
  use_dynamic_seq_num: form.yourQueueNumberEnable,
});

const toServerSwitch = (isOn: boolean) => (isOn ? 'yes' : 'no');

/** The group with what was just saved: the next change must not begin with what it was before. */
export const withSaved = (group: Group, form: GroupFormState): Group => ({
  ...group,
  name: form.name ?? '',
  extension: form.number,
  dial_alg_users: form.receiveCall?.code ?? group.dial_alg_users,
  dial_alg_group: form.algorithm?.code ?? group.dial_alg_group,
  auto_redirect: toServerSwitch(form.forward),
  auto_dial: form.recall,
  auto_dial_abonent_id: form.recall ? form.selectedRecallNumber?.abonent_id : group.auto_dial_abonent_id,
  melody_id: form.waitingForOperatorResponseMelody?.id ?? group.melody_id,
  use_dynamic_ivr: toServerSwitch(form.operatorAnswerLeftEnable),
  use_dynamic_seq_num: toServerSwitch(form.yourQueueNumberEnable),
});
