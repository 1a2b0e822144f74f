import {
  callRecTariffLoader,
  getSpeechToTextServiceLoader,
  getSpeechToTextServiceStateLoader,
  ILoaderName,
  Loader,
  planInfoLoader,
  productInfoLoader,
  tariffInfoLoader,
} from '@/server/loaders';
import {
  employeesQueryOptions,
  getBannerQueryOption,
  getCallRecTariffQueryOption,
  getCloudStorageInfoQueryOptions,
  getSpeechToTextServiceStateQueryOptions,
  getTariffInfoQueryOptions,
  groupsQueryOptions,
  loadBlackListQueryOptions,
  melodiesQueryOptions,
  productRolesQueryOptions,
} from '@/server/operations/queryBuilderIndex';
import type { AnyAction } from '@/server/requestOptions';
import {
  abonentAC,
  accountAC,
  aniNumbersAC,
  graphAPIAC,
  productAC,
  tariffPlanAC,
} from '../actionCreatorIndex';

/** Asks in one burst for all that the main screens show of a product. */
export const startUpBatch = (productId: string): AnyAction[] => [
  productAC.startLoadProductInfo({ productId, loader: productInfoLoader }),
  abonentAC.getAbonent(),
  accountAC.getSpeechToTextServiceStart({ productId, loader: getSpeechToTextServiceLoader }),
  tariffPlanAC.startLoadPlanInfo({ productId, loader: planInfoLoader }),
  graphAPIAC.optimizationGraphAPIStart([
    productRolesQueryOptions(productId),
    employeesQueryOptions(productId),
    groupsQueryOptions(productId),
    melodiesQueryOptions(productId),
    loadBlackListQueryOptions({ productId, loader: new Loader(ILoaderName.LoadBlackList) }),
    getCallRecTariffQueryOption({ productId, loader: callRecTariffLoader }),
    getTariffInfoQueryOptions({ productId, loader: tariffInfoLoader }),
    getBannerQueryOption(new Loader(ILoaderName.getBanner)),
    getCloudStorageInfoQueryOptions({ productId, loader: new Loader(ILoaderName.getCloudStorageInfo) }),
    getSpeechToTextServiceStateQueryOptions({ productId, loader: getSpeechToTextServiceStateLoader }),
  ]),
  aniNumbersAC.loadAniNumbersStart(productId),
];
