import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { AlertPayload } from '@/store/alert/AlertPayload';
import { getAlerts } from '@/store/selectorIndex';
import { VeltoAlert } from './VeltoAlert';

/** Several entries may share an id, or have none, so each gets a key of its own. */
const makeKeys = () => {
  const keys = new WeakMap<AlertPayload, number>();
  let lastKey = 0;
  return (alert: AlertPayload) => {
    const key = keys.get(alert) ?? ++lastKey;
    keys.set(alert, key);
    return key;
  };
};

/** The queue's dialogs, the newest on top. */
export function VeltoAlerts() {
  const alerts = useSelector(getAlerts);
  const [getKey] = useState(makeKeys);
  return alerts.map((alert) => <VeltoAlert key={getKey(alert)} {...alert} />);
}
