import { distinctUntilChanged, type MonoTypeOperatorFunction } from 'rxjs';
import { standIn } from '@/server/pipeline/askers';
import { isUnderWay } from '@/server/pipeline/places';
import type { AnyAction } from '@/server/requestOptions';
import { isReplayable } from './replay';

/**
 * Of what must not happen twice, a second press for the very same adds nothing while the first is under way.
 * The first itself may come again, once there is a new token.
 * @param toRequest gives what the action asks for: another exchange makes it another thing.
 */
export const withoutDoubleTaps = <Action extends AnyAction>(
  toRequest: (action: Action) => string = () => '',
): MonoTypeOperatorFunction<Action> =>
  distinctUntilChanged((first, second) => {
    const isDouble =
      first !== second &&
      !isReplayable(second) &&
      isUnderWay(first) &&
      JSON.stringify(first.payload) === JSON.stringify(second.payload) &&
      toRequest(first) === toRequest(second);
    if (isDouble) standIn(second, first);
    return isDouble;
  });
