/*
 * Gathers the Russian wording for pictures, calls and controls: two tables to look names up in,
 * single phrases, and three functions that set given values into a phrase. The table of pictures
 * takes any string as its key, so its type makes a caller reckon with `undefined`; the table of
 * calls won't compile unless it names every member of `TCallIconType`.
 */
import { TCallIconType } from './enums/callTypes';

/** Names that only screen readers say: what a picture does when it serves as a button. */
export const spokenNames: Record<string, string | undefined> = {
  add_users: 'Добавить',
  backspace: 'Стереть',
  closed: 'Очистить',
  garbage: 'Удалить',
  history_menu_icon: 'Действия',
  ic_add: 'Добавить',
  ic_back: 'Назад',
  ic_bill: 'Выставить счет',
  ic_calendar: 'Выбрать дату',
  ic_call_transcripts: 'Расшифровка',
  ic_call_transcripts_fill: 'Расшифровка',
  ic_call_transcripts_grey: 'Расшифровка',
  ic_close: 'Закрыть',
  ic_closed: 'Удалить',
  ic_closed_grey: 'Закрыть',
  ic_closed_white: 'Закрыть',
  ic_copy: 'Копировать',
  ic_edit: 'Редактировать',
  ic_eye: 'Показать пароль',
  ic_face_id_button: 'Войти с помощью Face ID',
  ic_filter_inactive: 'Фильтр',
  ic_fingerprint: 'Войти по отпечатку пальца',
  ic_info: 'Подсказка',
  ic_message: 'Чат с поддержкой',
  ic_paperclip: 'Прикрепить файл',
  ic_pause: 'Пауза',
  ic_play: 'Слушать',
  ic_player_double_speed: 'Ускорить вдвое',
  ic_player_double_speed_active: 'Обычная скорость',
  ic_player_pause: 'Пауза',
  ic_player_play: 'Слушать',
  ic_search: 'Поиск',
  ic_search_gray: 'Поиск',
  ic_search_white: 'Поиск',
  ic_send: 'Отправить',
  ic_settings: 'Настройки',
  ic_share: 'Экспорт',
  ic_share_call_record: 'Поделиться записью',
  ic_share_record: 'Поделиться записью',
  ic_trash: 'Удалить',
  info: 'Подсказка',
  more: 'Действия',
  plus: 'Добавить',
};

/** What the picture beside a call shows. */
export const callNames: Record<TCallIconType, string> = {
  [TCallIconType.green_up]: 'Исходящий',
  [TCallIconType.red_up]: 'Исходящий без ответа',
  [TCallIconType.green_down]: 'Входящий',
  [TCallIconType.red_down]: 'Пропущенный',
  [TCallIconType.conf]: 'Аудиоконференция',
  [TCallIconType.green_group]: 'Групповой',
  [TCallIconType.red_group]: 'Групповой без ответа',
};

export const PLAYER = 'Проигрыватель';
export const PLAYED_PART = 'Перемотка';
export const NAMELESS = 'Без имени';
export const REFUSED = 'Не принято, проверьте значение';
export const LOADING = 'Загрузка';
export const REFRESH = 'Обновить';
export const PREVIOUS_MONTH = 'Предыдущий месяц';
export const NEXT_MONTH = 'Следующий месяц';
export const SHOW_AS_BARS = 'Показать столбцами';
export const SHOW_AS_RING = 'Показать кольцом';
/**
 * The counterpart of `ic_eye` in the table above, which says "Показать пароль".
 */
export const HIDE_PASSWORD = 'Скрыть пароль';

/**
 * Both numbers are written as given: 3 and 4 make "Введено 3 из 4", and a count above the length
 * would be written just so.
 */
export const describeTyped = (count: number, length: number) => `Введено ${count} из ${length}`;
export const describeHandle = (name: string) => `Переместить: ${name}`;
/**
 * Nothing is added to the place, so an index from zero has to be raised before it comes here:
 * index 0 of 5 is passed as 1 and gives "Место 1 из 5".
 */
export const describePlace = (place: number, count: number) => `Место ${place} из ${count}`;
