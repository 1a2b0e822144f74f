/*
 * Checks that changeWidgets queues its calls, with three changes started together on one stored
 * list.
 */
import { expect, it } from 'vitest';
import { LocalStore } from './LocalStore';
import { changeWidgets, list } from './mainScreenWidgets';

it('loses no change when several cards fold at once', async () => {
  await LocalStore.storeData('MAIN_SCREEN_ORDER', JSON.stringify(list));
  const fold = (folded: string) =>
    changeWidgets(({ widgets }) =>
      widgets?.map((widget) => (widget.tag === folded ? { ...widget, isCollapsed: true } : widget)),
    );
  // None waits for the others here. If each read the list before the others had written, the last
  // write would win and leave fewer than three folded.
  await Promise.all([fold('CallsWidget'), fold('GroupsWidget'), fold('SchemesWidget')]);

  const stored = JSON.parse((await LocalStore.retrieveData('MAIN_SCREEN_ORDER')) ?? '');
  const folded = stored.filter(({ isCollapsed }: { isCollapsed: boolean }) => isCollapsed);
  expect(folded).toHaveLength(3);
});
