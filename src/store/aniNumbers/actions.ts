import { BaseActionCreator } from '../base/BaseActionCreator';

export enum AniNumbers {
  LoadAniNumbersStart = 'LoadAniNumbersStart',
  StopLoadAniNumbers = 'StopLoadAniNumbers',
}

export class AniNumbersActionCreator extends BaseActionCreator {
  loadAniNumbersStart = (productId: string) =>
    ({ type: AniNumbers.LoadAniNumbersStart, payload: { productId } }) as const;
  stopLoadAniNumbers = () => ({ type: AniNumbers.StopLoadAniNumbers }) as const;
}

export const aniNumbersAC = new AniNumbersActionCreator();
