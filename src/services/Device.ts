import { deviceInfo } from '@/platform/device/deviceInfo';

const { os, screen, window, statusBarHeight } = deviceInfo;
const isIOS = os === 'ios';
const windowHeightWithOutStatusBar = screen.height - (isIOS ? 0 : statusBarHeight);
const isSE = screen.width <= 320;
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
  windowHeightWithOutStatusBar,
  isSE,
  /** Where a page that is to be seen whole needs smaller gaps: also on short Android phones, below their bars. */
  isTight: isSE || (!isIOS && windowHeightWithOutStatusBar < 700),
  isX: isIOS && windowHeight >= 780,
  hasDynamicIsland: deviceInfo.hasDynamicIsland,
  hasAppStore: deviceInfo.hasAppStore,
  /** Tells the authentication server which device asks. */
  get id(): string {
    return [deviceInfo.brand, deviceInfo.model, deviceInfo.systemName, deviceInfo.uniqueId].join('_');
  },
};
