/*
 * Writes a request, finds it by search and continues its conversation, with a picture in the first
 * message and a document in the second. The names of the files are those that the pickers in
 * `expo.js` hand out.
 */
import type { Journey } from '../steps';

/** A request to the support is written with its category, found in the list, and answered once more with a file. */
const journey: Journey = async ({ signIn, press, type, text, picture }) => {
  await signIn();
  await press('Чат с поддержкой');
  await picture('requests');
  await press('Создать новую заявку');
  await type('Введите тему заявки', 'Эхо в трубке');
  await press('Выберите категорию');
  await press('Нет связи');
  await press('Выбрать');
  // The category brings a hint of what to write.
  await text(/Минимум 3 примера звонков/);
  await type('Введите текст заявки', 'С утра слышно эхо');
  await type('Контактное лицо', 'Анна');
  await type('Введите email', 'anna@example.ru');
  await press('Прикрепить файл');
  await press('Выбрать изображение');
  // On an iPhone this also shows that a compatible format was asked for, since the picker gives
  // `photo.heic` otherwise.
  await text(/photo\.jpg/);
  await picture('new-request');
  await press('Отправить');

  // Written in lower case, it must still find the capitalised topic.
  await type('Поиск по заявкам', 'эхо');
  await press('Эхо в трубке');
  await text('С утра слышно эхо');
  await type('Введите сообщение', 'И сейчас тоже');
  await press('Прикрепить файл');
  await press('Выбрать файл');
  await press('Отправить');
  await text('И сейчас тоже');
  await text('document.pdf');
  await press('document.pdf');
  await picture('conversation');
};

export default journey;
