/*
 * Holds the state of the group form and carries out its saving, deletion and closing. Edits are
 * merged into the state, from which settings are derived on every render and compared with those
 * the form opened with; the comparison decides whether leaving would lose something and whether a
 * save connects paid services. A save checks the form, then sends a create or edit request, and
 * success updates the caller before the screen closes. Deletion runs through its own sender, but
 * both share one guard, so that the screen is left only once.
 */
import { useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { EAlert, useLeaving, VeltoAlertManager } from '@/components';
import { useHandler } from '@/components/hooks';
import { focusRefused } from '@/platform/typing/refusedField';
import { ILoaderName, Loader, NUMBER_TAKEN } from '@/server/loaders';
import { EAutoAttendantAction, type Group } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { ErrorHandler } from '@/services/ErrorHandler';
import { employeesAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { getImpliedServices } from '@/store/product/groupServices';
import { isSame } from '@/store/requests/layOver';
import type { Recognition } from '@/store/requests/recognise';
import {
  findForwarding,
  getAniNumbers,
  getCurrentProductInfo,
  getEmployees,
  getGroupsList,
  getProductId,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { toOnlyDigits, typePhone } from '@/texts/format';
import { askToDelete } from './askToDelete';
import { findRecallNumber, type GroupFormState, toFormState, toSettings, withSaved } from './formState';
import { paidServicesList } from './paidServices';

const { group: groupTexts } = texts;
const { recall: recallNumberMissing } = texts.employees.newEmployee.validationError;

const LONGEST_NUMBER = 5;
/**
 * The same loader instance goes into the action and into the useSend that sends it, so the two
 * must be changed together.
 */
const createLoader = new Loader(ILoaderName.CreateGroup);
const updateLoader = new Loader(ILoaderName.EditGroup);
const deleteLoader = new Loader(ILoaderName.DeleteGroup);
const groupsLoader = new Loader(ILoaderName.GroupList);

export interface GroupFormOptions {
  /** The group to change. Without one the form makes a new one. */
  group?: Group;
  onCreated?: () => void;
  onEditGroupSuccess?: (isDeleted: boolean) => void;
  /** Tells a page around the form, which answers the system's back button, whether something would be lost. */
  onDraft?: (hasChanged: boolean) => void;
  /** Closes the screen that holds the form. */
  onLeave: (isCreated: boolean) => void;
  /** Brings into view what is wrong. */
  showTop: () => void;
}

const deletionRecognition: Recognition = {
  read: ({ payload: { productId } }) => employeesAC.getGroups({ productId }),
  loader: groupsLoader,
  // The mark is true while the group is still in the list and false once it is gone.
  marks: (state, { payload: { groupId } }) => [getGroupsList(state).some(({ id }) => id === groupId)],
};

/**
 * A reason that is not a string can't be shown, so the general error text takes its place.
 */
const tell = (reason: unknown) =>
  ErrorHandler.alert({
    error: { message: typeof reason === 'string' ? reason : texts.global.errorMessage },
  });

interface Deletion {
  group?: Group;
  onDone: () => void;
  /** Also of a refused one: the form closes either way. */
  leave: () => void;
}

function useDeletion({ group, onDone, leave }: Deletion) {
  const { getState } = useStore<RootState>();
  const productId = useSelector(getProductId) ?? '';
  const { send, isSending } = useSend({
    loader: deleteLoader,
    order: { recognition: deletionRecognition },
    outlivesScreen: true,
    onDone: () => {
      onDone();
      leave();
    },
    onFailed: (reason) => {
      tell(reason);
      leave();
    },
  });
  const remove = () => {
    if (!group) return;
    // Read from the store when the button is pressed, so the warning names the forwarding known at
    // that moment and the form need not redraw whenever employees change.
    const forwarding = findForwarding(
      getEmployees(getState()),
      EAutoAttendantAction.REDIRECT_GROUP,
      group.id,
    ).map(({ name }) => name);
    askToDelete(group.name, forwarding, () =>
      send(employeesAC.deleteGroup({ productId, groupId: group.id, loader: deleteLoader })),
    );
  };
  return { remove, isSending };
}

/** What the form holds, and how it is saved. */
export function useGroupForm(options: GroupFormOptions) {
  const { group, onCreated, onEditGroupSuccess, onDraft, onLeave, showTop } = options;
  const isEditMode = Boolean(group);
  const { dispatch, getState } = useStore<RootState>();
  const productId = useSelector(getProductId) ?? '';
  const lines = useSelector(getAniNumbers);
  // Taken once, on the first render: a later change of the group prop neither resets the edits nor
  // shifts what they are compared with.
  const [opened] = useState(() => toFormState(group));
  const [state, setState] = useState(opened);
  const [errors, setErrors] = useState({ name: false, number: false });
  const [isSaved, setIsSaved] = useState(false);
  // A ref and not state, because it must hold at once: a second call can come before the next
  // render.
  const isLeft = useRef(false);

  // The stored recall number is looked up on each render and not copied into the state, so it
  // appears even if the lines arrive after the form has opened. A number chosen here takes
  // precedence.
  const form: GroupFormState = {
    ...state,
    selectedRecallNumber: state.selectedRecallNumber ?? findRecallNumber(group, lines),
  };
  const settings = toSettings(form);
  // The opened side gets its recall number by the same lookup, so lines that arrive late don't
  // look like an edit. For the melody, no choice leaves both sides without an id; choosing 7 where
  // the group has 7 is equal too, and only another id counts as a change.
  const openedSettings = {
    ...toSettings({ ...opened, selectedRecallNumber: findRecallNumber(group, lines) }),
    // Whoever has only looked at the melodies comes back with the one that the group has.
    melody_id: settings.melody_id && group?.melody_id,
  };
  // Merges into the latest state, so two changes made before a render are both kept.
  const change = useHandler((changes: Partial<GroupFormState>) => {
    setState((before) => ({ ...before, ...changes }));
  });
  // A save, a deletion and the back button can each end here; only the first one calls onLeave.
  const close = (isCreated: boolean) => {
    if (isLeft.current) return;
    isLeft.current = true;
    onLeave(isCreated);
  };
  const leave = useHandler(() => close(false));

  const recognition = {
    read: () => employeesAC.getGroups({ productId }),
    loader: groupsLoader,
    // Gives the ids of the groups that bear the new name. Ids tell a new group from an older one
    // of the same name, which a plain yes or no could not.
    marks: (state: RootState) =>
      getGroupsList(state).flatMap(({ id, name }) => (name === form.name?.trim() ? id : [])),
  };

  // Only creating carries an order with recognition and a done text; an edit is sent without one.
  const saving = useSend({
    loader: isEditMode ? updateLoader : createLoader,
    order: isEditMode ? undefined : { recognition, doneText: groupTexts.created },
    onDone: () => {
      setIsSaved(true);
      // The edit is put into the stored list right away, so that reopening the group starts from
      // the saved values. The list is read at this moment, which keeps whatever else changed in it
      // while the request was under way.
      if (group) {
        const groups = getGroupsList(getState());
        dispatch(
          employeesAC.changeGroups(
            groups.map((one) => (one.id === group.id ? withSaved(one, form) : one)),
            [],
          ),
        );
      }
      if (isEditMode) onEditGroupSuccess?.(false);
      else onCreated?.();
      close(!isEditMode);
    },
    onFailed: (reason, _isAnswerLost, words) => {
      // A taken number is shown at its field and the form stays open for another try. Any other
      // failure, or this one when no number was entered, becomes an alert.
      if (reason !== NUMBER_TAKEN || !form.number) return tell(words);
      setErrors({ ...errors, number: true });
      showTop();
      focusRefused();
    },
  });
  const deletion = useDeletion({ group, onDone: () => onEditGroupSuccess?.(true), leave });

  // Marks what is wrong as well as answering, so it is called only on a save. A name of blanks
  // counts as missing.
  const isReady = () => {
    const isNamed = Boolean(form.name?.trim());
    setErrors({ ...errors, name: !isNamed });
    if (!isNamed) {
      showTop();
      focusRefused();
    }
    // A group may have called back from a line that is gone: its other settings can be changed all the same.
    const isNumberMissing = form.recall && !opened.recall && !form.selectedRecallNumber;
    if (isNumberMissing) VeltoAlertManager.addAlert({ id: EAlert.prompt, title: recallNumberMissing });
    return isNamed && !isNumberMissing;
  };

  const isScreenInProgress = saving.isSending || deletion.isSending;
  // What is on its way may be left to itself: its end is told anywhere.
  const hasChanged = !isScreenInProgress && !isSame(openedSettings, settings);
  useEffect(() => onDraft?.(hasChanged), [onDraft, hasChanged]);
  const goBack = useLeaving({
    hasChanged,
    onLeave: leave,
    answersBackButton: !onDraft,
  });

  const save = () => {
    // The header stays in reach while the form is covered, and while the screen closes.
    if (isScreenInProgress || isLeft.current) return;
    // Reported before the check, so it also counts presses that the check turns down; Groups_Save
    // below counts only those that go on to be sent.
    if (isEditMode) AnalyticsService.reportEvent(TEvent.Groups_Save_NewButton);
    if (!isReady()) return;
    // Whoever has changed nothing buys nothing.
    const isUntouched = group && isSame(openedSettings, settings);
    const info = getCurrentProductInfo(getState());
    // Hidden free options are included here, unlike in getNamedServices, since they have to be
    // connected too. A new group never counts as untouched, so its services are always gathered.
    const paidServices = isUntouched
      ? []
      : [...getImpliedServices(settings, info), ...paidServicesList(form, info)];
    const request = { productId, settings, paidServices };
    if (!group) return saving.send(employeesAC.createGroup({ ...request, loader: createLoader }));
    AnalyticsService.reportEvent(TEvent.Groups_Save);
    saving.send(
      employeesAC.editGroup({ ...request, groupId: group.id, opened: openedSettings, loader: updateLoader }),
    );
  };

  return {
    form,
    errors,
    change,
    // Typing clears the error but never sets it; a name of blanks passes here and is caught by
    // isReady.
    onChangeName: (name: string) => {
      change({ name });
      if (name) setErrors({ ...errors, name: false });
    },
    onChangeNumber: (typed: string) => {
      // Not every keyboard keeps to digits.
      const number = toOnlyDigits(typePhone(form.number ?? '', typed, LONGEST_NUMBER));
      change({ number });
      if (number) setErrors({ ...errors, number: false });
    },
    save,
    remove: deletion.remove,
    leave,
    goBack,
    isSaved,
    isScreenInProgress,
  };
}
