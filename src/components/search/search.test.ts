/*
 * Checks the list search, by direct calls and through its stream, and then the service that calms
 * typing and gathers presses. The expected texts spell the mark out, so changing it breaks these
 * tests. The typing test runs on the virtual time of RxJS, where a frame is one millisecond.
 */
import { StyleSheet } from 'react-native';
import { TestScheduler } from 'rxjs/testing';
import { describe, expect, it } from 'vitest';
import { trimServiceSymbols } from '@/texts/format';
import { EGeneralColors } from '../theme';
import { FiltrationService } from './FiltrationService';
import { RxService, RxServiceTypes } from './RxService';

/**
 * One element lacks `number_desc` and another has null there, so both kinds of gap are covered.
 */
const regions = [
  { region_name: 'Москва', data: [{ number_title: '4951', number_desc: 'Офис' }, { number_title: '4992' }] },
  { region_name: 'Тверь', data: [{ number_title: '4822', number_desc: null }] },
];
const inside = { arrayName: 'data', keys: ['number_title', 'number_desc'] };

describe('a list search', () => {
  it('keeps what matches, marked in its own letters', () => {
    const people = [{ name: 'Анна', phone: '1' }, { name: 'Иван' }, { name: 'Жанна', phone: null }];
    const service = new FiltrationService<object>(people, ['name', 'phone']);
    // The search is in capitals, yet the marked letters keep their own case. A phone that is
    // missing or null comes back as an empty text.
    expect(service.filtrationChange('АН')).toEqual([
      { name: '%Mark%Ан%Mark%на', phone: '1' },
      { name: 'Ив%Mark%ан%Mark%', phone: '' },
      { name: 'Ж%Mark%ан%Mark%на', phone: '' },
    ]);
    // Unescaped, `a+` would mean one or more letters and find `aab` as well.
    expect(new FiltrationService(['a+b', 'aab']).filtrationChange(trimServiceSymbols('a+'))).toEqual([
      '%Mark%a+%Mark%b',
    ]);
  });

  it('looks into the records first, then at their names', () => {
    const service = new FiltrationService(regions, ['region_name'], inside, true);
    // 4951 is gone from the list, and the region's name stays unmarked because the match was
    // inside.
    expect(service.filtrationChange('499')).toEqual([
      { region_name: 'Москва', data: [{ number_title: '%Mark%499%Mark%2', number_desc: '' }] },
    ]);
    // Nothing inside matches, so the name decides and the list comes back whole and unmarked.
    expect(service.filtrationChange('твер')).toEqual([
      { region_name: '%Mark%Твер%Mark%ь', data: regions[1].data },
    ]);
    // Without the fourth argument a match in the name alone isn't enough.
    expect(new FiltrationService(regions, ['region_name'], inside).filtrationChange('твер')).toEqual([]);
  });

  it('colours every second piece of a marked text', () => {
    const marked = `И${new FiltrationService().setMarkToString('ва')}н`;
    const pieces = marked.split('%Mark%').map(FiltrationService.markTextInclusionMapItem);
    expect(pieces.map(({ props }) => [props.children, StyleSheet.flatten(props.style)?.color])).toEqual([
      ['И', undefined],
      ['ва', EGeneralColors.primary],
      ['н', undefined],
    ]);
  });

  it('outlives a broken pattern and forgets a text that comes before the list', () => {
    const service = new FiltrationService<string>();
    const found: string[][] = [];
    service.getFilteredArray().subscribe((list) => found.push(list));
    // Lost for lack of a list, and so not remembered as the last search either.
    service.next('a');
    service.setArray(['a']);
    // Four searches give three results: the broken pattern an empty list, the first `a` its match,
    // the repeated `a` nothing, and the emptied search an empty list.
    for (const search of ['(', 'a', 'a', '']) service.next(search);
    expect(found).toEqual([[], ['%Mark%a%Mark%'], []]);
  });
});

describe('the calmed input', () => {
  it('passes a text after a pause, an emptied field at once, nothing twice', () => {
    const scheduler = new TestScheduler((actual, expected) => expect(actual).toEqual(expected));
    scheduler.run(({ cold, expectObservable }) => {
      const service = new RxService<string>({ type: RxServiceTypes.debounce });
      const values = { a: 'a', b: 'ab', e: '' };
      // `b` comes at 100 and passes at 100 + 500 = 600. The empty text passes at once at 1001. The
      // `a` at 1002 is replaced a millisecond later, and the empty text that replaces it is a
      // repeat, so neither passes.
      cold('a 99ms b 900ms e a e', values).subscribe(service.next);
      expectObservable(service.getSearchTypeSubject()).toBe('600ms b 400ms e', values);
    });
  });

  it('gives every press once the gathering is open', () => {
    const service = new RxService<number>({ type: RxServiceTypes.multiClick });
    const presses: number[][] = [];
    service.getMultiClickTypeSubject().subscribe((list) => presses.push(list));
    service.init();
    service.next(5);
    service.next(5);
    service.next(7);
    // The leading empty list comes from `init`, whose undefined is filtered out. The second 5
    // appears because duplicates are dropped within one gathering, not between two.
    expect(presses).toEqual([[], [5], [5], [7]]);
  });
});
