import { deviceInfo } from '@/platform/device/deviceInfo';

export const isIOS = deviceInfo.os === 'ios';
export const { hasAppStore } = deviceInfo;

/** Stands between two sentences: a narrow screen wraps them itself, a break would leave a ragged line. */
export const sentenceBreak = deviceInfo.screen.width <= 320 ? ' ' : '\n';
