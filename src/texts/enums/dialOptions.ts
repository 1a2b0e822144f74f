/*
 * Joins the codes for distributing and receiving calls with their titles, giving lists that a
 * screen can show as choices. The titles are read from the catalogue once, while this module
 * loads, so the catalogue has to be complete by then. A catalogue file that imported this one at
 * run time would close a circle and could leave the titles unread. The lists keep the order of
 * display, and the types at the end are derived from them.
 */
import texts from '../catalogue';
import {
  EDialAlgorithm,
  EDialAlgorithmForCreateEmployee,
  EDialAlgorithms,
  IReceiveCallCodes,
} from './dialAlgorithms';
import { IServices } from './services';

const { data: algorithms } = texts.group.algorithm;
const { data: receiveCall } = texts.group.receiveCall;
const { device } = texts.employees.newEmployee;

/**
 * This same object is the first entry of `algorithmArray`, so comparing by reference finds it
 * there, and changing it would change the list too.
 */
export const algorithmItemDefault = {
  code: EDialAlgorithms.serial_by_priority,
  title: algorithms.serialByPriority,
};

/** The choices of a group's algorithm, in the order they are shown. */
export const algorithmArray: readonly { code: EDialAlgorithms; title: string }[] = [
  algorithmItemDefault,
  { code: EDialAlgorithms.random, title: algorithms.random },
  { code: EDialAlgorithms.parallel, title: algorithms.parallel },
  { code: EDialAlgorithms.parallel_by_priority, title: algorithms.parallelByPriority },
  { code: EDialAlgorithms.most_idle, title: algorithms.mostIdle },
  { code: EDialAlgorithms.answ_calls, title: algorithms.answCalls },
  { code: EDialAlgorithms.talk_time, title: algorithms.talkTime },
];

/** What connects an algorithm that has its price. */
export const algorithmServices: Record<EDialAlgorithms, IServices | undefined> = {
  [EDialAlgorithms.serial_by_priority]: undefined,
  [EDialAlgorithms.random]: undefined,
  [EDialAlgorithms.same_employee]: undefined,
  [EDialAlgorithms.parallel]: IServices.ALG_PARALLEL,
  [EDialAlgorithms.parallel_by_priority]: IServices.ALG_PARALLEL_PRIOR,
  [EDialAlgorithms.most_idle]: IServices.ALG_MOST_IDLE,
  [EDialAlgorithms.answ_calls]: IServices.ALG_ANSW_CALLS,
  [EDialAlgorithms.talk_time]: IServices.ALG_TALK_TIME,
};

/**
 * Shared with `receiveCallArray`, where it stands second: the default is not the first choice, so
 * do not take it by index 0.
 */
export const receiveCallItemDefault = {
  code: IReceiveCallCodes.default_number,
  title: receiveCall.onlyToMainEmployeeNumbers,
};

export const receiveCallArray: readonly { code: IReceiveCallCodes; title: string }[] = [
  { code: IReceiveCallCodes.member_card_option, title: receiveCall.asInEmployeeCard },
  receiveCallItemDefault,
  { code: IReceiveCallCodes.only_sip, title: receiveCall.onlyOnSIPEmployeeNumbers },
  { code: IReceiveCallCodes.all_numbers_queue, title: receiveCall.toAllEmployeeNumbersSequentially },
  { code: IReceiveCallCodes.all_numbers, title: receiveCall.toAllEmployeeNumbersAtTheSameTime },
];

/** Where a new employee receives his calls; `needCreateSip` also creates a SIP account for him. */
export const deviceForCreateEmployeeList = [
  {
    type: EDialAlgorithmForCreateEmployee.mobile,
    dialAlgorithm: EDialAlgorithm.DEFAULT_NUMBER,
    title: device.mobile,
    needCreateSip: false,
  },
  {
    type: EDialAlgorithmForCreateEmployee.ip,
    dialAlgorithm: EDialAlgorithm.DEFAULT_NUMBER,
    title: device.ip,
    needCreateSip: true,
  },
  {
    type: EDialAlgorithmForCreateEmployee.all,
    dialAlgorithm: EDialAlgorithm.ALL_NUMBERS_PARALLEL,
    title: device.all,
    needCreateSip: true,
  },
  {
    type: EDialAlgorithmForCreateEmployee.allSeries,
    dialAlgorithm: EDialAlgorithm.ALL_NUMBERS_SERIAL,
    title: device.allSeries,
    needCreateSip: true,
  },
] as const;

/**
 * Three entries against four for a new employee, because `mobile` and `ip` there both mean
 * `DEFAULT_NUMBER`. Here `type` is the dial algorithm itself; in the other list that is
 * `dialAlgorithm`.
 */
export const deviceList = [
  { type: EDialAlgorithm.DEFAULT_NUMBER, title: device.mainNumber },
  { type: EDialAlgorithm.ALL_NUMBERS_PARALLEL, title: device.all },
  { type: EDialAlgorithm.ALL_NUMBERS_SERIAL, title: device.allSeries },
] as const;

/**
 * A union of the list's entries, kept exact by `as const`: once `type` is known to be `mobile`,
 * the compiler knows `needCreateSip` is `false`. A new entry extends the type by itself.
 */
export type NewEmployeeDevice = (typeof deviceForCreateEmployeeList)[number];
export type EmployeeDevice = (typeof deviceList)[number];
