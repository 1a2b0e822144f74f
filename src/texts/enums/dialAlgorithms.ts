/** In which order a group's employees are called. */
export enum EDialAlgorithms {
  serial_by_priority = 'serial_by_priority',
  parallel_by_priority = 'parallel_by_priority',
  random = 'random',
  parallel = 'parallel',
  most_idle = 'most_idle',
  answ_calls = 'answ_calls',
  talk_time = 'talk_time',
  /** Not a choice of its own: the group's option to connect a client with the employee he spoke with last. */
  same_employee = 'same_employee',
}

/** The algorithms that need the extended version of the exchange. */
export const extendNeedDials: readonly EDialAlgorithms[] = [
  EDialAlgorithms.parallel_by_priority,
  EDialAlgorithms.most_idle,
  EDialAlgorithms.answ_calls,
  EDialAlgorithms.talk_time,
];

/** Which of an employee's numbers ring when a call comes through his group. */
export enum IReceiveCallCodes {
  member_card_option = 'member_card_option',
  default_number = 'default_number',
  only_sip = 'only_sip',
  all_numbers_queue = 'all_numbers_queue',
  all_numbers = 'all_numbers',
}

/** The id of the group that gathers the employees without one. */
export enum EEmptyGroup {
  emptyGroup = 'emptyGroup',
}

/** Which of an employee's numbers ring when he is called himself. */
export enum EDialAlgorithm {
  DEFAULT_NUMBER = 'DEFAULT_NUMBER',
  ALL_NUMBERS_PARALLEL = 'ALL_NUMBERS_PARALLEL',
  ALL_NUMBERS_SERIAL = 'ALL_NUMBERS_SERIAL',
}

export enum EProtocol {
  PROTOCOL_SIP = 'PROTOCOL_SIP',
  PROTOCOL_PHONE = 'PROTOCOL_PHONE',
  PROTOCOL_SKYPE = 'PROTOCOL_SKYPE',
}

export enum EDialAlgorithmForCreateEmployee {
  mobile = 'mobile',
  ip = 'ip',
  all = 'all',
  allSeries = 'allSeries',
}
