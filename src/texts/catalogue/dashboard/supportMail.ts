import dayjs from 'dayjs';
import { deviceInfo } from '@/platform/device/deviceInfo';

/** The facts that support asks for first; the user writes above them. */
export function getSupportMailBody(): string {
  const { systemName, systemVersion, brand, model, appVersion, buildNumber } = deviceInfo;
  return [
    '\n\n',
    `Версия OS: ${systemName} ${systemVersion};`,
    `Модель мобильного устройства: ${brand} ${model};`,
    `Версия приложения: ${appVersion} (${buildNumber});`,
    `Дата формирования заявки: ${dayjs().format('DD.MM.YYYY HH:mm')}.`,
  ].join('\n');
}
