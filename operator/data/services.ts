/*
 * Builds the list of services for an exchange and changes it in place when options are switched.
 * createServices turns the catalogue into records according to the profile, and connect and
 * isConnected then work on those records. A status of null means that a service is off; any other
 * value counts as connected.
 */
import type { ProductProfile, Service, ServiceCode } from '../model';

const connected = 900;

const catalogue: Record<ServiceCode, readonly [name: string, fee: number]> = {
  HISTORY_DETAIL_1: ['История звонков: направление', 0],
  HISTORY_DETAIL_2: ['История звонков: участники', 0],
  HISTORY_DETAIL_3: ['История звонков: все этапы', 0],
  CALLS_REC: ['Запись разговоров', 0],
  CALLS_REC_RULES: ['Запись по правилам', 120],
  MULTI_CHANNEL_REC: ['Раздельная запись собеседников', 90],
  ALLOW_GROUPS: ['Группы сотрудников', 0],
  PROFILE: ['Сотрудник', 150],
  ROLES_EXTEND: ['Дополнительные роли', 300],
  GROUP_AUTO_CALLBACK: ['Автоматический перезвон', 310],
  ALG_PERSON_OPERATOR: ['Персональный оператор', 150],
  ALG_PARALLEL_PRIOR: ['Параллельный по приоритету', 100],
  ALG_MOST_IDLE: ['Равномерное распределение', 100],
  ALG_PARALLEL: ['Одновременно всем', 100],
  DYNAMIC_IVR: ['Время до ответа оператора', 200],
  DYNAMIC_SEQ_NUM: ['Номер в очереди', 200],
  ALG_M_MAIN: ['Вызов на основной номер', 0],
  ALG_M_CARD: ['Вызов по карточке сотрудника', 0],
  ALG_M_SIP: ['Вызов на SIP-номера', 0],
  ALG_M_LINE: ['Вызов на все номера по очереди', 0],
  ALG_M_ALL: ['Вызов на все номера сразу', 0],
  ALG_RANDOM: ['Случайный выбор', 50],
  ALG_SERIAL_PRIOR: ['Последовательный выбор', 0],
  ALG_ANSW_CALLS: ['Кто меньше ответил', 100],
  ALG_TALK_TIME: ['Наименьшее время разговора', 100],
  BW_LIST: ['Черный и белый списки', 90],
  FILE_BY_EMAIL: ['Автоматическая отправка файлов на email', 60],
  BA_LITE: ['Бизнес-аналитика Lite', 590],
};

/**
 * Keys keep the order in which the catalogue is written, which makes it the order of the created
 * list too.
 */
const codes = Object.keys(catalogue) as ServiceCode[];

/**
 * A groupLimit of null drops ALLOW_GROUPS from the list, 0 keeps it as an ordinary option, and
 * another number makes it part of the free base.
 */
export const createServices = ({ groupLimit, seats, offered, missing }: ProductProfile): Service[] =>
  codes
    .filter((code) => !missing.includes(code) && !(code === 'ALLOW_GROUPS' && groupLimit === null))
    .map((code) => {
      const [name, fee] = catalogue[code];
      const isFreeBase = code === 'PROFILE' || (code === 'ALLOW_GROUPS' && groupLimit !== 0);
      // With offered set to 'all', just the free base starts connected. With a list, whatever is
      // outside it does: for ['BW_LIST'], BW_LIST starts at null and CALLS_REC at 900.
      const isConnected = isFreeBase || (offered !== 'all' && !offered.includes(code));
      return {
        code,
        name,
        status: isConnected ? connected : null,
        quantity: isConnected ? 1 : 0,
        quantity_free: code === 'PROFILE' ? seats.free : 0,
        is_primary: isFreeBase,
        not_switch_off: isFreeBase,
        limit_quantity: code === 'ALLOW_GROUPS' ? groupLimit : code === 'PROFILE' ? seats.limit : null,
        service_fee: fee,
      };
    });

/** Switches paid options on or off and tells their price; codes that the exchange can't have are left out. */
export const connect = (services: readonly Service[], wanted: readonly string[], isOn = true) => {
  let price = 0;
  for (const service of services) {
    if (!wanted.includes(service.code)) continue;
    // This has to come before the status changes, because only what was off costs something.
    // BW_LIST (90) and CALLS_REC_RULES (120), both off, give 210; the same call again gives 0, and
    // so does switching off.
    if (isOn && service.status === null) price += service.service_fee;
    service.status = isOn ? connected : null;
  }
  return price;
};

/**
 * A code that was left out of the list gives false, just like one that is switched off.
 */
export const isConnected = (services: readonly Service[], code: ServiceCode) =>
  services.some((service) => service.code === code && service.status !== null);
