/*
 * Draws an explaining text and a row that dials a phone number. The two parts don't depend on each
 * other, and each is left out when its value is missing. Pressing the row opens a tel: address
 * through safeOpenURL.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, EGeneralColors, EViewColors, StylesHelper, textStyles } from '@/components/theme';
import { safeOpenURL, VeltoText } from '@/components/VeltoText';

export interface MelodyHeaderProps {
  /** Of three texts the second one is bold. */
  description?: string | readonly string[];
  /** Called at a press. */
  sellPhone?: string;
}

/** Where one gets melodies of one's own. */
export function MelodyHeader({ description, sellPhone }: MelodyHeaderProps) {
  // A single string becomes a list of one and a missing description an empty list, so absent parts
  // are undefined. ['a', 'b', 'c'] gives a paragraph with 'a' and a second one with 'b' in bold
  // followed by a plain 'c'. The second paragraph needs the first: without it neither is drawn.
  const [first, bold, last] = typeof description === 'string' ? [description] : (description ?? []);
  return (
    <>
      {first && (
        <View style={styles.description}>
          <VeltoText style={styles.text}>{first}</VeltoText>
          {bold && (
            <VeltoText style={styles.text}>
              <VeltoText style={[styles.text, styles.bold]}>{bold}</VeltoText> {last}
            </VeltoText>
          )}
        </View>
      )}
      {sellPhone && (
        <Pressable
          accessibilityRole="link"
          accessibilityLabel={sellPhone}
          onPress={() => safeOpenURL('Call phone from Melodies', `tel:${sellPhone}`)}
          style={styles.phone}
        >
          <VeltoImage name={TImage.ic_phone} tintColor={EGeneralColors.primary} />
          <VeltoText style={styles.number}>{sellPhone}</VeltoText>
        </Pressable>
      )}
    </>
  );
}

/**
 * bold sets only the weight and is laid over text in a style array, where the later entry wins.
 */
const styles = StyleSheet.create({
  description: { gap: 8, padding: 16 },
  text: textStyles.note,
  number: textStyles.row,
  bold: { fontWeight: EFontWeight.bold },
  phone: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    height: 52,
    paddingHorizontal: 16,
    borderTopWidth: StylesHelper.thinLine,
    borderBottomWidth: StylesHelper.thinLine,
    borderColor: EViewColors.border,
    backgroundColor: EGeneralColors.white,
  },
});
