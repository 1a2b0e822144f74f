// @vitest-environment jsdom
import { render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';

it('pulses on phones again when a screen loads after the first placeholders have gone', async () => {
  const { PulsingView } = await vi.importActual<typeof import('./PulsingView')>('./PulsingView.tsx');
  const expectPulse = async () => {
    const { container, unmount } = render(<PulsingView />);
    const view = container.firstElementChild as HTMLElement;
    await vi.waitFor(() => expect(Number(view.style.opacity)).toBeLessThan(0.9));
    // Without the unmount, the first placeholder would still be there when the second appears.
    unmount();
    // A frame passes after the view has gone, so work put off until then is over before the next
    // run.
    await new Promise(requestAnimationFrame);
  };
  await expectPulse();
  await expectPulse();
});
