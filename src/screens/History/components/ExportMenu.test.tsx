// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { formatCall } from '@/store/history/formatCall';
import type { FormattedSection } from '@/store/history/formatSections';
import { renderInApp } from '@/testing/renderScreen';
import { shareHistoryToHTML } from '../HistoryShareUtils';
import { ExportMenu } from './ExportMenu';

// The real module is spread in first, so getExported still does the counting and only the sharing
// is replaced.
vi.mock('../HistoryShareUtils', async (load) => ({ ...(await load<object>()), shareHistoryToHTML: vi.fn() }));

it('exports the calls that came after the question was asked', () => {
  // Without sections the count falls back to an empty list, hence the 0 below.
  const { rerender } = renderInApp(<ExportMenu isOpen onClose={vi.fn()} />);
  fireEvent.click(screen.getByText('Экспорт пропущенных вызовов'));
  expect(screen.getByText(/список звонков: 0\./)).toBeTruthy();

  const calls = ['0', '1', '0'].map((context_status, id) =>
    formatCall({ context_id: `${id}`, context_start_time: '', context_status }),
  );
  // The next page begins with the last call of the one before when another came meanwhile.
  const data = [...calls, calls[2]];
  // Four entries with ids 0, 1, 2, 2 and statuses 0, 1, 0, 0: the repeated id is merged, and two
  // of the three remaining calls are missed.
  const sections = [{ data }] as unknown as FormattedSection[];
  rerender(<ExportMenu isOpen={false} onClose={vi.fn()} sections={sections} />);
  expect(screen.getByText(/список звонков: 2\./)).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'Экспорт' }));
  // The sections are handed over with the repeated call still in them, as the export merges it by
  // itself.
  expect(shareHistoryToHTML).toHaveBeenCalledWith(true, sections);
  expect(screen.queryByText(/список звонков/)).toBeNull();
});
