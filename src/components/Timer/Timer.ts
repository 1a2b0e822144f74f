import { getFormattedSecMin } from '@/texts/format';

const TICK = 1000;

interface TimerOptions {
  /** Whole seconds to wait. */
  beginTime: number;
  /** Gets the time left, once a second. The first report comes after the first second. */
  setFunction: (time: string) => void;
  successFunction: () => void;
}

/** Counts a wait down by the clock, so that time spent in the background counts too. */
export class Timer {
  /** Minutes and seconds; more than an hour is shown in minutes. */
  static readonly timeFormat = (seconds: number) => getFormattedSecMin(Math.max(seconds, 0));

  private readonly startTime = Date.now();
  private readonly timerId = setInterval(() => this.doTick(), TICK);

  constructor(private readonly options: TimerOptions) {}

  clear = () => clearInterval(this.timerId);

  private doTick() {
    const passed = Math.round((Date.now() - this.startTime) / TICK);
    const left = this.options.beginTime + 1 - passed;
    if (left > 0) {
      this.options.setFunction(Timer.timeFormat(left));
      return;
    }
    this.clear();
    this.options.successFunction();
  }
}
