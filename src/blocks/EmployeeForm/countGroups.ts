/*
 * Words the number of chosen groups; participle and noun are inflected separately, so 2 takes
 * choiceMore but groupsTillFour.
 */
import texts from '@/texts/catalogue';
import { getPluralForm } from '@/texts/pluralForm';

const { choiceOne, choiceMore, group, groupsTillFour, groups } = texts.employees.newEmployee;

/** "Выбрана (1) группа", "Выбрано (5) групп". */
export const countGroups = (count: number): string =>
  `${getPluralForm(count, choiceOne, choiceMore, choiceMore)}(${count})${getPluralForm(count, group, groupsTillFour, groups)}`;
