// @vitest-environment jsdom
import { renderHook, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { employeesAC } from '@/store/actionCreatorIndex';
import { surround } from '@/testing/renderScreen';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { useNewGroup } from '.';

// The hook's own reading and the one dispatched here overlap; the callback still has to be called
// exactly once, with the new group.
it('chooses the group that was made, also when its making has the groups read at the same time', async () => {
  const app = await startTestStore();
  const productId = await openProduct(app);
  const product = app.operator.account('demo').product(productId);
  // Empties the product's groups in place and keeps the first, which is put back later as the one
  // just made.
  const [group] = product.groups.splice(0);
  const comeBack = vi.fn();
  // Keeps the focus listener, so that calling comeBack plays the return to the screen.
  const addListener = vi.fn((_event, listener) => comeBack.mockImplementation(listener));
  const { result } = renderHook(() => useNewGroup({ navigate: vi.fn(), addListener }), surround(app));
  const choose = vi.fn();
  result.current.makeGroup(choose);

  product.groups.push(group);
  comeBack();
  // Not preceded by an await, so this reading starts while the hook's is under way.
  app.dispatch(employeesAC.getGroups({ productId }));
  await waitFor(() =>
    expect(choose).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: group.id })),
  );
});
