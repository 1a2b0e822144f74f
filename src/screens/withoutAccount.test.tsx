// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import type { ScreenComponent } from '@/navigation/screenNavigation';
import { LocalStore } from '@/services/LocalStore';
import { accountAC } from '@/store/actionCreatorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { BlackListSubscribe } from './BlackList/BlackListSubscribe';
import { GroupsAndEmployeesList } from './GroupsAndEmployeesList/GroupsAndEmployeesList';
import { Melodies } from './Melodies/Melodies';
import { IncomingLines } from './Numbers/IncomingLines';
import { SpeechAnalyticsUpSale } from './Offers/SpeechAnalyticsUpSale';
import { RecallNumber } from './Pickers/RecallNumber';
import { CallRecordEmployee } from './RecordingRules/CallRecordEmployee';

// Vitest hoists this above the imports, so the screens load the silent module although they are
// imported earlier in the text.
vi.mock('@/platform/device/sound', () => import('@/testing/silentSound'));

// The exchange that these pages are about comes with the account.
it.each<[string, ScreenComponent, string]>([
  ['numbers', IncomingLines, '+7 495 111-22-01'],
  ['melodies', Melodies, 'Колокольчики'],
  ['groups', GroupsAndEmployeesList, 'Продажи'],
  ['whose calls are recorded', CallRecordEmployee, 'Сотрудник'],
  ['a choice of numbers', RecallNumber, '+7 495 111-22-01'],
  ['that an option is connected', BlackListSubscribe, 'Услуга подключена'],
  ['what a speech service costs', SpeechAnalyticsUpSale, 'Абонентская плата'],
])('reads an account again that could not be read, and then shows %s', async (_, page, row) => {
  const app = await startTestStore();
  await app.signIn();
  await LocalStore.storeData('ONBOARDING_CREATE_GROUP_BEFORE_SHOWN', 'true');
  // Set after signing in, which must succeed. The request dispatched next then meets the 404, and
  // the page is drawn without an account.
  app.operator.faults.set({ on: 'account', answer: 404 });
  app.dispatch(accountAC.receiveAccountStart());
  // The screens in the table expect different parameters; `never` fits each of them.
  renderScreen(page, { store: app.store, params: {} as never });
  const retry = await screen.findByText('Попробовать снова?');
  // Cleared before the press, since the second attempt would otherwise fail like the first.
  app.operator.faults.clear();
  fireEvent.click(retry);
  // The page is not drawn anew, so the row shows that the same page recovers once the account has
  // been read.
  expect(await screen.findByText(row)).toBeTruthy();
});
