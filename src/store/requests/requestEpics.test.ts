/*
 * Drives latest and latestOf with requests whose answers the test pushes by hand, and records what
 * comes out. A run turns its loader on, passes on the answer and turns the loader off, so the
 * record shows which run was dropped.
 */
import { concat, of, Subject } from 'rxjs';
import { expect, it } from 'vitest';
import { ILoaderName, Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { graphAPIAC } from '../actionCreatorIndex';
import { latest, latestOf } from './requestEpics';

const first = { loader: new Loader(ILoaderName.receiveSupportRequests) };
const pager = { loader: new Loader(ILoaderName.receiveSupportRequestsPager) };
const { loaderStart, loaderSuccess } = graphAPIAC;

interface Request {
  entry: typeof first;
  answer$: Subject<AnyAction>;
}

const request = (entry: typeof first): Request => ({ entry, answer$: new Subject() });
const run = ({ entry, answer$ }: Request) =>
  concat(of(loaderStart(entry)), answer$, of(loaderSuccess(entry)));
/**
 * Completing matters: concat goes on to loaderSuccess only once the answers have ended.
 */
const answer = ({ answer$ }: Request, type: string) => {
  answer$.next({ type });
  answer$.complete();
};

it.each([
  ['ends the loader of the one before', pager, [loaderSuccess([first])]],
  ['leaves alone a loader that it turns itself', first, []],
])('a newer request %s', (_, second, ended) => {
  const told: AnyAction[] = [];
  const asked$ = new Subject<Request>();
  asked$.pipe(latest(run)).subscribe((action) => told.push(action));
  const [older, newer] = [request(first), request(second)];
  asked$.next(older);
  asked$.next(newer);
  // By now switchMap has left the older run, so 'old' reaches nobody.
  answer(older, 'old');
  answer(newer, 'new');

  // The newer run starts before leftover loaders are ended, so one that it has just turned on
  // itself counts as open and is spared.
  expect(told).toEqual([
    loaderStart(first),
    loaderStart(second),
    ...ended,
    { type: 'new' },
    loaderSuccess(second),
  ]);
});

it('requests of different lists leave each other alone', () => {
  const told: string[] = [];
  const asked$ = new Subject<Request>();
  asked$.pipe(latestOf(({ entry }) => entry.loader.key, run)).subscribe(({ type }) => told.push(type));
  const [one, other] = [request(first), request(pager)];
  asked$.next(one);
  asked$.next(other);
  answer(one, 'one');
  answer(other, 'other');

  // Loader actions are recorded too, so only the presence of both answers is checked.
  expect(told).toEqual(expect.arrayContaining(['one', 'other']));
});
