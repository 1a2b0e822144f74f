/*
 * Makes the actions that start and stop the reading of a product's melodies and clear them. The
 * start carries the bare product id as its payload, which the epic passes to the query.
 */
import { BaseActionCreator } from '../base/BaseActionCreator';

export enum MelodyActions {
  ReceiveMelodiesStart = 'ReceiveMelodiesStart',
  ReceiveMelodiesStop = 'ReceiveMelodiesStop',
  ClearMelodies = 'ClearMelodies',
}

export class MelodiesActionCreator extends BaseActionCreator {
  receiveMelodiesStart = (productId: string) =>
    ({ type: MelodyActions.ReceiveMelodiesStart, payload: productId }) as const;
  receiveMelodiesStop = () => ({ type: MelodyActions.ReceiveMelodiesStop }) as const;
  clearMelodiesStop = () => ({ type: MelodyActions.ClearMelodies }) as const;
}

export const melodiesAC = new MelodiesActionCreator();
