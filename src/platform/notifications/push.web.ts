/*
 * Plays the push service in a test build by turning messages of the local operator's event stream
 * into pushes. startPush sets the device id, without which handlePushes opens no stream and the
 * state stays undefined.
 */
import { getLocalOperatorUrl } from '../builds/localOperator';
import { isServedAsTestBuild } from '../builds/testBuild';
import type { PushFacility, PushHandlers, PushMessage } from './push.types';
import { askToShowNotes, showNote } from './webNotes';

let source: EventSource | undefined;
let handlers: PushHandlers | undefined;
let deviceId: string | undefined;

const receive = ({ data }: MessageEvent<string>) => {
  const message: PushMessage = JSON.parse(data);
  // With no handlers, or on false, the browser shows the message, and a click on it comes back as
  // opened.
  if (!handlers?.onReceived(message)) showNote(message, () => handlers?.onOpened(message));
};

/** Pushes come to phones alone. In a test build the local operator stands in for the push service. */
const facility: PushFacility = {
  getsPushes: isServedAsTestBuild,
  startPush: () => {
    if (isServedAsTestBuild) deviceId = 'browser';
  },
  askPushPermission: async () => Boolean(deviceId) && askToShowNotes(),
  handlePushes: (given) => {
    handlers = given;
    // While a stream is open, another call only swaps the handlers; after removePushUser it opens
    // a new one, since the id stays.
    if (!deviceId || source) return;
    source = new EventSource(`${getLocalOperatorUrl()}/operator/pushes`);
    source.onmessage = receive;
  },
  getPushState: async () =>
    deviceId ? { id: deviceId, isAllowed: globalThis.Notification?.permission === 'granted' } : undefined,
  setPushUser: () => undefined,
  removePushUser: () => {
    source?.close();
    source = undefined;
  },
};

export const {
  getsPushes,
  startPush,
  askPushPermission,
  handlePushes,
  getPushState,
  setPushUser,
  removePushUser,
} = facility;
