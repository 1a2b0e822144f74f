import texts from '@/texts/catalogue';

const { choiceOne, choiceMore, group, groupsTillFour, groups } = texts.employees.newEmployee;

/** "Выбрана (1) группа", "Выбрано (5) групп". */
export function countGroups(count: number): string {
  const lastDigit = count > 20 ? count % 10 : count;
  const isOne = lastDigit === 1;
  const isFew = lastDigit > 1 && lastDigit <= 4;
  return `${isOne ? choiceOne : choiceMore}(${count})${isOne ? group : isFew ? groupsTillFour : groups}`;
}
