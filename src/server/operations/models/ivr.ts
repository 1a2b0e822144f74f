import type { TimetableSchedule } from './timetable';

export enum EIVRSchemeType {
  /** A block with its schedule. */
  PROCEDURE = 'PROCEDURE',
  /** A step inside a block. */
  ACTION = 'ACTION',
}

export enum EIVRSchemeAction {
  play = 'play',
  dial = 'dial',
  voice_mail = 'voice_mail',
  fax = 'fax',
}

export enum EIVRSchemeTarget {
  /** A group. */
  acd = 'acd',
  member = 'member',
  /** An external number or a SIP address. */
  number = 'number',
}

/** The attributes that the application edits; a loaded step carries others beside them. */
export interface IVRItemAttributes {
  voice_id?: number | null;
  play_trigger?: string | null;
  wait_greeting_end?: boolean | null;
  email?: string | null;
  target?: EIVRSchemeTarget | null;
  fwd_target_id?: number | string | null;
  fwd_number?: string | null;
  timeout?: number | string | null;
  mbr_strategy?: string | null;
  [attribute: string]: unknown;
}

export interface IVRServerRule {
  day: string;
  exact_day?: string | null;
  from?: string | null;
  to?: string | null;
}

export interface IVRServerSchedule {
  from?: string | null;
  to?: string | null;
  rules?: IVRServerRule[] | null;
}

/** A node of a call-distribution scheme as the server keeps it. */
export interface IVRNode {
  type?: string | null;
  action?: string | null;
  schedule?: IVRServerSchedule | null;
  condition?: Record<string, unknown> | null;
  attributes?: IVRItemAttributes | null;
  items?: IVRNode[] | null;
}

interface StepOf<Action extends EIVRSchemeAction> {
  action: Action;
  attributes?: IVRItemAttributes | null;
}

/**
 * A step of a block in the editor; one without attributes isn't configured yet. Each action has its own type, so that
 * the compiler finds whoever doesn't know a new one.
 */
export type IVRSchemeItem = { [Action in EIVRSchemeAction]: StepOf<Action> }[EIVRSchemeAction];

export interface IVRSchemeBlock {
  /** None for the block that covers any other time. */
  schedule: TimetableSchedule | null;
  items: IVRSchemeItem[];
}

const hasAction =
  <Action extends EIVRSchemeAction>(...actions: Action[]) =>
  (item: IVRSchemeItem): item is Extract<IVRSchemeItem, StepOf<Action>> =>
    actions.some((action) => action === item.action);

export const isIVRItemActionMelody = hasAction(EIVRSchemeAction.play);
export const isIVRItemActionEmail = hasAction(EIVRSchemeAction.voice_mail, EIVRSchemeAction.fax);
export const isIVRItemActionDial = hasAction(EIVRSchemeAction.dial);

/** Which attribute tells the very one that is called. */
const TARGET_KEYS: Record<EIVRSchemeTarget, 'fwd_target_id' | 'fwd_number'> = {
  acd: 'fwd_target_id',
  member: 'fwd_target_id',
  number: 'fwd_number',
};

const dialsBy = (key: 'fwd_target_id' | 'fwd_number') => (item: IVRSchemeItem) => {
  const target = item.attributes?.target;
  return isIVRItemActionDial(item) && Boolean(target && TARGET_KEYS[target] === key);
};

export const isIVRItemActionDialNumber = dialsBy('fwd_number');
export const isIVRItemActionDialMember = dialsBy('fwd_target_id');
