// @vitest-environment jsdom
import { screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { renderInApp } from '@/testing/renderScreen';
import { IArrowPosition, InitialConfigurationSteps } from '@/texts/enums/firstSteps';
import { SkippedStep } from './initialConfigurationReject';

it('stays above the system’s strip, as the tab does that it points at', () => {
  // Both a text and an arrow position are needed, or the component draws nothing.
  const skipped = {
    text: 'Позже',
    arrowPosition: IArrowPosition.more,
    nextStep: InitialConfigurationSteps.step4,
  };
  renderInApp(<SkippedStep skipped={skipped} />, { insets: { bottom: 48 } });
  // `closest` climbs from the text through its ancestors, so null would mean that none of them got
  // the inset of 48 as padding.
  expect(screen.getByText('Позже').closest('[style*="padding-bottom: 48px"]')).not.toBeNull();
});
