import type { DateRange } from '@/store/history/filter';
import type { TCallStatus } from '@/texts/enumIndex';

/** Lists of calls and what they lead to. */
export interface CallsParams {
  WATSHistory: {
    title: string;
    filter: { statuses: TCallStatus[]; dateRange?: DateRange };
  };
  HistoryDetail: CallParams;
  WATSHistoryDetail: CallParams;
}

interface CallParams {
  /** The call's `context_id`. */
  id: string;
  /** Told `false` when the user goes back: the list need not apply its first filter again. */
  changeNeedUpdate?: (isNeeded: boolean) => void;
}
