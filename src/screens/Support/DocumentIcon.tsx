import { StyleSheet } from 'react-native';
import { VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, EGeneralColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

/** A sheet of paper with the ending of the file's name on it. Its place centres it. */
export const DocumentIcon = ({ name }: { name: string }) => (
  <>
    <VeltoImage name={TImage.ic_file_fill} />
    <VeltoText numberOfLines={1} style={styles.extension}>
      {/\.(\w+)$/.exec(name)?.[1]}
    </VeltoText>
  </>
);

const styles = StyleSheet.create({
  extension: {
    position: 'absolute',
    bottom: 10,
    maxWidth: 36,
    fontSize: 11,
    lineHeight: 14,
    fontWeight: EFontWeight.bold,
    color: EGeneralColors.white,
  },
});
