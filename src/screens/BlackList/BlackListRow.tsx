import { StyleSheet, View } from 'react-native';
import { Pressable, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { ETextCategory, ETextColors, EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { BlackListNumber } from '@/server/operations/models';

interface BlackListRowProps {
  entry: BlackListNumber;
  /** A press removes the entry instead of opening it. */
  isEditing: boolean;
  onPress: () => void;
}

export const BlackListRow = ({ entry: { number, comment }, isEditing, onPress }: BlackListRowProps) => (
  <Pressable onPress={onPress} style={styles.row}>
    {isEditing && <VeltoImage name={TImage.ic_closed} style={styles.remove} />}
    <View style={styles.texts}>
      <VeltoText numberOfLines={1} style={styles.number}>
        {number}
      </VeltoText>
      {Boolean(comment) && (
        <VeltoText category={ETextCategory.caption} numberOfLines={1} style={styles.comment}>
          {comment}
        </VeltoText>
      )}
    </View>
    {!isEditing && <VeltoImage name={TImage.ic_more} />}
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    paddingLeft: 16,
    paddingRight: 12,
  },
  remove: { width: 24, height: 24 },
  texts: { flex: 1, paddingVertical: 13 },
  number: { fontSize: 15, lineHeight: 20, color: ETextColors.dark },
  comment: { color: EViewColors.statusBarOnboardingAndroid },
});
