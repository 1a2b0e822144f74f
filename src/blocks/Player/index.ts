export {
  PlayerBarView as TrackPlayerView,
  type PlayerBarViewProps as TrackPlayerViewProps,
} from './PlayerBarView';
export { SoundButton } from './SoundButton';
export { playFile, ShareOutcome, shareSound } from './sounds';
export {
  SetupService,
  useCurrentCallRecordTrack,
  useCurrentCallRecordTrackPosition,
  useCurrentTrack,
  usePlayerControls,
  usePlayerState,
  useSetupPlayer,
} from './useTrackPlayer';
