import { bufferWhen, distinctUntilChanged, map, type Observable, of, Subject, switchMap, timer } from 'rxjs';

export enum RxServiceTypes {
  multiClick = 'multiClick',
  debounce = 'debounce',
}

interface Options {
  type?: RxServiceTypes;
  duration?: number;
}

/** Calms what the user types, or gathers what he presses. */
export class RxService<T> {
  readonly serviceSubject = new Subject<T | undefined>();
  readonly type?: RxServiceTypes;
  readonly duration: number;

  constructor({ type, duration = 500 }: Options) {
    this.type = type;
    this.duration = duration;
  }

  next = (value?: T) => this.serviceSubject.next(value);

  /** Opens the gathering: call it once, right after subscribing to the presses. */
  init = () => this.next();

  getResults = (): Observable<T | undefined> | Observable<T[]> | undefined => {
    if (this.type === RxServiceTypes.multiClick) return this.getMultiClickTypeSubject();
    return this.type === RxServiceTypes.debounce ? this.getSearchTypeSubject() : undefined;
  };

  /** What was pressed since the last answer, each once. */
  getMultiClickTypeSubject = (): Observable<T[]> =>
    this.serviceSubject.pipe(
      bufferWhen(() => this.serviceSubject),
      map((values) => [...new Set(values)].filter((value): value is T => Boolean(value))),
    );

  /** A text passes once the typing pauses, an emptied field at once. */
  getSearchTypeSubject = (): Observable<T | undefined> =>
    this.serviceSubject.pipe(
      switchMap((value) => (value ? timer(this.duration).pipe(map(() => value)) : of(value))),
      distinctUntilChanged(),
    );
}
