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
  from: string;
  to: string;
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

/** A step of a block in the editor; one without attributes isn't configured yet. */
export interface IVRSchemeItem {
  action: EIVRSchemeAction;
  attributes?: IVRItemAttributes | null;
}

export interface IVRSchemeBlock {
  /** None for the block that covers any other time. */
  schedule: TimetableSchedule | null;
  items: IVRSchemeItem[];
}

const hasAction =
  (...actions: EIVRSchemeAction[]) =>
  (item: IVRSchemeItem) =>
    actions.includes(item.action);

export const isIVRItemActionMelody = hasAction(EIVRSchemeAction.play);
export const isIVRItemActionEmail = hasAction(EIVRSchemeAction.voice_mail, EIVRSchemeAction.fax);
export const isIVRItemActionDial = hasAction(EIVRSchemeAction.dial);

export const isIVRItemActionDialNumber = (item: IVRSchemeItem) =>
  isIVRItemActionDial(item) && item.attributes?.target === EIVRSchemeTarget.number;

export const isIVRItemActionDialMember = (item: IVRSchemeItem) =>
  isIVRItemActionDial(item) &&
  (item.attributes?.target === EIVRSchemeTarget.member || item.attributes?.target === EIVRSchemeTarget.acd);
