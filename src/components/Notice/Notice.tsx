/*
 * Stacks an image, a title and a description in a fragment, so all three become direct children of
 * whatever renders them. Centring the image is up to that parent, and a `gap` set there adds to
 * the margins below.
 */
import { Image, StyleSheet } from 'react-native';
import { imageSources, type TImage } from '../images';
import { ETextAlign, ETextCategory, ETextColor } from '../theme';
import { VeltoText } from '../VeltoText';

interface NoticeProps {
  image: TImage;
  /**
   * Serves as both width and height, so the image gets a square box.
   */
  imageSize: number;
  title: string;
  description: string;
}

/** Says in the middle of an otherwise empty page why there is nothing else. */
export const Notice = ({ image, imageSize, title, description }: NoticeProps) => (
  <>
    <Image source={imageSources[image]} style={[styles.image, { width: imageSize, height: imageSize }]} />
    <VeltoText category={ETextCategory.title} color={ETextColor.primary} textAlign={ETextAlign.center}>
      {title}
    </VeltoText>
    <VeltoText
      category={ETextCategory.body}
      color={ETextColor.primary}
      textAlign={ETextAlign.center}
      style={styles.description}
    >
      {description}
    </VeltoText>
  </>
);

const styles = StyleSheet.create({
  image: { marginBottom: 24 },
  description: { marginTop: 8, marginBottom: 24 },
});
