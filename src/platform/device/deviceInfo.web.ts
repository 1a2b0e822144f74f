/*
 * Describes the browser in the shape the phones use. The id is a random one kept in storage, so
 * `loadUniqueId` must have finished before `uniqueId` means anything.
 */
import Constants from 'expo-constants';
import { Dimensions } from 'react-native';
import { storage } from '../storage/storage';
import type { DeviceInfo } from './deviceInfo.types';
import { isIPhoneBrowser } from './iPhoneBrowser';
import { randomUUID } from './randomId';
import { toRoom } from './windowSize.web';

const UNIQUE_ID_KEY = 'DEVICE_UNIQUE_ID';

const appVersion = Constants.expoConfig?.version ?? '';
/**
 * `screen` and `window` share this one object, measured when the module loads.
 */
const window = toRoom(Dimensions.get('window'));
let uniqueId = '';

/** The browser plays an Android phone, so that everything made for one can be seen and tested in it. */
export const deviceInfo: DeviceInfo = {
  os: 'android',
  brand: 'Browser',
  model: Constants.deviceName ?? 'Browser',
  systemName: 'Android',
  systemVersion: 34,
  appVersion,
  buildNumber: appVersion,
  hasDynamicIsland: false,
  hasAppStore: isIPhoneBrowser,
  screen: window,
  window,
  statusBarHeight: 0,
  get uniqueId() {
    return uniqueId;
  },
  loadUniqueId: async () => {
    // A new id is made only when none is stored; emptying the storage therefore makes this a new
    // device.
    uniqueId = (await storage.getItem(UNIQUE_ID_KEY)) ?? randomUUID();
    await storage.setItem(UNIQUE_ID_KEY, uniqueId);
  },
};
