/*
 * Turns ReceiveMelodiesStart into the melodies query, built from the product id that is the
 * action's whole payload.
 */
import { melodiesQueryOptions } from '@/server/operations/queryBuilderIndex';
import { MelodyActions } from '../actionTypeIndex';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { sendLatest } from '../requests/requestEpics';

export const loadMelodiesEpic = ofChosenProduct(
  sendLatest(MelodyActions.ReceiveMelodiesStart, ({ payload }) => melodiesQueryOptions(payload)),
);
