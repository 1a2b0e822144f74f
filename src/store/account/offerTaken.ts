import { ILoaderName, Loader } from '@/server/loaders';
import { accountAC } from '../actionCreatorIndex';

/** What follows once an offer was taken: its banner isn't shown again, and there may be others. */
export const offerTaken = (offer: string) => [
  accountAC.setBannerSubmitStart(offer),
  accountAC.getBannerStart(new Loader(ILoaderName.getBanner)),
];
