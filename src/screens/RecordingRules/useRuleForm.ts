import { useState } from 'react';
import { useSelector } from 'react-redux';
import { ToastService } from '@/components';
import { useChange } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import type { CallRecRule } from '@/server/operations/models';
import { Device } from '@/services/Device';
import { accountAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import type { FieldError } from '@/texts/format';
import { everyDirection, fromFlags, toFlags } from './directions';
import { readRules } from './useRules';

const { add, errorMessage, errorMessageDuplicate, save } = texts.global;
const { notUniq } = texts.api.graphService.codes;
const loader = new Loader(ILoaderName.callRecRuleCreate);

/** What every rule has, whomever it records. */
export function useRuleFields(rule?: CallRecRule) {
  const [directions, setDirections] = useState(rule ? fromFlags(rule) : everyDirection);
  const [email, setEmail] = useState(rule?.email ?? '');
  const [comment, setComment] = useState(rule?.desc ?? '');
  return { directions, setDirections, email, setEmail, comment, setComment };
}

export type RuleFieldValues = ReturnType<typeof useRuleFields>;

type Target = Pick<
  CallRecRule,
  'group_id' | 'group_recording_type' | 'member_id' | 'member_number_id' | 'number' | 'number_type'
>;

const noTarget: Target = {
  group_id: null,
  group_recording_type: null,
  member_id: null,
  member_number_id: null,
  number: null,
  number_type: null,
};

const isDuplicate = (error: unknown) =>
  (Array.isArray(error) ? error.map(({ errorCode }: FieldError) => errorCode) : [error]).some(
    (code) => Number(code) === notUniq,
  );

/** Saves a rule, new or changed, and closes its form. A saved rule is always switched on. */
export function useRuleSaving(navigation: Pick<ScreenNavigation, 'goBack'>, rule?: CallRecRule) {
  const productId = useSelector(getProductId) ?? '';
  // Its employees, groups and numbers are those of another exchange.
  useChange(productId, () => navigation.goBack());
  const { send, isSending } = useSend({
    loader,
    readAgain: () => [readRules(productId)],
    onDone: () => navigation.goBack(),
    onFailed: (error) =>
      ToastService.getInstance().showError(isDuplicate(error) ? errorMessageDuplicate : errorMessage),
  });

  const saveRule = (target: Partial<Target>, { directions, email, comment }: RuleFieldValues) => {
    const record: CallRecRule = {
      ...noTarget,
      ...target,
      ...toFlags(directions),
      id: rule?.id,
      active: true,
      email,
      desc: comment,
    };
    send(
      rule?.id
        ? accountAC.callRecRuleUpdateStart({ rule: record, loader })
        : accountAC.callRecRuleCreateStart({ rule: record, loader }),
    );
  };

  return {
    saveRule,
    isSending,
    /** Stands in the header of iOS and at the form's end elsewhere. */
    addButton: (disabled: boolean, onPress: () => void) => ({
      title: Device.isIOS && rule?.id ? save : add,
      disabled: disabled || isSending,
      onPress,
    }),
  };
}
