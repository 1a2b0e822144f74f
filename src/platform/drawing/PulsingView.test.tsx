// @vitest-environment jsdom
import { render } from '@testing-library/react';
import { expect, it, vi } from 'vitest';

it('pulses on phones again when a screen loads after the first placeholders have gone', async () => {
  // Under test React Native leaves animations out.
  vi.stubEnv('NODE_ENV', 'development');
  const { PulsingView } = await vi.importActual<typeof import('./PulsingView')>('./PulsingView.tsx');
  vi.unstubAllEnvs();

  for (const time of ['first', 'second']) {
    const { container, unmount } = render(<PulsingView />);
    // The style object is live: each retry below reads the current opacity, while the string in
    // before stays.
    const { style } = container.firstElementChild as HTMLElement;
    const before = style.opacity;
    await vi.waitFor(() => expect(style.opacity, time).not.toBe(before));
    unmount();
    // The unmounted view leaves in this same frame, so the loop has stopped before the second
    // round joins.
    await new Promise(requestAnimationFrame);
  }
});
