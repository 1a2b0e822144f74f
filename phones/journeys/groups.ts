/*
 * Takes one group through its whole life, so that the list ends without it. The name typed at the
 * start is what later finds the group and proves it gone.
 */
import type { Journey } from '../steps';

/** A group is made with an algorithm that costs money, then changed and deleted. */
const journey: Journey = async ({ press, type, text, gone, picture, signIn }) => {
  await signIn('groups');
  await press('Сотрудники');
  await press('Группы');
  await press('Добавить');
  await type('Название', 'Ночная смена');
  await press(/^Алгоритм распределения/);
  await picture('algorithms');
  await press(/^Кто меньше ответил/);
  // The warning about paid services must appear before anything is saved.
  await text(/При сохранении настроек будут подключены/);
  await press('Ожидание до ответа оператора');
  await picture('waiting');
  await press('Назад');
  await picture('new-group');
  await press('Сохранить');

  await press(/^Ночная смена/);
  await press('Изменить');
  await press('Удалить группу');
  // The press before only asks; this one confirms.
  await press('Удалить');
  await gone('Ночная смена');
};

export default journey;
