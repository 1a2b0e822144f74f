/*
 * Checks what the query options for sign-up, documents and support carry and what they leave in
 * the store. Arguments are read back from the built query with argumentsOf. Mappers run on a
 * sample answer, through mapAnswer with some stored data or by a direct call, and the result is
 * compared with the expected store keys.
 */
import { expect, test } from 'vitest';
import { argumentsOf } from '@/testing/argumentsOf';
import { mapAnswer } from '@/testing/mapAnswer';
import { getDidNumbersFree495Loader, getDidNumbersFreeSearchLoader } from '../loaders';
import { EAddressTypes } from './models';
import { getDidNumbersFreeQuery, getDidNumbersFreeQueryOptions } from './registration';
import {
  selfPurchaseUpdateAddressDataQueryOption,
  selfPurchaseUpdatePassportDataQueryOption,
} from './registrationDocuments';
import { createSupportRequestQueryOptions, receiveSupportRequestsQueryOptions } from './support';

test('a search for numbers keeps the others, and a number that cannot be shown is left out', () => {
  const shown = {
    didNumber: '4951',
    numFormated: '495 1',
    beautyRating: 10,
    beautyRatingString: 'обычный',
    installCost: 0,
    abonCost: 0,
    didSerial: 1,
    numCategory: 1,
    didStat: 1,
    provRegionId: 1,
    providedId: 1,
  };
  // The first entry differs from the second only in its empty numFormated, so it must pass
  // validation and then be dropped by the mapper.
  const getDidNumbersFree = { status: 1000, didNumbers: [{ ...shown, numFormated: '' }, shown] };
  const options = getDidNumbersFreeQueryOptions({ productId: '1', loader: getDidNumbersFree495Loader });
  expect(options.validationModel?.validate(getDidNumbersFree)).toBeUndefined();
  // Another loader's list is already stored; the new result must be added next to it, not replace
  // it.
  const earlier = { [getDidNumbersFreeSearchLoader.key]: [] };
  expect(mapAnswer(options, { getDidNumbersFree }, { didNumbersFee: earlier }).didNumbersFee).toEqual({
    ...earlier,
    [getDidNumbersFree495Loader.key]: [shown],
  });
  // Zeros count as not given: the rating and the offset vanish from the arguments, while a limit
  // of 0 turns into 100.
  expect(
    argumentsOf(getDidNumbersFreeQuery({ productId: '1', beautyRating: 0, offset: 0, limit: 0 })),
  ).toEqual({
    product_id: '1',
    limit: 100,
    withDidNumberServices: false,
  });
});

test.each([
  [EAddressTypes.ADDRESS, 'registrationUpdateAddressData'],
  [EAddressTypes.BILL_TO, 'registrationUpdateBillingData'],
] as const)('the outcome of the address %s is kept under %s alone', (addressType, key) => {
  const options = selfPurchaseUpdateAddressDataQueryOption({ customerId: '1', addressType, city: 'Орёл' });
  const outcome = { status: 1000, addressId: '5' };
  // The answer carries the same field for both address types, so the type alone decides the store
  // key.
  expect(options.dataMapper?.({} as never, { registrationUpdateAddressData: outcome })).toEqual({
    [key]: outcome,
  });
  expect(argumentsOf(options.query)).toMatchObject({
    customerId: 1,
    addressId: '',
    countryCode: 'RU',
    flat: '',
  });
});

test('files travel beside the values, never inside them', () => {
  const passport = {
    accountId: '1',
    psptSeries: '4510',
    psptNumber: '1',
    psptIssueBy: 'ОВД "Север"',
    psptIssueDate: '01.02.2015',
    psptIssueCode: '770001',
  };
  const file = [{ uri: 'a' }, { uri: 'b' }];
  const options = selfPurchaseUpdatePassportDataQueryOption({ ...passport, file });
  expect(JSON.parse(options.variables ?? '')).toEqual(passport);
  // Identity matters here: the very same array is handed on, not a copy.
  expect(options.files).toBe(file);
  const request = {
    category: { id: '3' },
    subject: 'Тема',
    message: 'Текст',
    fullName: 'Иван',
    email: 'a@b.ru',
  };
  expect(JSON.parse(createSupportRequestQueryOptions(request).variables ?? '')).toEqual({
    category_id: '3',
    subject: 'Тема',
    message: 'Текст',
    contacts: { full_name: 'Иван', email: 'a@b.ru' },
  });
});

test('a later page of support requests follows the stored ones', () => {
  const requests = [{ id: '2', status: { id: '1', name: 'Новая' }, category: null }];
  const answer = (page: number) => ({ feedbackRequests: { page_info: { page }, requests } });
  const stored = { supportRequests: [{ id: '1', created_date: '' }] };
  const read = (page: number) =>
    mapAnswer(receiveSupportRequestsQueryOptions({ limit: 20 }), answer(page), stored).supportRequests;
  // Page 2 is appended to the stored request, and the status object is flattened to its name.
  expect(read(2)).toEqual([...stored.supportRequests, { id: '2', status: 'Новая' }]);
  // Page 1 starts the list anew, so the stored request is gone and one remains.
  expect(read(1)).toHaveLength(1);
});
