/** What a screen that serves several purposes is opened for. */

export enum ExternalPhoneScreenMode {
  sip = 'sip',
  phone = 'phone',
}

export enum IAddNumberToBlackListAction {
  create = 'create',
  update = 'update',
}

export enum createEmployeeNumberAction {
  create = 'create',
  update = 'update',
}

export enum TariffChangeResultType {
  /** The exchange may not switch its tariff. */
  denied = 'denied',
  /** It did so this month already. */
  monthly = 'monthly',
  success = 'success',
}

/** What a group is missing for. */
export enum EmptyGroupType {
  algorithm = 'algorithm',
  autocallback = 'autocallback',
  employee = 'employee',
  redirect = 'redirect',
  record = 'record',
}
