// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import type { CallHistoryEntry } from '@/server/operations/models';
import { cycleAC } from '@/store/actionCreatorIndex';
import { setPeriod } from '@/store/feature/periodSlice';
import { renderScreen } from '@/testing/renderScreen';
import { watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { dateUnit } from '@/texts/DateUtil';
import { Report } from './Report';

it('shows no calls of another reason, and begins anew after a failure', async () => {
  const app = await startTestStore();
  await app.signIn('analytics');
  await app.chooseProduct();
  // A leftover call of another reason. Its total of 900 cannot match the pattern for 2xx awaited
  // below, so only a fresh answer can end that wait.
  const other: CallHistoryEntry = { context_id: '1', external_number: 'Чужой', context_start_time: '' };
  app.dispatch(
    cycleAC.cycleSuccess({
      missedCallsReasonsHistoryData: {
        missedCallsReasonsHistoryResult: { data: { total_count: 900, total_duration: 1, list: [other] } },
      },
    }),
  );
  app.dispatch(setPeriod(dateUnit.month));
  // Watching starts before the screen is rendered, so the very first request is recorded too.
  const sent = watchRequests(app);
  // Only one request fails: the first brings up the retry button, and the one sent by pressing it
  // can succeed.
  app.operator.faults.set({ on: 'missedCallsReasonsHistoryRequest', answer: 500, times: 1 });
  const params = { reason: 'dial', code: 101, description: 'Номер занят' } as const;
  renderScreen(Report, { store: app.store, params });

  fireEvent.click(await screen.findByText(/Попробовать снова/, undefined, { timeout: 9000 }));
  await screen.findByText(/^Всего 2\d\d$/, undefined, { timeout: 9000 });
  expect(screen.queryByText('Чужой')).toBeNull();
  const requests = sent('missedCallsReasonsHistoryRequest');
  expect(requests.length).toBeGreaterThan(1);
  // The offset is the number of calls shown. Had the leftover call been counted, the requests
  // would have asked for offset: 1 and skipped a row.
  for (const request of requests) expect(request).toContain('offset: 0');
}, 20_000);
