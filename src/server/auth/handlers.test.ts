/*
 * Checks how the two response handlers turn an answer, a failed request or no answer at all into a
 * pair of data and error. The data keeps what came in, or the body of a refusal, while the error
 * says whether a text belongs in the form or in an alert.
 */
import { describe, expect, it } from 'vitest';
import { AuthResponseHandler } from './AuthResponseHandler';
import { PasswordResponseHandler } from './PasswordResponseHandler';

/**
 * Imitates a failed HTTP request, whose body lies under response.data.
 */
const failure = (data: unknown) => ({ message: 'Request failed', response: { status: 400, data } });

describe('the answer to a sign-in', () => {
  const { handle } = new AuthResponseHandler();

  it.each([
    [1000, {}],
    [1101, { inBody: 'Отсутствует обязательный параметр' }],
    [1102, { inBody: 'Неверный лицевой счет или пароль' }],
    [1108, { inBody: 'Неверный номер лицевого счета или email' }],
    [1116, { inAlert: expect.stringContaining('только для владельца лицевого счета') }],
    ['noActiveProducts', { inAlert: expect.stringContaining('у которых есть ZEDI') }],
    [1120, {}],
    [undefined, {}],
  ])('%s', (result, error) => {
    const answer = { result, delay: 5 };
    expect(handle(answer)).toEqual({ data: answer, error });
  });

  it('hands back the body of a refusal that came with an error status', () => {
    expect(handle(failure({ result: 1102, delay: 30 }))).toEqual({
      data: { result: 1102, delay: 30 },
      error: {},
    });
    // A page of text has no result field, so no refusal is found in it and the whole failure comes
    // back as the data.
    const broken = failure('<html>');
    expect(handle(broken)).toEqual({ data: broken, error: {} });
  });

  it('leaves a handled answer alone and survives none', () => {
    const handled = { data: { result: 1102 }, error: { inAlert: 'Нет' } };
    // toBe asks for the same object, so handling an answer twice changes nothing.
    expect(handle(handled)).toBe(handled);
    for (const nothing of [undefined, null, '<html>'])
      expect(handle(nothing)).toEqual({ data: nothing, error: {} });
  });
});

describe('the answer to a request for a code', () => {
  it('takes texts of its flow before its own', () => {
    const { handle } = new PasswordResponseHandler({ 1102: 'Введен неверный проверочный код' });
    expect(handle({ result: 1102 }).error).toEqual({ inBody: 'Введен неверный проверочный код' });
    expect(handle({ result: 1101 }).error).toEqual({ inBody: 'Отсутствует обязательный параметр' });
    expect(handle({ result: 1108 }).error.inAlert).toBeTruthy();
    // A refusal that came as a failure is unwrapped but gets no text.
    expect(handle(failure({ result: 1105 }))).toEqual({ data: { result: 1105 }, error: {} });
  });
});
