/*
 * Shows the files of one chat message: pictures as tiles in a wrapping row, the other files
 * together in one bubble below. The type of an attachment decides which of the two it becomes. A
 * picture takes its path from useAttachment as soon as it is drawn, while a document is fetched on
 * a press and then handed to openFile. The bubble styles are exported so that message texts get
 * the same frame.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Pressable, Spinner, ToastService, VeltoImage, VeltoModal } from '@/components';
import { TImage } from '@/components/images';
import { EGeneralColors, EViewColors, StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { openFile } from '@/platform/files/openFile';
import { getProductId } from '@/store/selectorIndex';
import type { ChatAttachment } from '@/store/support/conversation';
import texts from '@/texts/catalogue';
import { bytesFormat } from '@/texts/format';
import { DocumentIcon } from './DocumentIcon';
import { fetchAttachment, useAttachment } from './useAttachment';

/**
 * A type such as image/png makes a picture; a type without 'image' in it, an empty one too, makes
 * a document.
 */
const isPicture = ({ type }: ChatAttachment) => type.includes('image');

interface PictureProps {
  attachment: ChatAttachment;
  isLarge: boolean;
}

/** A small picture that opens over the whole screen. */
function Picture({ attachment, isLarge }: PictureProps) {
  // Until there is a path, the tile shows a file icon and cannot be pressed, so the viewer does
  // not open without a picture to show.
  const path = useAttachment(attachment);
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const size = isLarge ? styles.large : styles.small;
  return (
    <>
      <Pressable
        accessibilityLabel={attachment.name}
        disabled={!path}
        onPress={() => setIsOpen(true)}
        style={[styles.picture, size]}
      >
        {path ? (
          <VeltoImage uri={path} resizeMode="cover" style={size} />
        ) : (
          <VeltoImage name={TImage.ic_file_fill} />
        )}
      </Pressable>
      <VeltoModal visible={isOpen} label={attachment.name} onRequestClose={close} styles={styles.viewer}>
        <Pressable accessibilityLabel={texts.global.close} onPress={close} style={styles.fill}>
          <VeltoImage uri={path} resizeMode="contain" style={styles.fill} />
        </Pressable>
      </VeltoModal>
    </>
  );
}

/** A document, which the device opens by itself. */
function Document({ attachment }: { attachment: ChatAttachment }) {
  const { name, size, type, isPending, isSaved } = attachment;
  const productId = useSelector(getProductId);
  const [isLoading, setIsLoading] = useState(false);

  const open = async () => {
    setIsLoading(true);
    try {
      // An answer without a file is turned into an exception, so that a download that was called
      // off, one that failed and a file that could not be opened all end in the same toast.
      const file = await fetchAttachment(attachment, productId);
      if (!file) throw new Error('The download was called off');
      await openFile({ path: file.path, name, title: name, type });
    } catch {
      ToastService.getInstance().showError();
    }
    // The catch above keeps errors from leaving the function, so this line is reached after a
    // failure too. Without it the row would stay disabled and keep its spinner.
    setIsLoading(false);
  };

  // A pending document cannot be pressed. Its spinner shows while it is pending and not yet saved,
  // so one that is pending but saved is disabled without a spinner. A size of 0 leaves out the
  // size line.
  return (
    <Pressable disabled={isLoading || isPending} onPress={open} style={styles.document}>
      <View style={styles.icon}>
        <DocumentIcon name={name} />
        {(isLoading || (isPending && !isSaved)) && (
          <Spinner color={EGeneralColors.white} style={StyleSheet.absoluteFill} />
        )}
      </View>
      <View style={styles.about}>
        <VeltoText numberOfLines={1} style={styles.name}>
          {name}
        </VeltoText>
        {size > 0 && <VeltoText style={styles.size}>{bytesFormat(size)}</VeltoText>}
      </View>
    </Pressable>
  );
}

interface AttachmentsProps {
  /**
   * The urls serve as React keys, so two attachments of one message must not share one.
   */
  attachments: readonly ChatAttachment[];
  isOwn: boolean;
  /** Of a message that has no text to stand under. */
  time?: string;
}

export const Attachments = ({ attachments, isOwn, time }: AttachmentsProps) => {
  const documents = attachments.filter((attachment) => !isPicture(attachment));
  // The position counts all attachments, not just the pictures: for a picture, a document and a
  // picture, the last has position 2 and is drawn small, although it is the second picture.
  return (
    <>
      <View style={[styles.pictures, isOwn && styles.own]}>
        {attachments.map(
          (attachment, at) =>
            isPicture(attachment) && (
              <Picture key={attachment.url} attachment={attachment} isLarge={at < 2} />
            ),
        )}
      </View>
      {documents.length > 0 && (
        <View style={[bubble.frame, isOwn ? bubble.own : bubble.other]}>
          {documents.map((attachment) => (
            <Document key={attachment.url} attachment={attachment} />
          ))}
          {time && <VeltoText style={bubble.time}>{time}</VeltoText>}
        </View>
      )}
    </>
  );
};

/** The blocks of both sides; texts stand in the same. */
export const bubble = StyleSheet.create({
  frame: {
    ...StylesHelper.elevationLevel1,
    gap: 8,
    width: 246,
    maxWidth: '100%',
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
  },
  own: { alignSelf: 'flex-end', backgroundColor: EGeneralColors.white },
  other: { alignSelf: 'flex-start', backgroundColor: EViewColors.border },
  time: {
    alignSelf: 'flex-end',
    fontSize: 11,
    lineHeight: 16,
    color: EViewColors.statusBarOnboardingAndroid,
  },
});

/**
 * The tiles are sized for a row of at most 320: two large ones take 148 + 8 + 148 = 304, three
 * small ones 3 * 97 + 2 * 8 = 307. One more of either kind wraps to the next line.
 */
const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, maxWidth: 320 },
  own: { alignSelf: 'flex-end', justifyContent: 'flex-end' },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: EGeneralColors.white,
  },
  large: { width: 148, height: 148 },
  small: { width: 97, height: 97 },
  viewer: { flex: 1, width: '100%' },
  fill: { flex: 1, width: '100%', height: '100%' },
  document: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { alignItems: 'center', justifyContent: 'center' },
  about: { flex: 1 },
  name: textStyles.row,
  size: textStyles.note,
});
