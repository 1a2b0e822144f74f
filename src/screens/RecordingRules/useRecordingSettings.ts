import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { reloadProduct } from '@/blocks/UpSale';
import { ToastService } from '@/components';
import { useHandler } from '@/components/hooks';
import {
  callRecTariffLoader,
  ILoaderName,
  Loader,
  RequestState,
  setCallRecModeLoader,
  setCallRecTariffLoader,
} from '@/server/loaders';
import type { CallRecSettingsData } from '@/server/operations/models';
import type { AnyAction } from '@/server/requestOptions';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { accountAC } from '@/store/actionCreatorIndex';
import { isSuccessful } from '@/store/requests/isSuccessful';
import { sendAndWait } from '@/store/requests/outcomes';
import { getCallRecSettings, getCallsRecModeAll } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { isSameForm, type RecordingForm, readForm, renewForm, toModeAll, toSettings } from './settingsForm';
import { readRules } from './useRules';

const { toast } = texts.dashboard.settings.callRecordSettings;

const modeLoader = new Loader(ILoaderName.GetCallRecMode);
const settingsLoader = new Loader(ILoaderName.GetCallRecSettings);
const modeAllLoader = new Loader(ILoaderName.GetCallRecModeAll);
const setSettingsLoader = new Loader(ILoaderName.SetCallRecSettings);
const setModeAllLoader = new Loader(ILoaderName.SetCallRecModeAll);

type Request = [AnyAction, Loader];

const readAll = (productId: string): Request[] => [
  [accountAC.getCallRecModeStart({ productId, loader: modeLoader }), modeLoader],
  [accountAC.getCallRecTariffStart({ productId, loader: callRecTariffLoader }), callRecTariffLoader],
  [accountAC.getCallRecSettingsStart({ productId, loader: settingsLoader }), settingsLoader],
  [accountAC.getCallRecModeAllStart({ productId, loader: modeAllLoader }), modeAllLoader],
];

const tellFailure = () => ToastService.getInstance().showError(toast.error);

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
  /** With what no screen shows: a save sends that back, too. */
  const stored = useRef<CallRecSettingsData>(undefined);
  const isLoading = useRef(false);
  const isBusy = useRef(false);
  const isOpen = useRef(true);
  useEffect(() => {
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

    const read = outcomes.every(({ end }) => end === 'done') ? readForm(getState()) : undefined;
    setLoadState(read ? RequestState.success : RequestState.error);
    if (read) {
      stored.current = getCallRecSettings(getState())?.data;
      setForms((newest) => ({
        form: newest.form && newest.saved ? renewForm(newest.form, newest.saved, read) : read,
        saved: read,
      }));
      return;
    }
    tellFailure();
    if (!form) onUnreadable();
  });

  const save = async () => {
    if (!form || !saved || !stored.current || isBusy.current) return;
    isBusy.current = true;
    setIsSaving(true);
    AnalyticsService.reportEvent(TEvent.Records_Save);

    let isClosed = false;
    const send = async (
      [action, loader]: Request,
      isAccepted: (state: RootState) => boolean = () => true,
    ) => {
      const { end } = await sendAndWait(dispatch, action, loader);
      const isDone = end === 'done' && isAccepted(getState());
      if (end !== 'dropped' && !isDone) tellFailure();
      if (isDone && !isClosed && isOpen.current) {
        isClosed = true;
        setForms((newest) => ({ ...newest, saved: form }));
        onSaved();
      }
      return isDone;
    };
    const [tariff, mode] = [setCallRecTariffLoader, setCallRecModeLoader];
    const results = await Promise.all([
      send([accountAC.setCallRecTariffStart({ productId, mode: form.tariff, loader: tariff }), tariff]),
      send([accountAC.setCallRecModeStart({ productId, mode: form.mode, loader: mode }), mode]),
      send(
        [
          accountAC.setCallRecSettingsStart({
            productId,
            settings: toSettings(form, stored.current),
            loader: setSettingsLoader,
          }),
          setSettingsLoader,
        ],
        (state) => isSuccessful(getCallRecSettings(state)),
      ),
      send(
        [
          accountAC.setCallRecModeAllStart({ productId, mode: toModeAll(form), loader: setModeAllLoader }),
          setModeAllLoader,
        ],
        (state) => isSuccessful(getCallsRecModeAll(state)),
      ),
    ]);

    isBusy.current = false;
    if (isOpen.current) setIsSaving(false);
    if (results.every(Boolean)) ToastService.getInstance().show(toast.success);
    // What was connected with the settings belongs to the exchange's options. A refusal has connected nothing, and
    // reading them anew would take the prices off the screen that is still open.
    const [hasTariff, , hasStorage] = results;
    if ((hasTariff && form.tariff !== saved.tariff) || (hasStorage && form.storage !== saved.storage)) {
      reloadProduct(getState(), productId).forEach(dispatch);
    }
    if (!isReadLater) for (const [action] of readAll(productId)) dispatch(action);
  };

  return {
    form,
    /** As last read or saved. */
    saved,
    change: (change: Partial<RecordingForm> | ((form: RecordingForm) => Partial<RecordingForm>)) =>
      setForms(({ form: newest, saved }) => ({
        form: newest && { ...newest, ...(typeof change === 'function' ? change(newest) : change) },
        saved,
      })),
    hasChanged: Boolean(form && saved && !isSameForm(form, saved)),
    load,
    loadState,
    save,
    isSaving,
  };
}
