/*
 * Draws the bar in which a comment is typed, the strip of picked files above it and the sheet for
 * picking more. Text and files belong to the parent: changes leave through onText and setFiles and
 * come back as props, while the sheet's open state is kept here. Sending passes two gates: canSend
 * disables the button, and submit counts the files before it calls onSend.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  getFilePath,
  getFileType,
  onPressFile,
  onPressImage,
  Pressable,
  type SetFiles,
  showFileName,
  ToastService,
  VeltoActionSheet,
  VeltoImage,
  VeltoTextInput,
} from '@/components';
import { TImage } from '@/components/images';
import { EGeneralColors, ETextColors, EViewColors, StylesHelper } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { PickedFile } from '@/platform/files/filePickers.types';
import texts from '@/texts/catalogue';
import { spokenNames } from '@/texts/spoken';
import { DocumentIcon } from './DocumentIcon';

/**
 * One number serves three places: the check before sending, the limit of the input and the counter
 * beside it.
 */
export const maxInputLength = 600;
/**
 * Picking is refused from 5 files on, sending from 6 on, so exactly 5 can still be sent.
 */
const MOST_FILES = 5;

const { placeholder, chooseImage, chooseFile } = texts.request;
const { cancel, fileMax, send: sendLabel } = texts.global;

interface ComposerProps {
  text: string;
  files: readonly PickedFile[];
  isSending: boolean;
  onText: (text: string) => void;
  /**
   * Must accept a function of the present files, as a React state setter does, because remove
   * passes one.
   */
  setFiles: SetFiles;
  onSend: () => void;
}

/** Where a comment is written and gets its files. */
export function Composer({ text, files, isSending, onText, setFiles, onSend }: ComposerProps) {
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const close = () => setIsMenuOpen(false);
  // A comment that failed comes back to what was written since: together they may be too much for one.
  const isTooLong = text.length > maxInputLength;
  // Spaces alone cannot be sent, but files without a word can: '  ' without files gives false, ''
  // with one file gives true. A text of exactly 600 characters passes, one of 601 does not. The
  // length is that of the untrimmed text, the same number the counter shows.
  const canSend = Boolean(text.trim() || files.length) && !isTooLong && !isSending;

  // Wraps a picker for the sheet, which closes whether or not the picker may open. The check sees
  // the files held before the pick, not those it will bring: with 4 files the picker still opens.
  const pick = (open: () => void) => () => {
    close();
    if (files.length >= MOST_FILES) ToastService.getInstance().showError(fileMax);
    else open();
  };
  const submit = () => {
    // Counts again, because pick looked at the list before the new files were in it. Too many
    // files give the toast and leave text and files as they are, so the user can take some away
    // and press again.
    if (files.length > MOST_FILES) ToastService.getInstance().showError(fileMax);
    else onSend();
  };
  // Files are told apart by their path, here and in the keys of the strip, so two entries with the
  // same path would leave together. The function form filters the list as it is at that moment,
  // not the one of this render.
  const remove = (file: PickedFile) =>
    setFiles((all) => all.filter((other) => getFilePath(other) !== getFilePath(file)));

  // The input's limit follows a text that is already too long: at 700 characters it is 700, so the
  // text can be shortened but not grow, and after a cut to 650 it is 650. It settles at 600, where
  // sending becomes possible again.
  return (
    <View style={styles.composer}>
      {files.length > 0 && (
        <ScrollView
          horizontal
          // While the answer is typed, one press takes a file away.
          keyboardShouldPersistTaps="handled"
          style={styles.strip}
          contentContainerStyle={styles.previews}
        >
          {files.map((file) => (
            <Preview key={getFilePath(file)} file={file} onRemove={() => remove(file)} />
          ))}
        </ScrollView>
      )}
      <View style={styles.bar}>
        <Pressable
          accessibilityLabel={texts.support.newRequest.createForm.attachFile}
          onPress={() => setIsMenuOpen(true)}
          style={styles.button}
        >
          <VeltoImage
            name={TImage.ic_paperclip}
            tintColor={EGeneralColors.secondary}
            style={styles.paperclip}
          />
          {files.length > 0 && (
            <View style={styles.badge}>
              <VeltoText style={styles.badgeText}>{files.length}</VeltoText>
            </View>
          )}
        </Pressable>
        <View style={styles.field}>
          <VeltoTextInput
            multiline
            placeholder={placeholder}
            value={text}
            // A lower limit would cut off what is there.
            maxLength={Math.max(maxInputLength, text.length)}
            autoCorrect={false}
            spellCheck={false}
            autoComplete="off"
            onChangeText={onText}
            wrapperStyle={styles.input}
            style={styles.text}
          />
        </View>
        <View accessible={false} style={styles.counter}>
          <VeltoText style={[styles.count, isTooLong && styles.tooMuch]}>{text.length}</VeltoText>
          <View style={styles.line} />
          <VeltoText style={styles.count}>{maxInputLength}</VeltoText>
        </View>
        <Pressable accessibilityLabel={sendLabel} disabled={!canSend} onPress={submit} style={styles.button}>
          <VeltoImage name={TImage.ic_send} style={!canSend && styles.faded} />
        </Pressable>
      </View>
      <VeltoActionSheet
        visible={isMenuOpen}
        onRequestClose={close}
        btns={[
          { title: chooseImage, onPress: pick(onPressImage(setFiles)) },
          { title: chooseFile, onPress: pick(onPressFile(setFiles)) },
          { title: cancel, onPress: close },
        ]}
      />
    </View>
  );
}

