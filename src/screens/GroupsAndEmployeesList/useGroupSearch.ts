import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTyping } from '@/components/search';
import { employeesAC } from '@/store/actionCreatorIndex';
import { getEmployeesFilter } from '@/store/selectorIndex';

/** Until the pause in the typing is over. */
const SEARCH_MS = 500;
const SHORTEST = 2;

/** What is typed, and after a pause what the groups are searched for. */
export function useGroupSearch() {
  const dispatch = useDispatch();
  const { name: filterString } = useSelector(getEmployeesFilter);
  const [text, setText] = useState(filterString ?? '');
  const [isLoading, setIsLoading] = useState(false);
  const search = useTyping((typed) => {
    if (!typed || typed.length >= SHORTEST) dispatch(employeesAC.setFilter({ name: typed }));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each letter begins the pause anew
  useEffect(() => {
    const timer = setTimeout(() => setIsLoading(false), SEARCH_MS);
    return () => clearTimeout(timer);
  }, [text]);

  const onChangeSearch = (typed: string) => {
    // A phone also tells of a text that was pasted over itself.
    if (typed === text) return;
    setText(typed);
    setIsLoading(true);
    search(typed);
  };
  return { text, filterString, isLoading, onChangeSearch };
}
