/*
 * Holds the fields that recording rules share and sends the finished rule to the server. A form
 * takes its values from useRuleFields and passes them, with the target it has chosen, to saveRule
 * of useRuleSaving. That checks the address, builds a complete record and creates or updates
 * depending on whether the rule has an id. Success leads back to the previous screen; failure
 * shows a message and leaves the form open.
 */
import { useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { type InputRef, ToastService, useLeaving } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import type { CallRecRule } from '@/server/operations/models';
import { targetOf } from '@/store/account/recordingChanges';
import { accountAC } from '@/store/actionCreatorIndex';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import { useSend } from '@/store/hooks/useSend';
import { isSame } from '@/store/requests/layOver';
import { getCallsRecRules, getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { emailCheck, type FieldError } from '@/texts/format';
import { everyDirection, fromFlags, toFlags } from './directions';
import { readRules, rulesLoader } from './useRules';

const { add, errorMessage, errorMessageDuplicate, save } = texts.global;
const { notUniq } = texts.api.graphService.codes;
const { ruleAdded } = texts.dashboard.settings.callRecordSettings;
const loader = new Loader(ILoaderName.callRecRuleCreate);

/** What every rule has, whomever it records. */
export function useRuleFields(rule?: CallRecRule) {
  // Computed on each render, but the fields take it only at the first one. Missing values are
  // evened out here as well, so an untouched form compares as unchanged.
  const opened = {
    directions: rule ? fromFlags(rule) : everyDirection,
    email: rule?.email ?? '',
    comment: rule?.desc ?? '',
  };
  const [directions, setDirections] = useState(opened.directions);
  const [email, setEmail] = useState(opened.email);
  const [comment, setComment] = useState(opened.comment);
  const emailInput = useRef<InputRef>(null);
  // Set only by checkEmail. The error also needs the address to be wrong at the moment, so it goes
  // away as soon as the address is corrected, without another check.
  const [isEmailMarked, setIsEmailMarked] = useState(false);
  // A stored address counts as right until it is changed.
  const isEmailWrong = email !== opened.email && Boolean(emailCheck(email));
  const checkEmail = useHandler(() => {
    setIsEmailMarked(isEmailWrong);
    return !isEmailWrong;
  });
  return {
    emailInput,
    directions,
    setDirections,
    email,
    setEmail,
    /** Marks a wrong address at its field. */
    checkEmail,
    showsEmailError: isEmailMarked && isEmailWrong,
    comment,
    setComment,
    hasChanged: !isSame(opened, { directions, email, comment }),
  };
}

export type RuleFieldValues = ReturnType<typeof useRuleFields>;

type Target = Pick<
  CallRecRule,
  'group_id' | 'group_recording_type' | 'member_id' | 'member_number_id' | 'number' | 'number_type'
>;

/**
 * Lies under the chosen target, so a rule that moves from a group to a member gets null for the
 * group fields it no longer names.
 */
const noTarget: Target = {
  group_id: null,
  group_recording_type: null,
  member_id: null,
  member_number_id: null,
  number: null,
  number_type: null,
};

/**
 * The error is either a list of field errors or a single code. Number lets a code written as text
 * match too.
 */
const isDuplicate = (error: unknown) =>
  (Array.isArray(error) ? error.map(({ errorCode }: FieldError) => errorCode) : [error]).some(
    (code) => Number(code) === notUniq,
  );

interface RuleSaving {
  navigation: Pick<ScreenNavigation, 'goBack'>;
  rule?: CallRecRule;
  /** In its form, so that the way back would lose something. */
  hasChanged: boolean;
}

/** Saves a rule, new or changed, and closes its form. A new one is on; a changed one stays as it was switched. */
export function useRuleSaving({ navigation, rule, hasChanged }: RuleSaving) {
  const productId = useSelector(getProductId) ?? '';
  useOtherExchange(() => navigation.goBack());
  // The record last handed to saveRule, kept in a ref so that marks, which runs later, compares
  // with what was really sent.
  const ordered = useRef<CallRecRule>(undefined);
  const recognition = {
    read: () => readRules(productId),
    loader: rulesLoader,
    // Gives the ids of the stored rules with the same target as the ordered one. Rules that are
    // not in the store give undefined, which differs from an empty list: read, but without a
    // match.
    marks: (state: RootState) =>
      getCallsRecRules(state)?.flatMap((one) =>
        ordered.current && isSame(targetOf(one), targetOf(ordered.current)) ? [one.id] : [],
      ),
  };
  // Recognition goes only with a new rule; a changed one is already known by its id.
  const { send, isSending } = useSend({
    loader,
    order: rule?.id ? undefined : { recognition, doneText: ruleAdded },
    readAgain: () => [readRules(productId)],
    onDone: () => navigation.goBack(),
    onFailed: (error) =>
      ToastService.getInstance().showError(isDuplicate(error) ? errorMessageDuplicate : errorMessage),
  });

  const leave = useLeaving({ hasChanged, isSaving: isSending, onLeave: navigation.goBack });

  const saveRule = (
    target: Partial<Target>,
    { emailInput, checkEmail, directions, email, comment }: RuleFieldValues,
  ) => {
    // A wrong address ends the attempt before anything is sent and brings the user to its field.
    if (!checkEmail()) return emailInput.current?.focus();
    // Later entries win: the target covers the nulls, and id and active come from the opened rule.
    // A rule that is switched off keeps its false, since ?? replaces only null and undefined.
    const record: CallRecRule = {
      ...noTarget,
      ...target,
      ...toFlags(directions),
      id: rule?.id,
      active: rule?.active ?? true,
      email,
      desc: comment,
    };
    // Has to be set before send, because marks finds nothing without it.
    ordered.current = record;
    if (!rule?.id) return send(accountAC.callRecRuleCreateStart({ rule: record, loader }));
    // A missing email or comment is written here as the fields write it, so both sides of the
    // update agree on what was left untouched.
    const opened = { ...rule, email: rule.email ?? '', desc: rule.desc ?? '' };
    send(accountAC.callRecRuleUpdateStart({ opened, rule: record, loader }));
  };

  return {
    saveRule,
    leave,
    isSending,
    /** Stands in the header of iOS and at the form's end elsewhere. */
    addButton: (disabled: boolean, onPress: () => void) => ({
      title: rule?.id ? save : add,
      disabled: disabled || isSending,
      onPress,
    }),
  };
}
