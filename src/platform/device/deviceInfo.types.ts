export interface DeviceInfo {
  os: 'ios' | 'android';
  brand: string;
  /** The maker's identifier of the hardware, such as "iPhone15,4". */
  model: string;
  systemName: string;
  /** On Android the API level. */
  systemVersion: string | number;
  appVersion: string;
  buildNumber: string;
  hasDynamicIsland: boolean;
  /** Whether applications come from Apple's shop: in an iPhone's browser too. */
  hasAppStore: boolean;
  screen: { width: number; height: number };
  window: { width: number; height: number };
  statusBarHeight: number;
  /** The system's id for this device and this application; empty before `loadUniqueId`. */
  readonly uniqueId: string;
  /** iOS tells the id only when asked, and asynchronously. */
  loadUniqueId: () => Promise<void>;
}
