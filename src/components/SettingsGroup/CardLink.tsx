import { StyleSheet, View } from 'react-native';
import { ChevronIcon } from '../icons';
import { EGeneralColors, textStyles } from '../theme';
import { Pressable } from '../touchables';
import { VeltoText } from '../VeltoText';

export interface CardLinkProps {
  /** What is chosen: small, above the choice. */
  title?: string;
  text: string;
  /** Small, below the text. */
  description?: string;
  /** The text says that something must still be chosen. */
  isWrong?: boolean;
  onPress: () => void;
}

/** A row of a card that leads to where its value is chosen. */
export const CardLink = ({ title, text, description, isWrong, onPress }: CardLinkProps) => (
  <Pressable onPress={onPress} style={styles.row}>
    <View style={styles.texts}>
      {title && <VeltoText style={styles.title}>{title}</VeltoText>}
      <VeltoText style={[styles.text, isWrong && styles.wrong]}>{text}</VeltoText>
      {description && <VeltoText style={styles.description}>{description}</VeltoText>}
    </View>
    <ChevronIcon />
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingLeft: 16, paddingRight: 12 },
  texts: { flex: 1, gap: 2, marginVertical: 8 },
  title: { fontSize: 13, lineHeight: 16, color: EGeneralColors.secondary },
  text: { ...textStyles.row, minHeight: 20 },
  wrong: { color: EGeneralColors.error },
  description: textStyles.note,
});
