import { createSelector } from '@reduxjs/toolkit';
import type { CallRecording } from '@/server/operations/models';
import { createListMapper } from '../base/listMapper';
import type { RecordListFilter } from '../history/filter';
import type { RootState } from '../state';

/** A recording as the audio player queues it. */
export interface CallRecordTrack extends CallRecording {
  key: string;
  id: string;
  url: string;
  artist: string;
  /** Keeps voices natural at other speeds. */
  pitchAlgorithm: 'voice';
}

/** The recordings by day. */
export const getCallRecords = ({ graphAPI }: RootState) =>
  graphAPI.data.callRecordListData.callRecordListResult?.data;

/** The last page is the one that brought nothing. */
export const getIsAllCallRecordsLoaded = ({ graphAPI }: RootState) =>
  !graphAPI.data.callRecordListData.isLastNotEmpty;

/** What the list shows, while another filter is still being applied. */
export const getPreviousCallRecordListFilter = ({ graphAPI }: RootState) =>
  graphAPI.data.callRecordListData.previousFilter as Partial<RecordListFilter> | undefined;

const toTracks = createListMapper(
  (record: CallRecording): CallRecordTrack => ({
    ...record,
    key: record.blob_id,
    id: record.record_id,
    url: record.recordUrl,
    artist: record.remoteSubTitle,
    pitchAlgorithm: 'voice',
  }),
);

export const getCallRecordsOnlyMedia = createSelector([getCallRecords], (sections) =>
  toTracks((sections ?? []).flatMap(({ data }) => data)),
);
