import { signIns as ordinarySignIns, type SignIn } from './accounts';
import * as allSamples from './samples';
import type { Sample } from './samples/sample';

export const samples: readonly Sample[] = Object.values(allSamples);

export const signIns: readonly SignIn[] = [...ordinarySignIns, ...samples.map(({ signIn }) => signIn)];
