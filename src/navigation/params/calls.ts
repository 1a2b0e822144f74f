import type { CallHistoryEntry, IBlackListNumberType } from '@/server/operations/models';
import type { DateRange } from '@/store/history/filter';
import type { TCallStatus } from '@/texts/enumIndex';
import type { IAddNumberToBlackListAction } from '@/texts/enums/screenModes';

/** Lists of calls and what they lead to. */
export interface CallsParams {
  WATSHistory: {
    title: string;
    filter: { statuses: TCallStatus[]; dateRange?: DateRange };
  };
  HistoryDetail: CallParams;
  WATSHistoryDetail: CallParams;
  /** The number to connect the user with. */
  RequestCallback: { callTo: CallHistoryEntry['external_number'] };
  /** The number and the employee that missed the call, for a first choice of number and group. */
  AutoRecall: { internalNumber: string; callInfo?: string | null };
  AddNumberToBlackList: {
    action: IAddNumberToBlackListAction;
    blackListNumberType: IBlackListNumberType;
    number?: string | null;
    comment?: string | null;
    /** Of the entry to update. */
    numberId?: string;
  };
}

interface CallParams {
  /** The call's `context_id`. */
  id: string;
  /** Told `false` when the user goes back: the list need not apply its first filter again. */
  changeNeedUpdate?: (isNeeded: boolean) => void;
}
