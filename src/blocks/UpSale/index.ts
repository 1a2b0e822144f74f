export { infoBlock, infoStyles } from './infoBlock';
export { isNeedRecUpSale } from './isNeedRecUpSale';
export { paidByPeriod } from './paidByPeriod';
export { SubscribeBlock } from './SubscribeBlock';
export { UpSaleStyle } from './UpSaleStyle';
export { ExtendedPlanAlert, upSaleAlert } from './upSaleAlert';
export { upSaleScreen } from './upSaleScreen';
