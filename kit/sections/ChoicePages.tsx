/*
 * Fills a page of multiple choice with a long computed list and keeps what was applied in state.
 */
import { useState } from 'react';
import { type Choice, type ChoiceId, ChoicePage } from '@/components/ChoiceList';

/**
 * `Kit` then draws neither its scroll view nor its heading, so the page has to bring its own
 * title, equal to the file's name.
 */
export const isPage = true;

const names = ['Алексей Кузьмин', 'Борис Волков', 'Вера Крылова', 'Галина Титова', 'Ирина Лебедева'];

/**
 * The first five have bare names; later ones repeat them with the id to stay distinct: 5 is
 * `Алексей Кузьмин 5`. Ids 5, 12, 19 and so on get a description, `Добавочный 105` for the first.
 */
const people: Choice[] = Array.from({ length: 5000 }, (_, id) => ({
  id,
  text: id < names.length ? names[id] : `${names[id % names.length]} ${id}`,
  description: id % 7 === 5 ? `Добавочный ${100 + id}` : undefined,
  isFixed: id === 7,
}));

/** A picker of 5000 employees. */
export default function ChoicePages() {
  // Ids, not positions on the screen: 2 is `Вера Крылова`, 4 is `Ирина Лебедева`.
  const [selected, setSelected] = useState<ChoiceId[]>([2, 4]);
  return (
    <ChoicePage
      title="ChoicePages"
      searchFor="Фамилия или имя сотрудника"
      items={people}
      selected={selected}
      isMultiple
      onApply={setSelected}
      backButtonAction={() => undefined}
    />
  );
}
