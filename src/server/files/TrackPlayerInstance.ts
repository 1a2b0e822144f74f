interface PendingDownload {
  cancel: () => void;
}

/** What all players share: whoever plays something new calls off what others are still fetching. */
export const TrackPlayerInstance = {
  /** File id to its download, or to the mark that nobody waits for it any more. */
  trackRequests: new Map<string, PendingDownload | 'cancel'>(),

  /** The melody that a picker has loaded into the player. */
  track: undefined as string | undefined,

  clearTrack: () => {
    TrackPlayerInstance.track = undefined;
  },

  clearTrackRequest: (sparedId = '') => {
    for (const [id, request] of TrackPlayerInstance.trackRequests) {
      if (id === sparedId) continue;
      if (request !== 'cancel') request.cancel();
      TrackPlayerInstance.trackRequests.set(id, 'cancel');
    }
  },
};
