/*
 * Checks that the operator's address takes its host from a script loaded over http, and names
 * localhost for a script bundled with the application.
 */
import { expect, it, vi } from 'vitest';

/**
 * Hoisted together with the mock below, which would otherwise run before this constant exists.
 */
const phone = vi.hoisted(() => ({ scriptURL: '' }));
vi.mock('react-native', () => ({ TurboModuleRegistry: { get: () => ({ getConstants: () => phone }) } }));

it.each([
  ['http://192.168.1.5:8081/index.bundle?platform=ios&dev=true', 'http://192.168.1.5:8080'],
  ['http://10.0.2.2:8081/index.bundle?platform=android&dev=true', 'http://10.0.2.2:8080'],
  ['assets://index.android.bundle', 'http://localhost:8080'],
  ['file:///private/var/containers/Bundle/main.jsbundle', 'http://localhost:8080'],
])('looks for the local operator of the script %s at %s', async (scriptURL, address) => {
  phone.scriptURL = scriptURL;
  const { getLocalOperatorUrl } =
    await vi.importActual<typeof import('./localOperator')>('./localOperator.ts');
  expect(getLocalOperatorUrl()).toBe(address);
});
