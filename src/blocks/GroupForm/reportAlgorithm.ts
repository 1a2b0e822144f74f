/*
 * Reports the choice of a dialling algorithm to analytics. A choice with an upsale text first
 * sends a paid event, which differs between editing and adding; then the algorithm's own event
 * follows, with that difference as its value.
 */
import type { AlgorithmChoice } from '@/navigation/params/groups';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp, TEventPropValue } from '@/services/analytics/events';
import { EDialAlgorithms } from '@/texts/enums/dialAlgorithms';

/**
 * The Record type makes the compiler demand an entry for every algorithm, so a new one can't be
 * forgotten. An undefined entry means that no event of its own is sent.
 */
const events: Record<EDialAlgorithms, TEvent | undefined> = {
  [EDialAlgorithms.serial_by_priority]: TEvent.Groups_Algoritm_Change_Posled,
  [EDialAlgorithms.random]: TEvent.Groups_Algoritm_Change_Sluchay,
  [EDialAlgorithms.parallel_by_priority]: TEvent.Groups_Algoritm_Change_Parallel,
  [EDialAlgorithms.parallel]: TEvent.Groups_Algoritm_Change_Odnovrem,
  [EDialAlgorithms.most_idle]: TEvent.Groups_Algoritm_Change_Ravnomer,
  [EDialAlgorithms.answ_calls]: TEvent.Groups_Algoritm_Change_Kto_menshe,
  [EDialAlgorithms.talk_time]: TEvent.Groups_Algoritm_Change_Naimenshe,
  [EDialAlgorithms.same_employee]: undefined,
};

export function reportAlgorithm({ code, upSaleText }: AlgorithmChoice, isEditMode: boolean) {
  if (upSaleText) {
    AnalyticsService.reportEvent(isEditMode ? TEvent.Groups_Change_Paid : TEvent.Groups_Add_New_Paid);
  }
  const event = events[code];
  const value = isEditMode ? TEventPropValue.change : TEventPropValue.add;
  if (event) AnalyticsService.reportEvent(event, { [TEventProp.value]: value });
}
