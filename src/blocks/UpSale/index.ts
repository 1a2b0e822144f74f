export { ChoiceField } from './ChoiceField';
export { ConnectedNote } from './ConnectedNote';
export { ConnectOffer } from './ConnectOffer';
export { type ExtraSpace, extraSpaceData } from './extraSpace';
export { InfoBlock, infoBlock, infoStyles } from './infoBlock';
export { isNeedRecUpSale } from './isNeedRecUpSale';
export { OptionOffer } from './OptionOffer';
export { PaidService } from './PaidService';
export { PaidByPeriod, paidByPeriod } from './paidByPeriod';
export {
  recogniseOption,
  recogniseSpace,
  recordingModeRecognition,
  recordingTariffRecognition,
} from './recognitions';
export { SubscribeBlock } from './SubscribeBlock';
export { UpSaleStyle } from './UpSaleStyle';
export { ExtendedPlanAlert, upSaleAlert } from './upSaleAlert';
export { UpSaleScreen, upSaleScreen } from './upSaleScreen';
export { useConnectGroupOption, useConnectOption } from './useConnectOption';
export { useRecordingTariffs } from './useRecordingTariffs';
