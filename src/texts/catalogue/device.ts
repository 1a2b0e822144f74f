import dayjs from 'dayjs';
import { Dimensions, Platform } from 'react-native';

export const isIOS = Platform.OS === 'ios';

/** Two sentences share a line on a narrow screen, where the text wraps anyway. */
export const lineBreak = Dimensions.get('window').width <= 320 ? ' ' : '\n';

export const getSupportMailBody = (): string =>
  [
    '\n\n',
    `Версия OS: ${Platform.OS} ${Platform.Version};`,
    `Дата формирования заявки: ${dayjs().format('DD.MM.YYYY HH:mm')}.`,
  ].join('\n');
