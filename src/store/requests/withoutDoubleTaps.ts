import { distinctUntilChanged, type MonoTypeOperatorFunction } from 'rxjs';
import { RequestState } from '@/server/loaders';
import { standIn } from '@/server/pipeline/askers';
import { loadersOf } from '@/server/pipeline/runningLoaders';
import type { AnyAction } from '@/server/requestOptions';
import { getLoadersRequestState } from '../selectorIndex';
import type { RootState } from '../state';
import { isReplayable } from './replay';

const isUnderWay = (action: AnyAction, state: RootState) =>
  loadersOf(action).some(({ key }) => getLoadersRequestState(state, key) === RequestState.in_progress);

/**
 * Of what must not happen twice, a second press for the very same adds nothing while the first is under way.
 * The first itself may come again, once there is a new token.
 * @param toRequest gives what the action asks for: another exchange makes it another thing.
 */
export const withoutDoubleTaps = <Action extends AnyAction>(
  getState: () => RootState,
  toRequest: (action: Action) => string = () => '',
): MonoTypeOperatorFunction<Action> =>
  distinctUntilChanged((first, second) => {
    const isDouble =
      first !== second &&
      !isReplayable(second) &&
      isUnderWay(first, getState()) &&
      JSON.stringify(first.payload) === JSON.stringify(second.payload) &&
      toRequest(first) === toRequest(second);
    if (isDouble) standIn(second, first);
    return isDouble;
  });
