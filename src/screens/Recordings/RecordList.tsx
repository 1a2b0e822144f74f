/*
 * Puts together a screen of recordings or voice messages: filter and period on top, the list
 * below, and a player once an item is chosen. useRecordList gives the sections, their states and
 * the loading functions; useRecordPlayer gives the current item and the functions to play and
 * share. The rows receive both, and tell by the ids which of them is playing or being shared.
 * Route parameters can set a period and name a record to play when the first records are there.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Filter } from '@/blocks/Filter';
import { HistorySectionList } from '@/blocks/HistoryList';
import { EPeriodType, Period } from '@/blocks/Period';
import type { ShareOutcome } from '@/blocks/Player';
import { MainLoader, Page } from '@/components';
import type { ParamsOf } from '@/navigation/routeParams';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import type { AudioItem } from '@/server/operations/models';
import { TrackPlayer } from '@/services/player/TrackPlayer';
import texts from '@/texts/catalogue';
import { IHistoryScreensNames, IScreensNames } from '@/texts/enumIndex';
import { AudioPlayer, MINI_HEIGHT } from './AudioPlayer';
import { CallRecordItem } from './CallRecordItem';
import { RecordingOffer } from './RecordingOffer';
import { type RecordListScreen, useRecordList } from './useRecordList';
import { useRecordPlayer } from './useRecordPlayer';

interface RecordListProps {
  screen: RecordListScreen;
  title: string;
  navigation: ScreenNavigation;
  params?: ParamsOf<RecordListScreen>;
  onShared: (outcome: ShareOutcome) => void;
}

/**
 * Rows are keyed by record_id, whereas the playing and the shared row are found by blob_id.
 */
const getKey = ({ record_id }: AudioItem) => record_id;

/** The filter holds what was typed as a pattern. */
const toPlain = (pattern: string) => pattern.replace(/\\(.)/g, '$1');

/** Recordings or voice messages by day, and the player of the one that was pressed. */
export function RecordList({ screen, title, navigation, params, onShared }: RecordListProps) {
  // Only whether there is a period matters here: the first load then asks for a week. The value
  // itself goes to Period below.
  const { sections, searched, hasOffer, ...list } = useRecordList(
    screen,
    navigation,
    Boolean(params?.period),
  );
  const { current, isBuffering, play, share, sharedId } = useRecordPlayer<AudioItem>(onShared);

  // A ref keeps the record of the first render, so later parameters don't replace it, and clearing
  // it causes no render.
  const awaited = useRef(params?.autoplay ? params.record : undefined);
  const hasRecords = Boolean(sections?.length);
  // Waits for the first section, plays the awaited record and forgets it. Without the clearing, a
  // list that empties and fills again, as with another period, would start the same record once
  // more.
  useEffect(() => {
    if (!hasRecords || !awaited.current) return;
    play(awaited.current);
    awaited.current = undefined;
  }, [hasRecords, play]);

  // While there is a current item the content is padded by MINI_HEIGHT, 80 points, the height of
  // the small player. Rows and empty text get the search without its escapes: \+7 in the filter is
  // shown as +7. The offer's button leads to the CallRecord screen.
  return (
    <View style={styles.screen}>
      <Page
        transparentWATS
        isDelay
        scrolls={false}
        isEndClear={Boolean(current)}
        title={title}
        contentStyle={current && styles.abovePlayer}
        top={
          <>
            <Filter screen={screen} />
            <Period
              type={
                screen === IHistoryScreensNames.CallRecordList
                  ? EPeriodType.callRecordsList
                  : EPeriodType.voiceMail
              }
              period={params?.period}
            />
          </>
        }
      >
        <HistorySectionList
          sections={sections}
          getKey={getKey}
          Row={CallRecordItem}
          rowProps={{
            screen,
            sharedId,
            playingId: current?.blob_id,
            searchText: searched && toPlain(searched),
            onPlay: play,
            handleShare: share,
          }}
          state={list.state}
          moreState={list.moreState}
          hasMore={list.hasMore}
          onRetry={list.retry}
          onRefresh={list.refresh}
          onMore={list.loadMore}
          emptyText={searched ? texts.global.noSearchResults(toPlain(searched)) : undefined}
          empty={
            hasOffer ? (
              <RecordingOffer onPress={() => navigation.navigate(IScreensNames.CallRecord)} />
            ) : undefined
          }
        />
        {isBuffering && (
          <View pointerEvents="none" style={StyleSheet.absoluteFill}>
            <MainLoader isContained />
          </View>
        )}
      </Page>
      {current && (
        <AudioPlayer
          currentTack={current}
          isVoiceMail={screen === IHistoryScreensNames.VoiceMailList}
          handleResetTrack={TrackPlayer.reset}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  abovePlayer: { paddingBottom: MINI_HEIGHT },
});
