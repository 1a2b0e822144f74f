/** iPhones before iOS 15.4 and Chrome before 97 lack these, and the packages use them, too. */
const add = (target: object, name: string, value: unknown) => {
  // An engine's own version stays. What is added isn't enumerable, so a `for...in` over an array
  // doesn't list it.
  if (!(name in target)) Object.defineProperty(target, name, { value, configurable: true, writable: true });
};

function at<T>(this: ArrayLike<T>, place: number) {
  // With three items, -1 reads place 2; -4 reads place -1, which is undefined.
  return this[place < 0 ? this.length + place : place];
}

type Fits<T> = (item: T, index: number, items: readonly T[]) => unknown;

function findLastIndex<T>(this: readonly T[], fits: Fits<T>) {
  let index = this.length - 1;
  while (index >= 0 && !fits(this[index], index, this)) index--;
  // Is -1 when nothing fits or the list is empty; `findLast` then reads place -1 and gives
  // undefined.
  return index;
}

function findLast<T>(this: readonly T[], fits: Fits<T>) {
  return this[findLastIndex.call(this, fits as Fits<unknown>)];
}

add(Array.prototype, 'at', at);
add(String.prototype, 'at', at);
add(Array.prototype, 'findLastIndex', findLastIndex);
add(Array.prototype, 'findLast', findLast);
add(Object, 'hasOwn', (target: object, key: PropertyKey) =>
  Boolean(Object.getOwnPropertyDescriptor(target, key)),
);
