/*
 * Sends events and user properties to Amplitude, but only once a key that isn't empty has set
 * `isOn`; calls made before that are dropped, not queued.
 */
import { Identify, identify, init, track } from '@amplitude/analytics-react-native';
import type { Analytics } from './analytics.types';

let isOn = false;

export const Amplitude: Analytics = {
  initializeApiKey: (key) => {
    if (!key) return;
    isOn = true;
    init(key);
  },
  logEventWithProperties: (event) => {
    if (isOn) track(event.name, { ...event });
  },
  setUserProperties: (properties) => {
    if (!isOn || !properties.account_id) return;
    const user = new Identify();
    for (const [name, value] of Object.entries(properties)) {
      // False and 0 pass this check; only undefined is left out.
      if (value !== undefined) user.set(name, value as string | number | boolean);
    }
    identify(user);
  },
};
