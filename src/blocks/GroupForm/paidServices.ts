/*
 * Works out from the form and the product which options a save has to connect, and which of them
 * the user must be told about. paidServicesList gathers the options switched on but not yet
 * subscribed and marks the free ones as hidden where the plan allows it. getNamedServices drops
 * the hidden ones and puts the implied services first. The save in useGroupForm takes the
 * unfiltered list, so hidden options are connected too.
 */
import type { PaidServiceEntry, ProductInfo } from '@/server/operations/models';
import { getImpliedServices } from '@/store/product/groupServices';
import {
  findOption,
  hasFee,
  isMoreExtendedAllowGroup,
  isMoreThenExtendedAllowGroup,
  isSubscribed,
  type Option,
} from '@/store/product/options';
import texts from '@/texts/catalogue';
import { EDialAlgorithms } from '@/texts/enums/dialAlgorithms';
import { algorithmServices } from '@/texts/enums/dialOptions';
import { IServices } from '@/texts/enums/services';
import { type GroupFormState, toSettings } from './formState';

const { forward, recall, waitingForOperatorResponse } = texts.group;

type Info = ProductInfo | null | undefined;

/** Whether the product could still connect the option, for money. */
export const isOffered = (option: Option) => Boolean(option.code) && !isSubscribed(option);

/** The options that the user switched on and that a save connects. */
export function paidServicesList(form: GroupFormState, info: Info): PaidServiceEntry[] {
  const find = (code: IServices) => findOption(info, code);
  const groups = find(IServices.ALLOW_GROUPS);
  const isIncluded = isMoreExtendedAllowGroup(groups);
  // Announcements need a large enough subscribed groups option, unless the product has no such
  // option at all.
  const canAnnounce = !groups.code || (isSubscribed(groups) && isMoreThenExtendedAllowGroup(groups));
  const announces = (isOn: boolean, code: IServices) => isOn && canAnnounce && !isSubscribed(find(code));

  const entries: PaidServiceEntry[] = [];
  // On a plan that counts as included, an option with a fee of 0 is hidden and one with a fee of
  // 310 is not. On a smaller plan even the free one is named.
  const add = (code: IServices, title: string, isNamedAlways = false) => {
    const service = find(code);
    // What costs money is never connected unseen.
    entries.push({ code, title, isHidden: isIncluded && !isNamedAlways && !hasFee(service), service });
  };

  if (form.forward && isOffered(find(IServices.ALG_PERSON_OPERATOR)))
    add(IServices.ALG_PERSON_OPERATOR, forward);
  if (form.recall && isOffered(find(IServices.GROUP_AUTO_CALLBACK)))
    add(IServices.GROUP_AUTO_CALLBACK, recall);
  const { algorithm } = form;
  // The algorithm is undefined when the server's code is not among the choices, and then nothing
  // is added for it.
  const algorithmService = algorithm && algorithmServices[algorithm.code];
  if (algorithmService && isOffered(find(algorithmService))) {
    const { answ_calls, talk_time } = EDialAlgorithms;
    // These two algorithms are named even when they are free.
    add(algorithmService, algorithm.title, [answ_calls, talk_time].includes(algorithm.code));
  }
  if (announces(form.operatorAnswerLeftEnable, IServices.DYNAMIC_IVR)) {
    add(IServices.DYNAMIC_IVR, waitingForOperatorResponse.operatorAnswerLeft);
  }
  if (announces(form.yourQueueNumberEnable, IServices.DYNAMIC_SEQ_NUM)) {
    add(IServices.DYNAMIC_SEQ_NUM, waitingForOperatorResponse.yourQueueNumber);
  }
  return entries;
}

/** What the user must know before he saves: also the options that come with his other choices, if they cost. */
export const getNamedServices = (form: GroupFormState, info: Info): PaidServiceEntry[] => [
  ...getImpliedServices(toSettings(form), info),
  ...paidServicesList(form, info).filter(({ isHidden }) => !isHidden),
];
