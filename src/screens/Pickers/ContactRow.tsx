/*
 * Draws one contact as a line with a picture, a name and a number, and passes the whole item on
 * when it is tapped. A contact without a photo gets its initial on a circle in its own colour. The
 * number is formatted before drawMarks sees it, so marks are worked out on the text that is shown.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable, VeltoImage } from '@/components';
import { drawMarks } from '@/components/search';
import { EFontWeight, EGeneralColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { getPhoneNumberFormatted } from '@/texts/format';
import type { ContactRowItem } from './contactSections';

/**
 * Where the texts begin: 16 of left padding, 24 of avatar and 16 of gap make 56. ContactList
 * passes it on as lineStart, so it has to change together with the styles below.
 */
export const CONTACT_TEXT_START = 56;

interface ContactRowProps {
  item: ContactRowItem;
  onPress: (contact: ContactRowItem) => void;
}

export function ContactRow({ item, onPress }: ContactRowProps) {
  const { name, phoneNumber, photo, initial, color } = item;
  return (
    <Pressable onPress={() => onPress(item)} style={styles.row}>
      {photo ? (
        <VeltoImage uri={photo} style={styles.avatar} />
      ) : (
        <View aria-hidden style={[styles.avatar, { backgroundColor: color }]}>
          <VeltoText maxFontSizeMultiplier={1} style={styles.initial}>
            {initial}
          </VeltoText>
        </View>
      )}
      <View style={styles.lines}>
        <VeltoText numberOfLines={1} style={styles.name}>
          {drawMarks(name)}
        </VeltoText>
        <VeltoText numberOfLines={1} style={styles.phone}>
          {drawMarks(getPhoneNumberFormatted(phoneNumber, false, true))}
        </VeltoText>
      </View>
    </Pressable>
  );
}

/**
 * The photo and the circle with the initial share one avatar style, which keeps the names of both
 * kinds of row in line. The radius of 12 is half of 24.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16, paddingLeft: 16, paddingRight: 32 },
  avatar: { alignItems: 'center', justifyContent: 'center', width: 24, height: 24, borderRadius: 12 },
  initial: { fontSize: 13, fontWeight: EFontWeight.medium, color: EGeneralColors.white },
  lines: { flex: 1 },
  name: textStyles.row,
  phone: textStyles.caption,
});
