import { ILoaderName } from '@/server/loaders';
import type { LineGroup } from '@/server/operations/models';
import { selectRequestState } from '../graphAPI/loaderSelectors';
import type { RootState } from '../state';

const noLines: LineGroup[] = [];

/** The outgoing lines by region. */
export const getAniNumbers = ({ graphAPI }: RootState) => graphAPI.data.aniNumbers ?? noLines;

export const getAniNumbersRequestState = selectRequestState(ILoaderName.AniNumbers);
