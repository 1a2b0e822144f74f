import { expect, it, vi } from 'vitest';
import { checkUpdateVersion } from './checkUpdateVersion';
import { getLinkTarget } from './getLinkTarget';

const running = vi.hoisted(() => ({ appVersion: '' }));
vi.mock('@/platform/device/deviceInfo', async (importOriginal) => ({
  deviceInfo: {
    ...(await importOriginal<typeof import('@/platform/device/deviceInfo')>()).deviceInfo,
    ...running,
  },
}));

it.each([
  ['6.3.4', '6.3.3', true],
  ['6.10', '6.9', true],
  ['6.3.0', '6.3', false],
  ['6.3', '6.3.1', false],
  ['6.3.1', '6.3', true],
  ['6.2.9', '6.3.0', false],
  ['7.0', '6.x', true],
])('%s is newer than %s: %s', async (version, stored, isNewer) => {
  const { deviceInfo } = await import('@/platform/device/deviceInfo');
  Object.assign(deviceInfo, { appVersion: version });
  expect(checkUpdateVersion(stored)).toBe(isNewer);
});

it.each([
  ['velto-ruv://payment', 'payment'],
  ['velto-ruv://payment/', 'payment/'],
  ['https://example.ru/vzerede/payment', 'payment'],
  ['HTTPS://example.ru/vzerede/payments', 'payments'],
  ['https://example.ru/payment', undefined],
  ['payment', undefined],
  [null, undefined],
])('the link %s asks for %s', (url, target) => {
  expect(getLinkTarget(url)).toBe(target);
});
