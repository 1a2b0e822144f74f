/*
 * Draws one entry of the conversation: the text in a bubble, the files below it, and a sheet that
 * copies the text after a long press. splitMessage cuts the text into runs, of which the links can
 * be pressed. An entry without a text worth showing has no bubble, and its time is handed to the
 * attachments instead.
 */
import dayjs from 'dayjs';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable, VeltoActionSheet } from '@/components';
import { ETextColors, textStyles } from '@/components/theme';
import { safeOpenURL, VeltoText } from '@/components/VeltoText';
import { copyText } from '@/platform/device/clipboard';
import { type ChatEntry, splitMessage } from '@/store/support/conversation';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { Attachments, bubble } from './Attachments';

const { copy, cancel } = texts.global;

/** Files may go without a word; the server then calls them by this one. */
export const isInvisibleMessageText = (text: string) =>
  text.toLowerCase() === texts.request.files.toLowerCase();

/** What one side has written, with its files below. */
export const Message = memo(function Message({ entry }: { entry: ChatEntry }) {
  // Because of memo, a new render from outside needs another entry object; one changed in place
  // would keep its old look.
  const { text, isOwn, author, attachments } = entry;
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const time = dayjs(entry.createdAt).format(DateUtil.TIME_FORMAT);
  // False for an empty text and for the files word in upper or lower case. A text that has more
  // than this word is shown whole.
  const hasText = Boolean(text) && !isInvisibleMessageText(text);
  const close = () => setIsMenuOpen(false);
  const copyMessage = () => {
    close();
    // A failed copy is passed over in silence; without the catch it would be an unhandled
    // rejection. The sheet is already closed by then, whatever the outcome.
    copyText(text).catch(() => undefined);
  };

  // The time goes to the attachments just when no bubble shows it, so it does not appear twice.
  return (
    <View style={styles.entry}>
      {hasText && (
        <Pressable
          accessibilityRole="none"
          activeOpacity={1}
          onLongPress={() => setIsMenuOpen(true)}
          style={[bubble.frame, styles.text, isOwn ? bubble.own : bubble.other]}
        >
          {!isOwn && <VeltoText style={styles.author}>{author}</VeltoText>}
          <VeltoText selectable style={styles.message}>
            {splitMessage(text).map((run, at) =>
              run.isLink ? (
                // biome-ignore lint/suspicious/noArrayIndexKey: the runs of a message never move
                <VeltoText key={at} style={styles.link} onPress={() => safeOpenURL('message', run.text)}>
                  {/* A plain text would look for links by itself. */}
                  {[run.text]}
                </VeltoText>
              ) : (
                run.text
              ),
            )}
          </VeltoText>
          <VeltoText style={bubble.time}>{time}</VeltoText>
        </Pressable>
      )}
      {attachments.length > 0 && (
        <Attachments attachments={attachments} isOwn={isOwn} time={hasText ? undefined : time} />
      )}
      <VeltoActionSheet
        visible={isMenuOpen}
        onRequestClose={close}
        btns={[
          { title: copy, onPress: copyMessage },
          { title: cancel, onPress: close },
        ]}
      />
    </View>
  );
});

/**
 * The zero gap overrides the 8 of bubble.frame, because this style comes later in the array;
 * author, text and time then stand close together.
 */
const styles = StyleSheet.create({
  entry: { gap: 8 },
  text: { gap: 0 },
  author: textStyles.note,
  message: textStyles.row,
  link: { color: ETextColors.link },
});
