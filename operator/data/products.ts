/*
 * Puts together the whole starting state of one exchange from its profile and the current time.
 * The parts come from the `create` functions of the neighbouring modules, and the profile's counts
 * and switches decide how much of each there is.
 */
import type { Melody, ProductProfile, ProductState } from '../model';
import { createGroups } from './groups';
import { firstNewId } from './ids';
import { createLines, createListNumbers } from './lines';
import { createMembers } from './members';
import { createRecording } from './recording';
import { createSchemes } from './schemes';
import { createServices } from './services';

/**
 * A profile takes the first so many, so order matters: with two it has only system melodies, and
 * the greeting with id 3 is set only when there are more than two. The slice copies the list but
 * shares the melody objects between exchanges.
 */
const melodies: readonly Melody[] = [
  { id: '1', name: 'Колокольчики', is_system: true },
  { id: '2', name: 'Ожидание ответа', is_system: true },
  { id: '3', name: 'Приветствие компании', is_system: false },
  { id: '4', name: 'Мы перезвоним', is_system: false },
];

/**
 * Lines and members come before the groups, which need the member ids and the first line to call
 * back from.
 */
export const createProduct = (profile: ProductProfile, now: Date): ProductState => {
  const year = now.getFullYear();
  const lines = createLines(profile);
  const members = createMembers(profile, year);
  return {
    profile,
    id: profile.id,
    nextId: firstNewId(profile),
    members,
    groups: createGroups(
      profile,
      members.map(({ id }) => id),
      lines,
    ),
    lines,
    services: createServices(profile),
    schemes: createSchemes(profile, year),
    melodies: melodies.slice(0, profile.melodies),
    black: { active: profile.list, allow_unknown_number: true, list_numbers: createListNumbers(profile) },
    recording: createRecording(profile),
    voiceMail: {
      message_duration: 5,
      email: 'office@example.ru',
      duplicate_to_mail: true,
      attach_transcript: false,
      action: 'SEND_ONLY_EMAIL',
      greeting_id: profile.melodies > 2 ? '3' : null,
    },
    speech: {
      SPEECH_ANLT_PAY1: profile.offered !== 'all',
      SPEECH_ANLT_PAY2: false,
      SPEECH_ANLT_TEXTS: profile.offered !== 'all',
      limit_minutes: 0,
    },
    cloud: { available_space: profile.cloud.free, occupied_space: profile.cloud.used },
    tariff: { id: '1', hasChanged: profile.tariff === 'changed' },
    planId: profile.plan,
  };
};
