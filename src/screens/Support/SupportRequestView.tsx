/*
 * Draws the conversation of one support request, with days as headings, and the composer under it,
 * both above the keyboard. Entries, draft and callbacks come in as props, and what the view
 * doesn't name itself goes on to the composer. Refs remember how many entries were shown and
 * whether the reader is at the end. They steer the scrolling without causing renders.
 */
import dayjs from 'dayjs';
import { Fragment, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { AboveKeyboard, Loadable, MainLoader, Page, type SetFiles } from '@/components';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { PickedFile } from '@/platform/files/filePickers.types';
import type { RequestState } from '@/server/loaders';
import type { ChatEntry } from '@/store/support/conversation';
import { DateUtil } from '@/texts/DateUtil';
import { Composer } from './Composer';
import { Message } from './Message';

interface SupportRequestViewProps {
  title: string;
  /** The oldest first. */
  entries: readonly ChatEntry[];
  state: RequestState;
  onRetry: () => void;
  text: string;
  files: readonly PickedFile[];
  isSending: boolean;
  onText: (text: string) => void;
  setFiles: SetFiles;
  onSend: () => void;
}

/** So close to the end nothing of a message is hidden. */
const NEAR = 20;

/**
 * Serves as heading and as the value compared between neighbours, so entries at 23:59 and 00:01
 * get a heading each. This works only while entries are in order of time.
 */
const dayOf = ({ createdAt }: ChatEntry) => dayjs(createdAt).format(DateUtil.DATEPICKER_FORMAT);

export function SupportRequestView(props: SupportRequestViewProps) {
  const { title, entries, state, onRetry, ...composer } = props;
  const list = useRef<ScrollView>(null);
  const shown = useRef(0);

  /** What is new stands at the end; a poll that brings nothing must not move the reader. */
  const followNewest = () => {
    // Runs when the content changes its size. At first `shown` is 0 and the list jumps to its end;
    // going from 5 entries to 6, it glides there. If only the height of a message changed, the
    // count is the same and nothing moves.
    if (entries.length > shown.current) list.current?.scrollToEnd({ animated: shown.current > 0 });
    // The count goes down as well when a failed comment is taken away, so that the next one is
    // seen as new again.
    shown.current = entries.length;
  };
  // True until the first scroll event, since the list opens at its end.
  const isAtEnd = useRef(true);
  const notePlace = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
    // With content 1000 high in a window of 600, an offset of 385 gives 985, more than 980, and
    // counts as the end; 380 does not.
    isAtEnd.current = contentOffset.y + layoutMeasurement.height > contentSize.height - NEAR;
  };
  /** The keyboard must not hide what is being answered. */
  const stayAtEnd = () => {
    // A smaller window leaves the content size as it was, so `followNewest` would not run. Someone
    // who has scrolled up to read stays there.
    if (isAtEnd.current) list.current?.scrollToEnd({ animated: false });
  };

  return (
    <Page title={title} scrolls={false} isEndClear>
      <AboveKeyboard>
        <View style={styles.fill}>
          <Loadable state={state} data={entries} onRetry={onRetry}>
            <ScrollView
              ref={list}
              onContentSizeChange={followNewest}
              onLayout={stayAtEnd}
              onScroll={notePlace}
              scrollEventThrottle={16}
              keyboardShouldPersistTaps="handled"
              style={styles.fill}
              contentContainerStyle={styles.content}
            >
              {entries.map((entry, at) => (
                <Fragment key={entry.id}>
                  {(at === 0 || dayOf(entries[at - 1]) !== dayOf(entry)) && (
                    <VeltoText style={styles.day}>{dayOf(entry)}</VeltoText>
                  )}
                  <Message entry={entry} />
                </Fragment>
              ))}
            </ScrollView>
          </Loadable>
          {composer.isSending && (
            // Reading and writing go on meanwhile.
            <View style={[StyleSheet.absoluteFill, styles.sending]}>
              <MainLoader isContained />
            </View>
          )}
        </View>
        <Composer {...composer} />
      </AboveKeyboard>
    </Page>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  sending: { pointerEvents: 'none' },
  content: { gap: 8, paddingHorizontal: 16, paddingBottom: 20 },
  day: { ...textStyles.note, marginVertical: 12, textAlign: 'center' },
});
