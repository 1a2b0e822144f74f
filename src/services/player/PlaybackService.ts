import { UNAUTHORISED } from '@/server/graphql/requestErrors';
import { Reauthorization } from '@/server/pipeline';
import { AnalyticsService } from '../analytics/AnalyticsService';
import { TEvent, TEventProp } from '../analytics/events';
import { TrackPlayer } from './TrackPlayer';

const MOST_RETRIES = 2;
const PAUSE_MS = 1000;

/**
 * Serves the player while no screen does: the controls of the lock screen and of headsets, and a connection that
 * breaks off in the middle of a recording. Called once at the start.
 */
export function PlaybackService() {
  /** Since something was last heard. */
  let retries = 0;

  TrackPlayer.registerPlaybackService({
    onRemote: (command) => {
      if (command === 'stop') return TrackPlayer.reset();
      if (command === 'pause') return TrackPlayer.pause();
      AnalyticsService.reportEvent(TEvent.File_Play, { [TEventProp.screen]: 'MediaCenter' });
      TrackPlayer.play();
    },

    shouldRetry: async ({ getHeaders }, status) => {
      if (retries >= MOST_RETRIES) {
        retries = 0;
        return false;
      }
      retries++;
      if (getHeaders && status === UNAUTHORISED) return Reauthorization.renew();
      // The server has said what it has to say: the recording is gone.
      if (status && status < 500) return false;
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
      return true;
    },

    onPlaying: () => {
      retries = 0;
    },
  });
}
