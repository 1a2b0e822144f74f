import dayjs from 'dayjs';
import { ECallRecordModeType, ERectDest, ICallRecTariffMode } from '@/server/operations/models';
import { entries, fields, isSame } from '@/store/requests/layOver';
import type { RootState } from '@/store/state';
import { emailCheck } from '@/texts/format';
import { type Direction, everyDirection, fromFlags, toFlags } from './directions';

/** What can be set for a whole exchange. */
export interface RecordingForm {
  tariff: ICallRecTariffMode;
  storage: ERectDest;
  email: string;
  mode: ECallRecordModeType;
  directions: readonly Direction[];
  /** The employees who are not recorded, also those whom the list of employees lacks. */
  excluded: readonly { id: number }[];
}

/** However the list came about: who is in it counts. */
export const toExcluded = (employees: readonly { id: number | string }[]): RecordingForm['excluded'] =>
  employees.map(({ id }) => ({ id: Number(id) })).sort((one, other) => one.id - other.id);

/** The settings as the server has them; nothing as long as a part of them is missing. */
export function readSettings({ graphAPI: { data } }: RootState): RecordingForm | undefined {
  const mode = data.callRecMode?.find(({ active }) => active)?.mode;
  const settings = data.callRecSettings?.data;
  const all = data.callRecModeAll;
  if (!mode || !settings || !all || !data.callRecTariff) return undefined;
  return {
    mode,
    // Where recording was never connected, no tariff is in force.
    tariff: data.callRecTariff.find(({ active }) => active)?.mode ?? ICallRecTariffMode.disabled,
    storage: settings.rec_dest,
    email: settings.rec_mail ?? '',
    directions: fromFlags(all),
    excluded: toExcluded(all.exclude_members ?? []),
  };
}

/** Whoever records all calls and has never said which records them in every direction. */
export const withDirections = (form: RecordingForm): RecordingForm =>
  form.mode === ECallRecordModeType.all && form.directions.length === 0
    ? { ...form, directions: everyDirection }
    : form;

/** What the user has changed stays; the rest is as somebody else may have set it meanwhile. */
export const renewForm = fields<RecordingForm>({
  directions: (opened, edited, stored) => (isSame(toFlags(opened), toFlags(edited)) ? stored : edited),
  excluded: entries({ keyOf: ({ id }) => id }),
});

/** Whether recordings are sent to an address, be it beside the cloud. */
export const isSentByEmail = (storage: ERectDest) => {
  if (storage === ERectDest.cloud) return false;
  storage satisfies ERectDest.email | ERectDest.cloud_and_email;
  return true;
};

/** What a save is about: nothing of that which was left unfinished where the user doesn't see it any more. */
export const toSaved = (form: RecordingForm, saved: RecordingForm): RecordingForm => ({
  ...form,
  email: isSentByEmail(form.storage) || !emailCheck(form.email) ? form.email : saved.email,
  directions: form.directions.length ? fromFlags(toFlags(form.directions)) : saved.directions,
});

/** Recordings that are sent to nobody would be lost. */
export const isEmailMissing = ({ storage, email }: RecordingForm, saved: RecordingForm) => {
  if (!isSentByEmail(storage)) return false;
  if (email !== saved.email) return !email || Boolean(emailCheck(email));
  return !email && storage !== saved.storage;
};

const LONGEST_PRICE = 5;

/** A month's price by the day, as long as this month is. */
export const getDayPrice = (monthPrice: number) =>
  String(monthPrice / dayjs().daysInMonth())
    .slice(0, LONGEST_PRICE)
    .replace(/\.$/, '');
