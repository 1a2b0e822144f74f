/*
 * Queues writes, a removal and a read without waiting between them, and expects the read to find
 * nothing.
 */
import { expect, test } from 'vitest';
import { inTurn } from './inTurn';
import { createMemoryStorage } from './memoryStorage';

test('a removal waits for a slower write, and a failure holds nothing up', async () => {
  const memory = createMemoryStorage();
  const storage = inTurn({
    ...memory,
    setItem: async (key, value) => {
      await new Promise((resolve) => setTimeout(resolve, 5));
      if (!value) throw new Error('refused');
      await memory.setItem(key, value);
    },
  });
  // The expectation is attached at once, so that the rejection has a handler when it comes.
  const refused = expect(storage.setItem('TOKEN', '')).rejects.toThrow('refused');
  storage.setItem('TOKEN', 'secret');
  storage.removeItem('TOKEN');
  expect(await storage.getItem('TOKEN')).toBeNull();
  await refused;
});
