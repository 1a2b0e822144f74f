/*
 * Reads an exchange's recording settings into an editable form and saves only what was changed.
 * Two copies travel together: form is what the user sees, saved is what the server was last known
 * to hold, and their difference decides what can be saved and what is sent. load must succeed once
 * before save does anything, and the screen has to call it, as nothing here starts it. After a
 * save the settings are usually read again, and a partly failed save moves only the accepted
 * fields into saved.
 */
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { READING_MS, ToastService } from '@/components';
import { useHandler } from '@/components/hooks';
import { callRecTariffLoader, ILoaderName, Loader, RequestState } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { accountAC } from '@/store/actionCreatorIndex';
import { changedFields, isSame } from '@/store/requests/layOver';
import { sendAndWait } from '@/store/requests/outcomes';
import { readAgain } from '@/store/requests/stale';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { type RecordingForm, readSettings, renewForm, toSaved, withDirections } from './settingsForm';
import { type Request, toParts } from './settingsParts';
import { readRules } from './useRules';

const { toast } = texts.dashboard.settings.callRecordSettings;

const modeLoader = new Loader(ILoaderName.GetCallRecMode);
const settingsLoader = new Loader(ILoaderName.GetCallRecSettings);
const modeAllLoader = new Loader(ILoaderName.GetCallRecModeAll);

/**
 * Four action and loader pairs: load waits for each of them, while save sends just the actions to
 * refresh the store.
 */
const readAll = (productId: string): Request[] => [
  [accountAC.getCallRecModeStart({ productId, loader: modeLoader }), modeLoader],
  [accountAC.getCallRecTariffStart({ productId, loader: callRecTariffLoader }), callRecTariffLoader],
  [accountAC.getCallRecSettingsStart({ productId, loader: settingsLoader }), settingsLoader],
  [accountAC.getCallRecModeAllStart({ productId, loader: modeAllLoader }), modeAllLoader],
];

const tellFailure = (words: string = toast.error) => ToastService.getInstance().showError(words);

/** What was connected with the settings belongs to the exchange's options. */
const connecting: readonly (keyof RecordingForm)[] = ['tariff', 'storage', 'mode'];

interface Options {
  productId: string;
  /** Nothing could be read at the first attempt. */
  onUnreadable: () => void;
  onSaved: () => void;
  /** Whoever comes next reads the settings for himself. */
  isReadLater: boolean;
}

/**
 * How an exchange records, while it is edited. The form is filled from answers to its own questions: what lies in
 * the store may be old, and a save would write it back. For the same reason every later answer renews what the user
 * has not changed.
 */
