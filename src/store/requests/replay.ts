import type { AnyAction } from '@/server/requestOptions';

/** By type, what tells an order from a change that may be made twice. */
// biome-ignore lint/suspicious/noExplicitAny: each type has a payload of its own
const orders = new Map<string, (payload: any) => boolean>();

/**
 * Makes the creator of an action that spends money, creates something, orders a call or sends a message.
 * Such an action is never sent again on its own when the server may have acted on it already.
 * @param isOrder tells it by the payload where only some actions of the type do so.
 */
export const sentOnce = <Type extends string, Args extends unknown[], Payload>(
  type: Type,
  toPayload: (...args: Args) => Payload,
  isOrder: (payload: Payload) => boolean = () => true,
) => {
  orders.set(type, isOrder);
  return (...args: Args) => ({ type, payload: toPayload(...args) });
};

/** Whether an action may be sent again after a lost connection or a broken answer. */
export const isReplayable = ({ type, payload }: AnyAction): boolean => !orders.get(type)?.(payload);