interface PreviewProps {
  file: PickedFile;
  onRemove: () => void;
}

/** A picked file; a press takes it away again. */
const Preview = ({ file, onRemove }: PreviewProps) => {
  // A file without a name gets an empty one, so the label holds no 'undefined' and DocumentIcon
  // receives a string.
  const name = showFileName(file) ?? '';
  // Undefined when the type is not known; the file then shows as a document.
  const isImage = getFileType(file)?.includes('image');
  return (
    <Pressable
      accessibilityLabel={`${spokenNames.ic_trash} ${name}`}
      onPress={onRemove}
      style={styles.preview}
    >
      {isImage ? (
        <VeltoImage uri={getFilePath(file)} style={styles.thumbnail} />
      ) : (
        <DocumentIcon name={name} />
      )}
      <View style={styles.cross}>
        <VeltoImage name={TImage.ic_closed_white} style={styles.crossIcon} />
      </View>
    </Pressable>
  );
};

/**
 * The cross sticks out of its 50 by 50 preview by 6 at the top and the right. The padding of 15
 * and the gap of 12 in the strip leave room for it, so smaller values could cut it off or push it
 * onto the next file. In the bar, the radius of 25 is half the least height of 50, which makes the
 * ends round.
 */
const styles = StyleSheet.create({
  composer: { gap: 8, paddingTop: 8, paddingBottom: 16, paddingHorizontal: 16 },
  strip: { flexGrow: 0, borderRadius: 12, backgroundColor: EGeneralColors.white },
  previews: { gap: 12, padding: 15 },
  preview: { alignItems: 'center', justifyContent: 'center', width: 50, height: 50 },
  thumbnail: { width: 50, height: 50, borderRadius: 8 },
  cross: {
    position: 'absolute',
    top: -6,
    right: -6,
    alignItems: 'center',
    justifyContent: 'center',
    width: 18,
    height: 18,
    borderRadius: 9,
    backgroundColor: ETextColors.dark,
  },
  crossIcon: { width: 12, height: 12 },
  bar: {
    ...StylesHelper.elevationLevel1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    paddingHorizontal: 4,
    borderRadius: 25,
    backgroundColor: EGeneralColors.white,
  },
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  paperclip: { width: 24, height: 24 },
  badge: {
    position: 'absolute',
    top: 4,
    right: 4,
    alignItems: 'center',
    minWidth: 16,
    borderRadius: 8,
    backgroundColor: EGeneralColors.primary,
  },
  badgeText: { fontSize: 11, lineHeight: 16, color: EGeneralColors.white },
  field: { flex: 1 },
  // What is longer scrolls: the conversation stays in sight.
  text: { maxHeight: 190 },
  // The bar is the field's frame.
  input: {
    paddingVertical: 5,
    borderWidth: 0,
    elevation: 0,
    shadowOpacity: 0,
    backgroundColor: EViewColors.transparent,
  },
  counter: { alignItems: 'center' },
  count: { fontSize: 11, lineHeight: 14, color: EViewColors.statusBarOnboardingAndroid },
  tooMuch: { color: EGeneralColors.error },
  line: { alignSelf: 'stretch', height: 1, backgroundColor: EViewColors.border },
  faded: { opacity: 0.5 },
});
