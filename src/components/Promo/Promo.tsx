import { Image, StyleSheet, View } from 'react-native';
import { Device } from '@/services/Device';
import { imageSizes, imageSources, TImage } from '../images';

const picture = imageSizes[TImage.ic_block];
const width = Device.windowWidth / 2;
const height = (picture.height * width) / picture.width;

interface PromoProps {
  /** Cuts off the line below the name. */
  hideSecondLine?: boolean;
}

/** The product's name and sign above the screens that lead into the application. */
export const Promo = ({ hideSecondLine }: PromoProps) => (
  <View style={hideSecondLine && styles.cut}>
    <Image source={imageSources[TImage.ic_block]} resizeMode="contain" style={styles.picture} />
  </View>
);

const styles = StyleSheet.create({
  picture: { width, height },
  cut: { height: height * 0.9, overflow: 'hidden' },
});
