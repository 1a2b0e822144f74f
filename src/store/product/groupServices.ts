/*
 * Works out which options a group's dial settings call for that the exchange hasn't subscribed to.
 * getHiddenServicesList turns the two settings into option codes and drops those already
 * subscribed; getImpliedServices takes its result, adds a title and the exchange's record of the
 * option, and keeps what has a fee. Both depend on nothing but the settings and the product info
 * passed in.
 */
import type { GroupSettings, PaidServiceEntry, ProductInfo } from '@/server/operations/models';
import { EDialAlgorithms, IReceiveCallCodes } from '@/texts/enums/dialAlgorithms';
import { algorithmArray, receiveCallArray } from '@/texts/enums/dialOptions';
import { IServices } from '@/texts/enums/services';
import { findOption, hasFee, isMoreThenBaseAllowGroup, isSubscribed } from './options';

const RECEIVE_CALL_SERVICES: Record<IReceiveCallCodes, IServices> = {
  [IReceiveCallCodes.default_number]: IServices.ALG_M_MAIN,
  [IReceiveCallCodes.member_card_option]: IServices.ALG_M_CARD,
  [IReceiveCallCodes.only_sip]: IServices.ALG_M_SIP,
  [IReceiveCallCodes.all_numbers_queue]: IServices.ALG_M_LINE,
  [IReceiveCallCodes.all_numbers]: IServices.ALG_M_ALL,
};

const isOfAlgorithm = (code: IServices) =>
  code === IServices.ALG_SERIAL_PRIOR || code === IServices.ALG_RANDOM;

/** The options that the settings use beside those that the user switched on. */
export const getHiddenServicesList = (
  { dial_alg_users, dial_alg_group }: GroupSettings,
  info: ProductInfo | null | undefined,
): IServices[] => {
  // While the exchange's information is unknown, the limit counts as 0 and this is false.
  const isBeyondBase = isMoreThenBaseAllowGroup(findOption(info, IServices.ALLOW_GROUPS));
  // Priority order counts whatever the limit. With a limit of 1, all_numbers and
  // serial_by_priority give ALG_SERIAL_PRIOR alone; with 5 they give ALG_M_ALL as well.
  const needed = [
    isBeyondBase && dial_alg_users && RECEIVE_CALL_SERVICES[dial_alg_users],
    dial_alg_group === EDialAlgorithms.serial_by_priority && IServices.ALG_SERIAL_PRIOR,
    isBeyondBase && dial_alg_group === EDialAlgorithms.random && IServices.ALG_RANDOM,
  ];
  // An option that the exchange doesn't list counts as not subscribed and stays here;
  // getImpliedServices drops it, as an empty record has no fee.
  return needed.filter(
    (code): code is IServices => Boolean(code) && !isSubscribed(findOption(info, String(code))),
  );
};

/** Those of them that cost something: whoever saves has to know. */
export function getImpliedServices(
  settings: GroupSettings,
  info: ProductInfo | null | undefined,
): PaidServiceEntry[] {
  const { dial_alg_users, dial_alg_group } = settings;
  const receiveCall = receiveCallArray.find(({ code }) => code === dial_alg_users);
  const algorithm = algorithmArray.find(({ code }) => code === dial_alg_group);
  return getHiddenServicesList(settings, info)
    .map((code) => ({
      code,
      title: (isOfAlgorithm(code) ? algorithm : receiveCall)?.title ?? '',
      isHidden: false,
      service: findOption(info, code),
    }))
    .filter(({ service }) => hasFee(service));
}
