export { infoBlock, infoStyles } from './infoBlock';
export { paidByPeriod } from './paidByPeriod';
export { UpSaleStyle } from './UpSaleStyle';
export { ExtendedPlanAlert, upSaleAlert } from './upSaleAlert';
export { upSaleScreen } from './upSaleScreen';
