/*
 * Connects the form for a new support request to the store. It loads the categories, keeps the
 * chosen one to find its hints, and turns what the form hands over into the action that creates
 * the request. Success shows a toast and goes back; a failure shows a toast and stays on the
 * screen. Each send also carries a recognition, which looks for the request among those in the
 * store.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { ToastService } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import {
  createSupportRequestLoader,
  RequestState,
  receiveSupportCategoriesLoader,
  receiveSupportRequestsLoader,
} from '@/server/loaders';
import type { SupportCategory } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { supportAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { useSend } from '@/store/hooks/useSend';
import type { Recognition } from '@/store/requests/recognise';
import { getSupportRequests, selectRequestState } from '@/store/selectorIndex';
import { toPlainText } from '@/store/support/conversation';
import { firstRequestsPage } from '@/store/support/firstRequestsPage';
import texts from '@/texts/catalogue';
import { CreateSupportRequestView, type NewRequest } from './CreateSupportRequestView';

const { categoryError, hints, created, lostAnswer } = texts.support.newRequest.createForm;
const categoriesState = selectRequestState(receiveSupportCategoriesLoader.key);

const INVALID_VALUE = 3104;

/**
 * An error that is not a list is not about the email; in a list, one matching entry is enough.
 * Number makes the code match as 3104 and as '3104'.
 */
const isAboutEmail = (error: unknown) =>
  Array.isArray(error) && error.some(({ errorCode }) => Number(errorCode) === INVALID_VALUE);

/**
 * The hints are keyed by category id. Without a category, or for one that has no hints, the result
 * is an empty list.
 */
const hintsOf = (category?: SupportCategory): readonly (readonly string[])[] =>
  (category && (hints as Record<string, readonly (readonly string[])[]>)[category.id]) ?? [];

const recognition: Recognition = {
  read: () => supportAC.receiveRequestsStart(firstRequestsPage),
  loader: receiveSupportRequestsLoader,
  // Gives the ids of stored requests with the same subject and message as the one sent; an empty
  // list in flatMap drops the others. Both messages pass through toPlainText so that they are
  // compared in the same form.
  marks: (state, { payload }) =>
    getSupportRequests(state).flatMap(({ id, subject, message }) =>
      subject === payload.subject && toPlainText(message ?? undefined) === toPlainText(payload.message)
        ? id
        : [],
    ),
};

/** Writes to the support. */
export function CreateSupportRequest({ navigation }: ScreenProps<'CreateSupportRequest'>) {
  // Kept for the hints alone; the category that is sent comes with the form's own data.
  const [category, setCategory] = useState<SupportCategory>();
  const state = useSelector(categoriesState);
  useLoadDataByAction({
    dispatchFn: supportAC.receiveCategoryStart,
    loader: receiveSupportCategoriesLoader,
    loadOnStart: true,
    saveDataOnUnmount: true,
    onFailureLoad: () => ToastService.getInstance().showError(categoryError),
  });
  const { send, isSending } = useSend({
    loader: createSupportRequestLoader,
    readAgain: () => [supportAC.receiveRequestsStart(firstRequestsPage)],
    onDone: () => {
      ToastService.getInstance().show(created);
      navigation.goBack();
    },
    order: { recognition, lostText: lostAnswer, doneText: created },
    onFailed: (error) =>
      ToastService.getInstance().showError(
        isAboutEmail(error) ? texts.global.errorEmailMessage : texts.global.errorMessage,
      ),
  });

  // The form's two optional fields go by other names in the action. Missing files become an empty
  // list, while a missing phone stays undefined.
  const submit = ({ optionalFiles, optionalPhone, ...form }: NewRequest) => {
    AnalyticsService.reportEvent(TEvent.Support_New_Request_Submit);
    send(
      supportAC.createSupportRequestStart({
        ...form,
        files: optionalFiles ?? [],
        phone: optionalPhone,
      }),
    );
  };

  // The category can be chosen once loading has ended, even in an error, so a failed load does not
  // lock a required field.
  return (
    <CreateSupportRequestView
      hints={hintsOf(category)}
      canChooseCategory={state === RequestState.success || state === RequestState.error}
      isSending={isSending}
      onCategory={setCategory}
      onSubmit={submit}
    />
  );
}
