/*
 * Draws one entry of the black list: the number, its comment when there is one, and an icon for
 * the mode the list is in. The whole row is a single press target that hands its entry back
 * through onPress. It never decides what the press does, since the list supplies one handler for
 * editing and another for opening.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { ETextCategory, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { BlackListNumber } from '@/server/operations/models';
import { spokenNames } from '@/texts/spoken';

interface BlackListRowProps {
  item: BlackListNumber;
  /** A press removes the entry instead of opening it. */
  isEditing: boolean;
  onPress: (entry: BlackListNumber) => void;
}

/**
 * While editing, the label joins only the parts that exist: number 100 with the comment Bank is
 * read as "100, Bank" after the icon's name, and without a comment as plain "100", with no stray
 * comma.
 */
export const BlackListRow = ({ item, isEditing, onPress }: BlackListRowProps) => (
  <Pressable
    accessibilityLabel={
      isEditing
        ? `${spokenNames.ic_closed}: ${[item.number, item.comment].filter(Boolean).join(', ')}`
        : undefined
    }
    onPress={() => onPress(item)}
    style={styles.row}
  >
    {isEditing && <VeltoImage name={TImage.ic_closed} style={styles.remove} />}
    <View style={styles.texts}>
      <VeltoText numberOfLines={1} style={styles.number}>
        {item.number}
      </VeltoText>
      {Boolean(item.comment) && (
        <VeltoText category={ETextCategory.caption} numberOfLines={1} style={styles.comment}>
          {item.comment}
        </VeltoText>
      )}
    </View>
    {!isEditing && <VeltoImage name={TImage.ic_more} />}
  </Pressable>
);

/**
 * The row fills the height that the list reserves for it. In edit mode its text starts at 52: 16
 * of padding, 24 of icon and 12 of gap, the same number BlackListView passes as lineStart.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: '100%',
    paddingLeft: 16,
    paddingRight: 12,
  },
  remove: { width: 24, height: 24 },
  texts: { flex: 1 },
  number: textStyles.row,
  comment: { color: EViewColors.statusBarOnboardingAndroid },
});
