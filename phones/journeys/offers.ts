import type { Journey } from '../steps';

/** The banner's offer connects the call back of missed calls for a group, and the next banner takes its place. */
const journey: Journey = async ({ signIn, press, text, gone, picture }) => {
  await signIn('calls');
  await text('Перезвоним за вас');
  await press('Подробнее');
  await press('Группа');
  await press('Продажи');
  await picture('offer');
  await press('Подключить');
  await text('Услуга подключена');
  await gone('Перезвоним за вас');
};

export default journey;
