import { deviceInfo } from '@/platform/device/deviceInfo';

const toParts = (version: string) => version.split('.').map(Number);

/** Whether the running version is newer than this one. 6.10 is newer than 6.9, and 6.3 the same as 6.3.0. */
export function checkUpdateVersion(stored: string): boolean {
  const running = toParts(deviceInfo.appVersion);
  const former = toParts(stored);
  const longest = running.length > former.length ? running : former;
  const place = longest.findIndex((_part, index) => {
    const [own, other] = [running[index] ?? 0, former[index] ?? 0];
    return own > other || own < other;
  });
  return place >= 0 && (running[place] ?? 0) > (former[place] ?? 0);
}
