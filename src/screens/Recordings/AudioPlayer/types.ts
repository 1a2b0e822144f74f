import type { usePlayerControls } from '@/blocks/Player';
import type { AudioItem, CallRecording } from '@/server/operations/models';

export type PlayedRecord = AudioItem & Pick<CallRecording, 'transcripts'>;

/** What the small and the whole player show alike. */
export interface PlayerProps {
  record: PlayedRecord;
  controls: ReturnType<typeof usePlayerControls>;
  /** False where the exchange is known to lack transcripts: then they are offered. */
  isAvailable: boolean;
  onTranscript: () => void;
}
