/*
 * Gathers what the phone tells about itself and the application. Most of it is read once, when the
 * module loads, with defaults for what the system leaves out; the id alone has to be loaded by a
 * call.
 */
import {
  getAndroidId,
  getIosIdForVendorAsync,
  nativeApplicationVersion,
  nativeBuildVersion,
} from 'expo-application';
import { brand, modelId, modelName, osName } from 'expo-device';
import { Dimensions, Platform, StatusBar } from 'react-native';
import type { DeviceInfo } from './deviceInfo.types';

const isIOS = Platform.OS === 'ios';
const model = String((isIOS ? modelId : modelName) ?? '');

/** The 14 Pro brought the island; since the 15 every iPhone but the 16e has it. */
function hasIsland(): boolean {
  // "iPhone15,2" gives series 15 and variant 2, so it has the island; "iPhone14,7" doesn't. A name
  // of another form matches nothing and ends as false.
  const [, series, variant] = /^iPhone(\d+),(\d+)$/.exec(model) ?? [];
  if (!series || model === 'iPhone17,5') return false;
  return Number(series) > 15 || (Number(series) === 15 && Number(variant) >= 2);
}

let uniqueId = '';

export const deviceInfo: DeviceInfo = {
  os: isIOS ? 'ios' : 'android',
  brand: brand ?? '',
  model,
  systemName: osName ?? '',
  systemVersion: Platform.Version,
  appVersion: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
  hasDynamicIsland: hasIsland(),
  hasAppStore: isIOS,
  screen: Dimensions.get('screen'),
  window: Dimensions.get('window'),
  statusBarHeight: StatusBar.currentHeight ?? 0,
  // A plain field would keep the empty text from the time the object was made.
  get uniqueId() {
    return uniqueId;
  },
  loadUniqueId: async () => {
    uniqueId = (isIOS ? await getIosIdForVendorAsync() : getAndroidId()) ?? '';
  },
};
