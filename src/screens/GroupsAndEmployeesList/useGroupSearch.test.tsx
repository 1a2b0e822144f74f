// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { surround } from '@/testing/renderScreen';
import { useGroupSearch } from './useGroupSearch';

it('ends its loading after a text was pasted over itself', () => {
  vi.useFakeTimers();
  const { result } = renderHook(() => useGroupSearch(), surround({}));
  // The second text equals the one held, so the effect that ends the loading does not run again.
  // The hook must ignore it before it sets `isLoading`.
  for (const typed of ['Анна', 'Анна']) {
    act(() => result.current.onChangeSearch(typed));
    act(() => vi.runAllTimers());
    expect(result.current.isLoading).toBe(false);
  }
});
