import { SoundButton } from '@/blocks/Player';
import { TImage } from '@/components/images';
import type { PlayerProps } from './types';

/** Filled when there is something to read, pale when the exchange has no transcripts. */
export function TranscriptsIcon({ record, isAvailable, onTranscript }: Omit<PlayerProps, 'controls'>) {
  const isActive = record.transcriptsAvailable && Boolean(record.transcripts?.phrases?.length);
  const icon = isActive ? TImage.ic_call_transcripts_fill : TImage.ic_call_transcripts;
  return <SoundButton icon={isAvailable ? icon : TImage.ic_call_transcripts_grey} onPress={onTranscript} />;
}
