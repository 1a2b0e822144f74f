/*
 * Lets the user mark groups and tells the caller about them in one of three ways. A single choice
 * without a button closes the page at once, a button hands over the first mark, and otherwise each
 * tap is told while the page stays open. The marks live here and start from activeGroupIds, which
 * remains the measure for changes and for the order of the rows.
 */
import { useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { type ChoiceId, ChoiceList, Page } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { getNotEmptyGroups } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { useGroupsReload } from './useGroupsReload';
import { useHandBack } from './useHandBack';

/**
 * One shared array: a fresh default on each render would make the memo of items start again every
 * time.
 */
const none: string[] = [];

/** Chooses one group or several for any screen. */
export function GroupChange({ navigation, route: { params } }: ScreenProps<'GroupChange'>) {
  const { title = texts.employees.groupChange, getGroup, rootScreen, activeGroupIds = none } = params;
  const { isNotMultiSelect = false, showSaveBtn = false } = params;
  const groups = useSelector(getNotEmptyGroups);
  const handBack = useHandBack(navigation);
  const [marked, setMarked] = useState<readonly ChoiceId[]>(activeGroupIds);
  // Compares without regard to order: "1, 2" and "2, 1" count as unchanged. Going back to the
  // first choice disables the button again.
  const hasChanged =
    marked.length !== activeGroupIds.length || activeGroupIds.some((id) => !marked.includes(id));

  // For this one screen the chosen groups come first and the rest keep their order. It goes by the
  // initial ids and not by the marks, so rows do not jump under the finger.
  const items = useMemo(() => {
    const rows = groups.map(({ id, name }) => ({ id, text: name }));
    if (rootScreen !== IScreensNames.AutoAttendantRule) return rows;
    const isChosen = ({ id }: { id: string }) => activeGroupIds.includes(id);
    return [...rows.filter(isChosen), ...rows.filter((row) => !isChosen(row))];
  }, [groups, rootScreen, activeGroupIds]);

  // getGroup only prepares a function, hence the second pair of brackets. An id without a group
  // tells nothing.
  const tell = (groupId?: ChoiceId) => {
    const group = groups.find(({ id }) => id === groupId);
    if (group) getGroup(group)();
  };
  // A multiple choice reports the whole new selection, so the tapped id is the one found in only
  // one of the two lists. With "1" marked and "1, 3" chosen it is "3"; if "3" alone follows, it is
  // "1". Unmarking is therefore told as well.
  const choose = (chosen: ChoiceId[]) => {
    const [tapped] = isNotMultiSelect
      ? chosen
      : [...chosen, ...marked].filter((id) => chosen.includes(id) !== marked.includes(id));
    setMarked(chosen);
    if (isNotMultiSelect && !showSaveBtn) handBack(() => tell(tapped));
    else if (rootScreen !== IScreensNames.IVRSchemeCreate) tell(tapped);
  };

  return (
    <Page
      title={title}
      transparentWATS
      rightNavBarItem={
        showSaveBtn
          ? {
              title: texts.global.choice,
              disabled: !hasChanged,
              onPress: () => handBack(() => tell(marked[0])),
            }
          : undefined
      }
      scrolls={false}
    >
      <ChoiceList
        searchFor={texts.group.name}
        items={items}
        selected={marked}
        onChange={choose}
        isMultiple={!isNotMultiSelect}
        emptyText={texts.employees.noGroups}
        {...useGroupsReload()}
      />
    </Page>
  );
}
