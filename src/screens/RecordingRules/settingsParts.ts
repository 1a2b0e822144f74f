/*
 * Cuts the recording form into separate save requests, each paired with its loader and with the
 * names of the form fields it covers. The caller finds out which fields changed, keeps the parts
 * whose names touch them and sends only those. All four actions are built on every call, whether
 * or not they will be sent, so nothing may be dispatched here.
 */
import { ILoaderName, Loader, setCallRecModeLoader, setCallRecTariffLoader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { accountAC } from '@/store/actionCreatorIndex';
import { isSuccessful } from '@/store/requests/isSuccessful';
import { getCallRecSettings, getCallsRecModeAll } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { toFlags } from './directions';
import type { RecordingForm } from './settingsForm';

const settingsLoader = new Loader(ILoaderName.SetCallRecSettings);
const modeAllLoader = new Loader(ILoaderName.SetCallRecModeAll);

export type Request = [AnyAction, Loader];

interface Part {
  /** What of the form it saves. */
  names: readonly (keyof RecordingForm)[];
  request: Request;
  /** Where an answer without an error may still be a refusal. */
  isAccepted?: (state: RootState) => boolean;
}

/** Each part of the settings is saved by itself. */
export function toParts(productId: string, saved: RecordingForm, edited: RecordingForm): Part[] {
  const [tariff, mode] = [setCallRecTariffLoader, setCallRecModeLoader];
  const toSettings = ({ storage, email }: RecordingForm) => ({ rec_dest: storage, rec_mail: email });
  const toModeAll = ({ directions, excluded }: RecordingForm) => ({
    ...toFlags(directions),
    exclude_members: excluded,
  });
  // Storage and email travel together: a change of the email alone still puts both rec_dest and
  // rec_mail into the opened and the edited state.
  const settings = accountAC.setCallRecSettingsStart({
    productId,
    opened: toSettings(saved),
    settings: toSettings(edited),
    loader: settingsLoader,
  });
  const modeAll = accountAC.setCallRecModeAllStart({
    productId,
    opened: toModeAll(saved),
    mode: toModeAll(edited),
    loader: modeAllLoader,
  });
  return [
    {
      names: ['tariff'],
      request: [accountAC.setCallRecTariffStart({ productId, mode: edited.tariff, loader: tariff }), tariff],
    },
    {
      names: ['mode'],
      request: [accountAC.setCallRecModeStart({ productId, mode: edited.mode, loader: mode }), mode],
    },
    {
      names: ['storage', 'email'],
      request: [settings, settingsLoader],
      // Asked after the answer has come, against the store as it is then. A part without this
      // check can't be refused in this way.
      isAccepted: (state) => isSuccessful(getCallRecSettings(state)),
    },
    {
      names: ['directions', 'excluded'],
      request: [modeAll, modeAllLoader],
      isAccepted: (state) => isSuccessful(getCallsRecModeAll(state)),
    },
  ];
}
