/*
 * Draws one attached file as a line with its icon, name, size and a cross. It keeps no state: the
 * cross calls onRemove, and the row goes once its owner drops the file from the list.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { PickedFile } from '@/platform/files/filePickers.types';
import { touchArea } from '@/platform/presses/touchArea';
import { bytesFormat } from '@/texts/format';
import { spokenNames } from '@/texts/spoken';
import { imageSources, TImage } from '../images';
import { EGeneralColors, ETextCategory, ETextColor } from '../theme';
import { Pressable } from '../touchables';
import { VeltoText } from '../VeltoText';
import { showFileName } from './pickedFile';

interface FileRowProps {
  file: PickedFile;
  onRemove: () => void;
}

export function FileRow({ file, onRemove }: FileRowProps) {
  // Also part of the cross's spoken label, so that a screen reader tells which file the button
  // removes.
  const name = showFileName(file);
  return (
    <View style={styles.row}>
      <Image source={imageSources[TImage.ic_file]} style={styles.icon} />
      <VeltoText
        category={ETextCategory.caption}
        color={ETextColor.primary}
        numberOfLines={1}
        style={styles.name}
      >
        {name}
      </VeltoText>
      <VeltoText category={ETextCategory.caption} color={ETextColor.secondary} style={styles.size}>
        {`(${bytesFormat(file.size ?? 0)})`}
      </VeltoText>
      <Pressable
        accessibilityLabel={`${spokenNames[TImage.ic_trash]} ${name}`}
        {...touchArea(8)}
        onPress={onRemove}
        style={styles.remove}
      >
        <Image source={imageSources[TImage.ic_close]} style={[styles.icon, styles.cross]} />
      </Pressable>
    </View>
  );
}

/**
 * The name takes the free width and is cut to one line, while the size keeps at least 60 and
 * doesn't shrink: a long name can't push the cross out. The cross measures 16 plus 6 of padding on
 * either side, 28 in all.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 8 },
  icon: { width: 16, height: 16 },
  name: { flex: 1, marginLeft: 6, marginRight: 4 },
  size: { minWidth: 60, flexShrink: 0, textAlign: 'right' },
  remove: { padding: 6 },
  cross: { tintColor: EGeneralColors.error },
});
