/*
 * Joins the employee list and the group list under one search phrase and hands both to the screen.
 * The phrase in the store changes with every keystroke, while a local copy, `sought`, follows once
 * typing has paused. That copy identifies the question for both `usePagedRows` lists and sets off
 * their loading, so rows that answered an earlier search are not shown as the answer to a new one.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { membersListLoader, pagedGroupsLoader } from '@/server/loaders';
import { employeesAC } from '@/store/actionCreatorIndex';
import { clearSearchPhrase } from '@/store/feature/employeesSlice';
import {
  getEmployeeSearchPhrase,
  getEmployeeSort,
  getEmployeesList,
  getEmployeesPage,
  getFirstEmployees,
  getGroupsByList,
  getGroupsPage,
  getProductId,
} from '@/store/selectorIndex';
import { usePagedRows } from './usePagedRows';

/** Whoever types is not disturbed by the lists of half a word. */
const TYPING_PAUSE_MS = 300;

/** The employees and the groups, both searched for the same words. Each segment begins with new lists. */
export function usePeople(segment: number) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const phrase = useSelector(getEmployeeSearchPhrase);
  const sort = useSelector(getEmployeeSort);
  const [sought, setSought] = useState(phrase);

  const firstEmployees = useSelector(getFirstEmployees);
  // Before the first answer, the employees already in the store stand in, but only without a
  // search. With one, `known` is undefined, which `usePagedRows` turns into an empty list, so
  // `items` stays undefined until the answer comes.
  const employees = usePagedRows({
    rows: useSelector(getEmployeesList),
    page: useSelector(getEmployeesPage),
    loader: membersListLoader,
    request: (id, wanted) =>
      employeesAC.getEmployees({ productId: id, searchText: phrase, isList: true, ...wanted }),
    question: `${sought}\n${sort.field}\n${sort.direction}`,
    known: sought ? undefined : firstEmployees,
  });
  const groups = usePagedRows({
    rows: useSelector(getGroupsByList),
    page: useSelector(getGroupsPage),
    loader: pagedGroupsLoader,
    request: (id, wanted) =>
      employeesAC.getGroups({ productId: id, searchText: phrase, isList: true, ...wanted }),
    question: sought,
  });

  const load = useHandler(() => {
    groups.load();
    employees.load();
  });
  const clearSearch = useHandler(() => {
    // Both are emptied in one step, so the full lists are asked for at once instead of after the
    // typing pause.
    dispatch(clearSearchPhrase());
    setSought('');
  });

  // Each new phrase cancels the timer of the one before. Two letters typed 100 ms apart give a
  // single change of `sought`, 300 ms after the second.
  useEffect(() => {
    const timer = setTimeout(() => setSought(phrase), TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [phrase]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them makes other lists
  useEffect(load, [load, productId, sought, segment]);

  return { phrase, sought, sort, employees, groups, clearSearch };
}