export function useRecordingSettings({ productId, onUnreadable, onSaved, isReadLater }: Options) {
  const { dispatch, getState } = useStore<RootState>();
  const [loadState, setLoadState] = useState(RequestState.in_progress);
  const [{ form, saved }, setForms] = useState<{ form?: RecordingForm; saved?: RecordingForm }>({});
  const [isSaving, setIsSaving] = useState(false);
  // These are refs and not state because a second call may come before the next render, when state
  // would still show the old value.
  const isLoading = useRef(false);
  const isBusy = useRef(false);
  const isOpen = useRef(true);
  useEffect(() => {
    // Set again here because React's strict mode runs the effect, its cleanup and the effect once
    // more on the same ref.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const load = useHandler(async () => {
    if (isLoading.current) return;
    isLoading.current = true;
    setLoadState(RequestState.in_progress);
    dispatch(readRules(productId));
    const outcomes = await Promise.all(readAll(productId).map((each) => sendAndWait(dispatch, ...each)));
    isLoading.current = false;
    if (!isOpen.current || outcomes.some(({ end }) => end === 'dropped')) return;

    // One failed question spoils the whole reading, or the form would mix new answers with older
    // contents of the store.
    const read = outcomes.every(({ end }) => end === 'done') ? readSettings(getState()) : undefined;
    setLoadState(read ? RequestState.success : RequestState.error);
    if (read) {
      // The updater works on the newest form, so edits made while the answers were under way reach
      // renewForm. Without an earlier form the reading itself becomes the form.
      setForms((newest) => ({
        form: newest.form && newest.saved ? renewForm(newest.saved, newest.form, read) : withDirections(read),
        saved: read,
      }));
      return;
    }
    tellFailure();
    // A form that is already there stays usable after a failed rereading.
    if (!form) onUnreadable();
  });

  const save = async () => {
    if (!form || !saved || isBusy.current) return;
    isBusy.current = true;
    setIsSaving(true);
    AnalyticsService.reportEvent(TEvent.Records_Save);

    const edited = toSaved(form, saved);
    // If tariff and email differ, changed holds these two names and two parts remain: the tariff,
    // and storage with email. Mode and directions are not sent.
    const changed = changedFields(saved, edited);
    const parts = toParts(productId, saved, edited).filter(({ names }) =>
      names.some((name) => changed.includes(name)),
    );
    // Several parts may fail, but one message is shown: the first refusal that brings words keeps
    // its place.
    let refusal: string | undefined;
    // The parts go out at once, and Promise.all keeps their order, so ends[index] belongs to
    // parts[index] whichever answer comes first.
    const ends = await Promise.all(
      parts.map(async ({ request: [action, loader], isAccepted }) => {
        const outcome = await sendAndWait(dispatch, action, loader);
        if (outcome.end === 'failed' && outcome.isAnswerLost) return 'lost';
        if (outcome.end === 'failed') refusal ??= outcome.words;
        // Whoever signs in again would take it for saved.
        if (outcome.end === 'dropped' && outcome.isLost) return 'failed';
        // Only an explicit false is a refusal; a part without isAccepted yields undefined and
        // passes as done.
        const isRefused = outcome.end === 'done' && !outcome.isStored && isAccepted?.(getState()) === false;
        return isRefused ? 'failed' : outcome.end;
      }),
    );
    // Collects the fields of all parts with one of the wanted ends. With the tariff done and
    // storage with email failed, namesOf('done') gives just tariff.
    const namesOf = (...wanted: typeof ends) =>
      parts.filter((_part, index) => wanted.includes(ends[index])).flatMap(({ names }) => names);
    const done = namesOf('done');
    const isLost = ends.includes('lost');

    isBusy.current = false;
    if (isOpen.current) setIsSaving(false);
    if (isLost) ToastService.getInstance().showError(texts.global.lostAnswer, READING_MS);
    else if (ends.includes('failed')) tellFailure(refusal);
    // Reading the options anew takes the prices off a screen that is still open: a refusal has connected nothing.
    if (namesOf('done', 'lost').some((name) => connecting.includes(name) && changed.includes(name))) {
      readAgain(['exchange'], productId, getState()).forEach(dispatch);
    }
    // After a lost answer nobody knows what the server holds, so the form itself is renewed by
    // load. Otherwise only the store is refreshed, without waiting for the answers.
    if (isLost && isOpen.current) load();
    else if (!isReadLater) for (const [action] of readAll(productId)) dispatch(action);
    if (ends.some((end) => end !== 'done')) {
      // The next try is about the rest.
      const accepted = Object.fromEntries(done.map((name) => [name, edited[name]]));
      // If the tariff was accepted and the mode refused, saved takes the new tariff but keeps the
      // old mode, so the next save sends the mode alone.
      setForms((newest) => ({ ...newest, saved: newest.saved && { ...newest.saved, ...accepted } }));
      return;
    }
    ToastService.getInstance().show(toast.success);
    if (isOpen.current) onSaved();
  };

  return {
    form,
    /** As last read or saved. */
    saved,
    // Takes a patch, or a function that gets the newest form when the new value depends on the old
    // one. Before the first reading there is no form and the change is dropped.
    change: (change: Partial<RecordingForm> | ((form: RecordingForm) => Partial<RecordingForm>)) =>
      setForms(({ form: newest, saved }) => ({
        form: newest && { ...newest, ...(typeof change === 'function' ? change(newest) : change) },
        saved,
      })),
    hasChanged: Boolean(form && saved && !isSame(saved, toSaved(form, saved))),
    load,
    loadState,
    save,
    isSaving,
  };
}
