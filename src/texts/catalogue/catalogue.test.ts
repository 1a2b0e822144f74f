/*
 * Checks the assembled catalogue through its default export, mostly the texts that depend on a
 * count, the phone, the clock or the build. Such values may be settled while the modules load, so
 * a test first sets its stubs and only then calls `load`. A second load gives fresh texts only
 * after the module cache is dropped.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

/**
 * `load` spreads the changes over this object one level deep, so passing `screen` replaces the
 * whole nested object.
 */
const phone = {
  os: 'android',
  systemName: 'Android',
  systemVersion: 34,
  brand: 'Acme',
  model: 'One',
  appVersion: '6.3.4',
  buildNumber: '77',
  screen: { width: 390 },
};

/** The catalogue settles its texts for the phone when it loads. */
const load = async (changes: object = {}) => {
  // Unlike `vi.mock`, `doMock` is not hoisted, so it can use `changes`, but it affects only
  // imports that come after it.
  vi.doMock('@/platform/device/deviceInfo', () => ({ deviceInfo: { ...phone, ...changes } }));
  // A static import would run before the mock and fix the texts for another phone.
  return (await import('.')).default;
};

// Without this, the import in `load` would return the catalogue cached by an earlier test.
beforeEach(() => {
  vi.resetModules();
});
// Runs after a failed test too, so a fake clock or a stubbed variable does not leak into the next
// one.
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

// `map` also passes the index, which `calcNumbers` ignores as it takes one parameter.
test('texts follow the values they are built from', async () => {
  const texts = await load();
  const { filter } = texts.dashboard.businessAnalytics.businessAnalyticsMain;
  const { infoText } = texts.dashboard.settings.voiceMail;

  // 11 ends in 1 yet takes the form for many, which a check of the last digit alone would miss.
  expect([0, 1, 3, 11].map(filter.calcNumbers)).toEqual(['Не выбрано', '1 номер', '3 номера', '11 номеров']);
  expect(infoText(10, '150')).toMatch(/составит 10 мин\. Ежемесячный платеж составит: 150 руб\.$/);
  // Half a rouble must count as paid; parsing the fee as an integer would turn it into 0.
  expect(infoText(10, '0.50')).toMatch(/составит: 0\.50 руб\.$/);
  // The empty string parses to NaN, which is falsy like zero.
  for (const fee of ['0', '0.00', ''])
    expect(infoText(10, fee)).toMatch(/мин\. Стоимость услуги: Бесплатно$/);
  const { notCodeVerify, notFingerprintVerify } = texts.extensionAuth.error;
  expect(notCodeVerify(1)).toMatch(/осталась 1 попытка$/);
  expect(notFingerprintVerify(2)).toMatch(/осталось 2 попытки$/);
  expect([1, 21, 22, 30].map(texts.autoAttendant.waitTime)).toEqual([
    '1 секунда',
    '21 секунда',
    '22 секунды',
    '30 секунд',
  ]);
  expect(texts.group.upsale.upSaleConnectionTerms()).toContain('«Добавить группу»');
  expect(texts.group.upsale.upSaleConnectionTerms(true)).toContain('«Сохранить изменения»');
});

// 321 and 320 sit on both sides of the limit in `sentenceBreak`, where 320 still counts as narrow.
test('sentences share a line on a narrow screen alone', async () => {
  const wide = await load({ screen: { width: 321 } });
  expect(wide.requestSubscribe.upSale.speech_analytics.terms).toMatch(/соглашаетесь\nс условиями/);
  // Both loads happen in one test, so `beforeEach` cannot clear the cache between them.
  vi.resetModules();
  const narrow = await load({ screen: { width: 320 } });
  expect(narrow.requestSubscribe.upSale.speech_analytics.terms).toMatch(/соглашаетесь с условиями/);
});

test('the mail to support names the phone, the version and the time', async () => {
  // Months count from zero, so 0 is January. The date is built and formatted in local time, which
  // keeps the result the same in any time zone.
  vi.useFakeTimers({ now: new Date(2024, 0, 5, 9, 7) });
  const { email } = (await load()).dashboard.settings;
  expect(email.getBody()).toBe(
    '\n\n\nВерсия OS: Android 34;\nМодель мобильного устройства: Acme One;\n' +
      'Версия приложения: 6.3.4 (77);\nДата формирования заявки: 05.01.2024 09:07.',
  );
});

test('the contacts and the store page come from the settings of the build', async () => {
  // The stubs come before `load`, because the settings may be read as soon as the modules are
  // imported.
  vi.stubEnv('EXPO_PUBLIC_SUPPORT_PHONE', '+74951234567');
  vi.stubEnv('EXPO_PUBLIC_IOS_STORE_URL', 'https://store.example/app');
  const { global } = await load({ hasAppStore: true });
  expect([global.tel, global.telTo]).toEqual(['8 (495) 123-45-67', '+74951234567']);
  expect(global.storeLink()).toBe('https://store.example/app?action=write-review');
});

test('codes without a text give none, misspelt keys do not compile', async () => {
  const texts = await load();
  expect(texts.api.authService.codesNames[1118]).toBeUndefined();
  expect(texts.whatsNew['6.0.0']).toBeUndefined();
  // @ts-expect-error no such key
  expect(texts.global.okay).toBeUndefined();
});
