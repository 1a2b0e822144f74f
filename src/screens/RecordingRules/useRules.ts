/*
 * Keeps its own copy of the recording rules next to the one in the store, so that a switch shows
 * before the server has answered. New contents of the store are merged in by updateRules.
 * Switching and deleting share one loader and one busyRule, and therefore only one of them runs at
 * a time.
 */
import { useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { ToastService } from '@/components';
import { useChange } from '@/components/hooks';
import { ILoaderName, isRequestStateSuccess, Loader } from '@/server/loaders';
import type { CallRecRule } from '@/server/operations/models';
import { accountAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import type { Recognition } from '@/store/requests/recognise';
import { getCallsRecRules, getEmployees, getGroups, selectRequestState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { isRecording, updateRules } from './rules';

const { toast } = texts.dashboard.settings.callRecordSettings;
const loader = new Loader(ILoaderName.callRecRuleDelete);

export const rulesLoader = new Loader(ILoaderName.GetCallRecRules);

export const readRules = (productId: string) =>
  accountAC.getCallRecRulesStart({ productId, loader: rulesLoader });

/** The exchange's recording rules in the order in which they are shown, each switched and deleted at once. */
export function useRules(productId: string) {
  const stored = useSelector(getCallsRecRules);
  // Undefined means that no rules have been read yet, which isNobodyRecorded tells apart from an
  // empty list.
  const [known, setRules] = useState<readonly CallRecRule[] | undefined>(stored);
  const rules = known ?? [];
  // If the store loses its rules, the last ones stay on the screen.
  useChange(stored, () => {
    if (stored) setRules((shown = []) => updateRules(shown, stored));
  });

  const employees = useSelector(getEmployees);
  const groups = useSelector(getGroups);
  const areEmployeesRead = isRequestStateSuccess(useSelector(selectRequestState(ILoaderName.EmployeesList)));
  const areGroupsRead = isRequestStateSuccess(useSelector(selectRequestState(ILoaderName.GroupList)));
  // Until both lists are read, every active rule counts as recording: a name that isn't found may
  // just not have arrived.
  const areNamesRead = areEmployeesRead && areGroupsRead;

  const readAgain = () => [readRules(productId)];
  const tellFailure = () => ToastService.getInstance().showError(toast.error);
  // Replaces the rule with the same id at its own place, so the order stays.
  const place = (changed: CallRecRule) =>
    setRules((shown) => shown?.map((rule) => (rule.id === changed.id ? changed : rule)));

  /** The rule that is being switched or deleted, as it was before. */
  const busyRule = useRef<CallRecRule>(undefined);
  const update = useSend({
    loader,
    readAgain,
    onFailed: () => {
      if (busyRule.current) place(busyRule.current);
      tellFailure();
    },
  });
  const recognition: Recognition = {
    read: () => readRules(productId),
    loader: rulesLoader,
    // The single mark says whether the rule is still listed: true before the deletion, false once
    // it has worked. Without rules in the store there is no mark at all.
    marks: (state, { payload: { ruleId } }) => {
      const known = getCallsRecRules(state);
      return known && [known.some(({ id }) => id === ruleId)];
    },
  };
  const deletion = useSend({
    loader,
    order: { recognition },
    readAgain,
    onDone: () => setRules((shown) => shown?.filter(({ id }) => id !== busyRule.current?.id)),
    onFailed: tellFailure,
  });
  const isSending = update.isSending || deletion.isSending;

  return {
    rules,
    /** None of them is on, or only such as are about somebody who is gone. */
    isNobodyRecorded:
      Boolean(known) &&
      rules.every((rule) => !rule.active || (areNamesRead && !isRecording(rule, { employees, groups }))),
    isSending,
    // An active rule is shown as off at once. If the update fails, busyRule still holds the rule
    // as it was, and place puts it back as on.
    switchRule: (rule: CallRecRule) => {
      if (isSending) return;
      busyRule.current = rule;
      const changed = { ...rule, active: !rule.active };
      place(changed);
      update.send(accountAC.callRecRuleUpdateStart({ opened: rule, rule: changed, loader }));
    },
    // Unlike a switch, a deletion is not shown in advance: the rule leaves the list only in
    // onDone, so a failure has nothing to put back.
    deleteRule: (rule: CallRecRule) => {
      if (isSending || !rule.id) return;
      busyRule.current = rule;
      deletion.send(accountAC.callRecRuleDeleteStart({ ruleId: rule.id, loader }));
    },
  };
}
