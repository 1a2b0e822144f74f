/*
 * Lets the user attach photos and documents and keeps the chosen list in its own state. A press on
 * the paperclip line opens a menu, through showActionSheet on iOS and VeltoActionSheet on Android.
 * Each choice hands setList to an action from picking.ts, which filters what was picked and
 * updates the list. An effect then reports the list to the parent, which can listen but not set
 * it.
 */
import { memo, useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { showActionSheet } from '@/platform/dialogs/dialogs';
import type { PickedFile } from '@/platform/files/filePickers.types';
import { touchArea } from '@/platform/presses/touchArea';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { capitalize } from '@/texts/format';
import { useHandler } from '../hooks';
import { imageSources, TImage } from '../images';
import { ETextCategory, ETextColor } from '../theme';
import { Pressable } from '../touchables';
import { VeltoActionSheet } from '../VeltoActionSheet';
import { VeltoText } from '../VeltoText';
import { FileRow } from './FileRow';
import { getFilePath, getFileUniqueKey } from './pickedFile';
import { onPressFile, onPressImage } from './picking';

export interface FileMultiPickerProps {
  title: string;
  /** Told of the whole list, also of the empty one at first. */
  setFiles: (files: PickedFile[]) => void;
}

/** Attaches photos and documents, five at most. */
export const FileMultiPicker = memo(function FileMultiPicker({ title, setFiles }: FileMultiPickerProps) {
  const [files, setList] = useState<PickedFile[]>([]);
  const [isChoosing, setIsChoosing] = useState(false);
  const report = useHandler(setFiles);
  // Runs after the first render and after each change of the list, so adding and removing need not
  // tell the parent themselves.
  useEffect(() => report(files), [files, report]);

  const close = () => setIsChoosing(false);
  // Both menus are built from these entries. The actions call setList with an updater, so files
  // that arrive later join the list as it stands then, not as it was when the menu opened.
  const choices = [
    { text: capitalize(texts.request.chooseImage), onPress: onPressImage(setList) },
    { text: capitalize(texts.request.chooseFile), onPress: onPressFile(setList) },
    { text: capitalize(texts.global.cancel), style: 'cancel' as const },
  ];
  const choose = () => (Device.isIOS ? showActionSheet({ buttons: choices }) : setIsChoosing(true));
  // Compares by path or address, not by object, so a copy of the entry matches too.
  const remove = (removed: PickedFile) =>
    setList((list) => list.filter((file) => getFilePath(file) !== getFilePath(removed)));

  return (
    <View style={styles.picker}>
      <Pressable {...touchArea(8)} onPress={choose} style={styles.attach}>
        <Image source={imageSources[TImage.ic_paperclip]} style={styles.paperclip} />
        <VeltoText category={ETextCategory.body} color={ETextColor.info}>
          {title}
        </VeltoText>
      </Pressable>
      {files.length > 0 && (
        <View style={styles.files}>
          {files.map((file) => (
            <FileRow key={getFileUniqueKey(file)} file={file} onRemove={() => remove(file)} />
          ))}
        </View>
      )}
      {Device.isAndroid && (
        <VeltoActionSheet
          visible={isChoosing}
          onRequestClose={close}
          btns={choices.map(({ text, onPress }) => ({
            title: text,
            // Cancel has no action and just closes. The other choices start their picker first,
            // and the sheet closes without waiting for its files.
            onPress: () => {
              onPress?.();
              close();
            },
          }))}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  // Names of files need the room, also where fields are only as wide as they must.
  picker: { alignSelf: 'stretch' },
  attach: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 4,
    paddingBottom: 6,
  },
  paperclip: { width: 18, height: 18, marginRight: 4 },
  files: { marginLeft: 22, marginBottom: 24 },
});
