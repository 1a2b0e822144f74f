/*
 * Keeps the draft of one rule and saves it as part of the whole employee, while the view draws the
 * fields. The rule as opened stays fixed, to tell what has changed and to find its place among the
 * others. Saving and removing take the same path: withRule builds the new list from the employee
 * in the params, and useSend sends it and goes back when done. That employee isn't refreshed here,
 * so the opener has to pass a current one.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { useLeaving } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { updateEmployeeLoader } from '@/server/loaders';
import { getDefaultAutoAttendantRule, ruleNameGenerator } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { employeesAC, melodiesAC } from '@/store/actionCreatorIndex';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import { useSend } from '@/store/hooks/useSend';
import { isSame } from '@/store/requests/layOver';
import { getMelodiesSettings, getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { AutoAttendantRuleView } from './AutoAttendantRuleView';
import { withRule } from './ruleChanges';

/** Changes one rule of an employee's personal secretary, or adds one. */
export function AutoAttendantRule({ navigation, route }: ScreenProps<'AutoAttendantRule'>) {
  const { member, rule: stored, isAllowDeleted } = route.params;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  // The first value is kept, so the melodies are asked for under the product the editor was opened
  // with.
  const [productId] = useState(useSelector(getProductId) ?? '');
  // Worked out once, so the default name for a new rule doesn't change between renders.
  const [opened] = useState(
    () => stored ?? getDefaultAutoAttendantRule(ruleNameGenerator(member.auto_secretary.rules)),
  );
  const [rule, setRule] = useState(opened);
  // A name that wasn't touched is neither trimmed nor required, so a stored rule without a proper
  // name can still be saved after other changes.
  const hasNewName = rule.name !== opened.name;

  // Reads the store at the time of the call instead of subscribing to it, and requests the
  // melodies if there are none for this product.
  const loadMelodies = useHandler(() => {
    if (!getMelodiesSettings(getState())[productId]) dispatch(melodiesAC.receiveMelodiesStart(productId));
  });
  useEffect(loadMelodies, [loadMelodies]);

  useOtherExchange(() => navigation.goBack());

  const { send, isSending } = useSend({
    loader: updateEmployeeLoader,
    onDone: () => navigation.goBack(),
  });
  // The loader is the one whose state the rule list watches, which keeps the list locked if this
  // screen is left during a save.
  const request = { oldMember: member, loader: updateEmployeeLoader };
  const save = () => {
    const named = hasNewName ? { ...rule, name: rule.name.trim() } : rule;
    // The place comes from opened and the content from named. A rule whose id matches none of the
    // known ones goes to the end.
    send(employeesAC.updateEmployee({ ...request, member: withRule(member, opened, named) }));
  };
  // Works from the rule as opened, so unsaved edits in the draft play no part in it.
  const remove = () => {
    AnalyticsService.reportEvent(TEvent.AS_Delete);
    send(employeesAC.updateEmployee({ ...request, member: withRule(member, opened) }));
  };

  const leave = useLeaving({
    hasChanged: !isSame(rule, opened),
    isSaving: isSending,
    onLeave: navigation.goBack,
  });

  return (
    <AutoAttendantRuleView
      navigation={navigation}
      rule={rule}
      setRule={setRule}
      isNameMissing={hasNewName && !rule.name.trim()}
      isNew={!stored}
      isBusy={isSending}
      onLeave={leave}
      onSave={save}
      onRemove={stored && isAllowDeleted ? remove : undefined}
    />
  );
}
