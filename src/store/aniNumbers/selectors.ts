import { ILoaderName } from '@/server/loaders';
import { type LineGroup, noRecallNumberAbonentId, type OutgoingNumber } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { selectRequestState } from '../graphAPI/loaderSelectors';
import type { RootState } from '../state';

const noLines: LineGroup[] = [];

/** Stands among the lines for an employee without one. */
export const noRecallNumberItem: OutgoingNumber = {
  number: texts.group.noOutgoingCall,
  number_title: texts.group.noOutgoingCall,
  abonent_id: noRecallNumberAbonentId,
  number_desc: '',
  number_type: '',
  region_id: '',
  region_name: '',
};

export const noRecallNumber: LineGroup = {
  index: -1,
  region_id: '-1',
  region_name: '',
  data: [noRecallNumberItem],
};

/** The outgoing lines by region. */
export const getAniNumbers = ({ graphAPI }: RootState) => graphAPI.data.aniNumbers ?? noLines;

export const getAniNumbersRequestState = selectRequestState(ILoaderName.AniNumbers);
