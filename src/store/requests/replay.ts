const onceOnly = new Set<string>();

/**
 * Makes the creator of an action that spends money, creates something, orders a call or sends a message.
 * Such an action is never sent again on its own when the server may have acted on it already.
 */
export const sentOnce = <Type extends string, Args extends unknown[], Payload>(
  type: Type,
  toPayload: (...args: Args) => Payload,
) => {
  onceOnly.add(type);
  return (...args: Args) => ({ type, payload: toPayload(...args) });
};

/** Whether an action may be sent again after a lost connection or a broken answer. */
export const isReplayable = (type: string): boolean => !onceOnly.has(type);
