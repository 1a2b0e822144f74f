// @vitest-environment jsdom
import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { RequestState } from '@/server/loaders';
import { renderScreen } from '@/testing/renderScreen';
import { Verification } from './Verification';

/** An earlier code was refused, with a wait. */
const useSmsVerification = () => ({
  delay: 60,
  step1State: RequestState.success,
  step2State: RequestState.error,
  delayAllowIn: 60,
});

// The hook reports the error and its wait of 60 from the first render on, and nothing changes
// afterwards. The screen must therefore start no countdown, and the button keeps its plain title.
it('waits by no answer to an earlier code', () => {
  const resendAction = { type: 'resend' };
  const params = { phone: '79000000001', resendAction, checkCode: () => resendAction, useSmsVerification };
  renderScreen(Verification, { params: params as never });
  expect(screen.getByRole('button', { name: 'Войти' })).toBeTruthy();
});
