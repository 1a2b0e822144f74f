// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { LocalStore } from '@/services/LocalStore';
import { list } from '@/services/mainScreenWidgets';
import { renderScreen } from '@/testing/renderScreen';
import { MainScreenSettings } from './MainScreenSettings';

/**
 * The tags in their stored order, or an empty list while nothing is stored. `waitFor` repeats this
 * reading until the write has arrived.
 */
const getTags = async () =>
  JSON.parse((await LocalStore.retrieveData('MAIN_SCREEN_ORDER')) ?? '[]').map(
    ({ tag }: { tag: string }) => tag,
  );

it('keeps the place of the analytics while this exchange doesn’t have them', async () => {
  await LocalStore.storeData('MAIN_SCREEN_ORDER', JSON.stringify(list));
  renderScreen(MainScreenSettings);
  const handle = await screen.findByRole('slider', { name: 'Переместить: Вызовы' });
  expect(screen.queryByText('Бизнес-аналитика')).toBeNull();
  // Each key press moves the card one place among the shown ones. The analytics aren't among them,
  // and stay third in the stored order below.
  fireEvent.keyDown(handle, { key: 'ArrowUp' });
  fireEvent.keyDown(handle, { key: 'ArrowUp' });
  await waitFor(async () =>
    expect(await getTags()).toEqual([
      'CallsWidget',
      'Balance',
      'BusinessAnalyticsWidget',
      'Calls',
      'GroupsWidget',
      'CallRecordsWidget',
      'VoiceMailWidget',
      'SchemesWidget',
    ]),
  );
});

it('begins anew when what was kept can’t be used', async () => {
  // One card too few. The length no longer matches `list`, so the screen takes the full list and
  // also writes it back.
  await LocalStore.storeData('MAIN_SCREEN_ORDER', JSON.stringify(list.slice(1)));
  renderScreen(MainScreenSettings);
  await waitFor(async () => expect(await getTags()).toEqual(list.map(({ tag }) => tag)));
});
