import { aniNumbersQueryOptions } from '@/server/operations/queryBuilderIndex';
import { AniNumbers } from '../actionTypeIndex';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { sendLatest } from '../requests/requestEpics';

export const loadAniNumbersEpic = ofChosenProduct(
  sendLatest(AniNumbers.LoadAniNumbersStart, ({ payload }) => aniNumbersQueryOptions(payload.productId)),
);
