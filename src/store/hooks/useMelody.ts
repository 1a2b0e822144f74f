import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { appAC } from '../actionCreatorIndex';
import { getMelody } from '../selectorIndex';
import type { RootState } from '../state';

/**
 * A melody by its id. One that isn't known was made elsewhere since they were read: without its name the page would say
 * that callers hear none.
 */
export function useMelody(id?: string | null) {
  const dispatch = useDispatch();
  const melody = useSelector((state: RootState) => getMelody(state, id));
  const isMissing = Boolean(id) && !melody;
  useEffect(() => {
    if (isMissing) dispatch(appAC.readShown(['melodies']));
  }, [isMissing, dispatch]);
  return melody;
}
