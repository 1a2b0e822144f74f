export { infoBlock, infoStyles } from './infoBlock';
export { paidByPeriod } from './paidByPeriod';
export { UpSaleStyle } from './UpSaleStyle';
export { upSaleScreen } from './upSaleScreen';
