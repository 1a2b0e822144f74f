/**
 * What goes wrong on purpose. Without `answer` and `result` the operation works, only later or
 * with the given number of polls.
 */
export interface Fault {
  /** Name of a GraphQL operation or path of a request ("/check"); "*" means every request. */
  on: string;
  /** Strikes no reading: some have the name of a change. */
  isForChanges?: boolean;
  /** HTTP status to answer with, or a connection that breaks. */
  answer?: number | 'dropped';
  /** The server does its work all the same, and only its answer is lost. */
  acts?: boolean;
  /** Answered in place of the operation's own result (or of the path's body); nothing is done. */
  result?: unknown;
  /** Milliseconds until the answer leaves. */
  delay?: number;
  /** How often a report says that it is not ready. */
  polls?: number;
  /** Number of requests that it strikes; endless when left out. */
  times?: number;
}

export class Faults {
  private list: Fault[] = [];

  set(fault: Fault) {
    this.list = [...this.list.filter(({ on }) => on !== fault.on), { ...fault }];
  }

  clear(on?: string) {
    this.list = on === undefined ? [] : this.list.filter((fault) => fault.on !== on);
  }

  /** The fault that strikes a request with these names; each call uses up one of its `times`. */
  take(names: readonly string[], isChange = false): Fault | undefined {
    const fault = this.list.find(
      ({ on, isForChanges }) => (on === '*' || names.includes(on)) && (isChange || !isForChanges),
    );
    if (fault?.times !== undefined) {
      fault.times -= 1;
      if (fault.times <= 0) {
        this.list = this.list.filter((other) => other !== fault);
      }
    }
    return fault;
  }
}

/** The connection broke: the caller gets no answer at all. */
export class DroppedConnection extends Error {
  constructor() {
    super('The connection was dropped');
  }
}
