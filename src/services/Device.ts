import { deviceInfo } from '@/platform/deviceInfo';

const { os, screen, window, statusBarHeight } = deviceInfo;
const isIOS = os === 'ios';
const windowHeight = isIOS ? screen.height : window.height;

/** Facts about the phone, settled when the application starts: turning the phone changes none of them. */
export const Device = {
  isIOS,
  isAndroid: !isIOS,
  os,
  version: deviceInfo.systemVersion,
  statusBarHeight: isIOS ? 0 : statusBarHeight,
  windowWidth: screen.width,
  windowWidthFourth: screen.width / 4,
  windowHeight,
  windowHeightWithOutStatusBar: screen.height - (isIOS ? 0 : statusBarHeight),
  isSE: screen.width <= 320,
  isX: isIOS && windowHeight >= 780,
  hasDynamicIsland: deviceInfo.hasDynamicIsland,
  /** Tells the authentication server which device asks. */
  get id(): string {
    return [deviceInfo.brand, deviceInfo.model, deviceInfo.systemName, deviceInfo.uniqueId].join('_');
  },
};
