import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';
import { sources } from '../config/sources';

/** Where it is afternoon: just after midnight nobody has called yet, wherever the tests run. */
const AFTERNOON = 15;
const ahead = AFTERNOON - new Date().getUTCHours();
const east = ahead > 12 ? ahead - 24 : ahead;
// These zones count to the west.
const TZ = `Etc/GMT${east > 0 ? '-' : '+'}${Math.abs(east)}`;

/** Files begin by their size, but these do much with few lines. */
const LONG = /\/(wander|kit\w+)\.test\.ts$/;

class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const sorted = await super.sort(files);
    const isLong = ({ moduleId }: TestSpecification) => LONG.test(moduleId);
    return [...sorted.filter(isLong), ...sorted.filter((file) => !isLong(file))];
  }
}

// Each file drives a page of its own against an operator of its own.
export default defineConfig({
  resolve: { alias: [sources] },
  test: {
    env: { TZ },
    include: ['e2e/**/*.test.ts'],
    testTimeout: 60_000,
    hookTimeout: 60_000,
    maxWorkers: 4,
    sequence: { sequencer: LongestFirst },
    // A page on a busy machine may miss a moment, and be as busy the next time; a real fault fails always.
    retry: 2,
    expect: { poll: { timeout: 15_000 } },
  },
});
