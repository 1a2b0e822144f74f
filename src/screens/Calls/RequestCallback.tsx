/*
 * Holds the form for ordering a callback, sends it and shows the outcome. Typed text passes
 * through `edit`, which formats it and clears the field's error, then returns to
 * `RequestCallbackView` as its value. `submit` gives the request to `useSend`, which leads either
 * to a toast and a step back or to errors beside the fields.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { ToastService } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { focusRefused } from '@/platform/typing/refusedField';
import { ILoaderName, Loader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { historyAC } from '@/store/actionCreatorIndex';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import { useSend } from '@/store/hooks/useSend';
import { getCheckedSaveCallbackTo, getPhoneCallbackTo, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import {
  checkStartsWithPlus,
  findPhoneErrorMessage,
  getPhoneNumberFormatted,
  maskKnownNumber,
  toHyphens,
  toOnlyDigits,
} from '@/texts/format';
import { type CallbackErrors, type CallbackForm, RequestCallbackView } from './RequestCallbackView';

/**
 * The same object goes to `useSend` and into the action, so both speak of one request.
 */
const loader = new Loader(ILoaderName.placeCallbackRequest);

/** A number in its international form goes without its marks, all else as it was typed. */
const toSent = (value: string) => (checkStartsWithPlus(value) ? toOnlyDigits(value) : value);

/** Orders a call: the exchange rings the user, then connects the other party. */
export function RequestCallback({ navigation, route }: ScreenProps<'RequestCallback'>) {
  const callTo = route.params?.callTo ?? '';
  const callbackTo = useSelector(getPhoneCallbackTo) ?? '';
  const saveCallbackTo = useSelector(getCheckedSaveCallbackTo);
  const productId = useSelector(getProductId);
  // The initial function runs at the first render only, so a later change in the store doesn't
  // overwrite what has been typed.
  const [form, setForm] = useState<CallbackForm>(() => ({
    callTo: maskKnownNumber(callTo),
    callbackTo,
    saveCallbackTo,
  }));
  const [errors, setErrors] = useState<CallbackErrors>({});
  useOtherExchange(() => navigation.goBack());

  const { send, isSending } = useSend({
    loader,
    onDone: () => {
      ToastService.getInstance().show(texts.requestCallBack.successMessage);
      navigation.goBack();
    },
    order: { lostText: texts.requestCallBack.lostAnswer, doneText: texts.requestCallBack.successMessage },
    onFailed: (error) => {
      // One error is searched for both fields, since a refusal may concern either number or
      // neither.
      const found = {
        callTo: findPhoneErrorMessage('call_to', error),
        callbackTo: findPhoneErrorMessage('callback_to', error),
      };
      // Replaces both messages at once, so one left from an earlier attempt disappears when its
      // field is no longer refused.
      setErrors(found);
      // The general toast is kept for errors that neither field can show.
      if (found.callTo || found.callbackTo) focusRefused();
      else ToastService.getInstance().showError();
    },
  });

  const edit = (field: 'callTo' | 'callbackTo', typed: string) => {
    // Leading blanks go first, or a pasted number with a blank before its plus would not be taken
    // as international.
    const text = toHyphens(typed.trimStart());
    // Only text that starts with a plus is formatted as a phone number. A SIP name or a short
    // number must keep its form.
    const value = checkStartsWithPlus(text) ? getPhoneNumberFormatted(text, true) : text;
    // Builds on the state held at that moment, so the other number and the checkbox are kept.
    setForm((held) => ({ ...held, [field]: value }));
    setErrors((held) => ({ ...held, [field]: undefined }));
  };

  const submit = () => {
    // Without an exchange there is nobody to ask: nothing is sent and no event is reported.
    if (!productId) return;
    send(
      historyAC.placeCallbackRequestStart({
        callTo: toSent(form.callTo),
        callbackTo: toSent(form.callbackTo),
        saveCallbackTo: form.saveCallbackTo,
        productId,
        loader,
      }),
    );
    // Counts attempts, as it is reported without waiting for the answer.
    AnalyticsService.reportEvent(TEvent.History_CallBack_Submit);
  };

  return (
    <RequestCallbackView
      form={form}
      errors={errors}
      isSending={isSending}
      onEdit={edit}
      onFocusOwnNumber={() => AnalyticsService.reportEvent(TEvent.History_CallBack_MyNumber)}
      onRemember={(isRemembered) => {
        setForm((held) => ({ ...held, saveCallbackTo: isRemembered }));
        AnalyticsService.reportEvent(TEvent.History_CallBack_SaveMyNumber);
      }}
      onSubmit={submit}
    />
  );
}
