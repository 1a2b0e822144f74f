import { useEffect, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { updateEmployeeLoader } from '@/server/loaders';
import { getDefaultAutoAttendantRule, ruleNameGenerator } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { employeesAC, melodiesAC } from '@/store/actionCreatorIndex';
import { readEmployeeAgain } from '@/store/employees/readEmployeeAgain';
import { useSend } from '@/store/hooks/useSend';
import { getMelodiesSettings, getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { AutoAttendantRuleView } from './AutoAttendantRuleView';
import { type RuleForm, toForm, toRule, withRules } from './ruleForm';

/** Changes one rule of an employee's personal secretary, or adds one. */
export function AutoAttendantRule({ navigation, route }: ScreenProps<'AutoAttendantRule'>) {
  const { member, rule: stored, isAllowDeleted } = route.params;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const [productId] = useState(useSelector(getProductId) ?? '');
  const [rule] = useState(
    () => stored ?? getDefaultAutoAttendantRule(ruleNameGenerator(member.auto_secretary?.rules)),
  );
  const [form, setForm] = useState(() => toForm(rule));
  const change = useHandler((changes: Partial<RuleForm>) => setForm((before) => ({ ...before, ...changes })));

  const loadMelodies = useHandler(() => {
    if (!getMelodiesSettings(getState())[productId]) dispatch(melodiesAC.receiveMelodiesStart(productId));
  });
  useEffect(loadMelodies, [loadMelodies]);

  const { send, isSending } = useSend({
    loader: updateEmployeeLoader,
    // The list waits for it: the next rule takes the others along as they are then.
    readAgain: () => readEmployeeAgain(getState(), { productId, memberId: member.id }),
    onDone: () => navigation.goBack(),
  });
  const request = { oldMember: member, loader: updateEmployeeLoader };
  const save = () =>
    send(
      employeesAC.updateEmployee({
        ...request,
        member: withRules(member, rule, toRule(form, rule)),
      }),
    );
  const remove = () => {
    AnalyticsService.reportEvent(TEvent.AS_Delete);
    send(employeesAC.updateEmployee({ ...request, member: withRules(member, rule) }));
  };

  return (
    <AutoAttendantRuleView
      navigation={navigation}
      form={form}
      change={change}
      isNew={!stored}
      isBusy={isSending}
      onSave={save}
      onRemove={stored && isAllowDeleted ? remove : undefined}
    />
  );
}
