import type { Context, Resolvers } from './context';

const keptReports = 500;

interface ForHash {
  hash?: string;
}

/** Thrown by a report that can't be made: "db-error", "concurrent-request" or "time-limit". */
export class ReportFailure extends Error {}

/**
 * A report is asked for in two steps: the request gives a hash, and its result says "in_progress"
 * until the report is ready.
 */
export const report = <Args extends object>(
  name: string,
  build: (args: Args, context: Context) => unknown,
): Resolvers => ({
  [`${name}Request`]: (args: Args, { world }: Context) => {
    const hash = world.secret();
    world.reports.set(hash, { args, polls: 0 });
    const [oldest] = world.reports.keys();
    if (world.reports.size > keptReports && oldest) {
      world.reports.delete(oldest);
    }
    return { hash, status: 'request' };
  },
  [`${name}Result`]: ({ hash = '' }: ForHash, context: Context) => {
    const asked = context.world.reports.get(hash);
    if (!asked) {
      return { hash, status: 'error', errorCode: 'db-error', data: null };
    }
    asked.polls += 1;
    if (asked.polls <= context.polls) {
      return { hash, status: 'in_progress', data: null };
    }
    try {
      return { hash, status: 'complete', data: build(asked.args as Args, context) };
    } catch (error) {
      if (error instanceof ReportFailure) {
        return { hash, status: 'error', errorCode: error.message, data: null };
      }
      throw error;
    }
  },
});
