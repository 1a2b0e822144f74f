import { Image, View } from 'react-native';
import { useWindowSize } from '@/platform/device/windowSize';
import { imageSizes, imageSources, TImage } from '../images';

const picture = imageSizes[TImage.ic_block];

interface PromoProps {
  /** Cuts off the line below the name. */
  hideSecondLine?: boolean;
}

/** The product's name and sign above the screens that lead into the application. */
export const Promo = ({ hideSecondLine }: PromoProps) => {
  const width = useWindowSize().width / 2;
  const height = (picture.height * width) / picture.width;
  return (
    <View style={hideSecondLine && { height: height * 0.9, overflow: 'hidden' }}>
      <Image source={imageSources[TImage.ic_block]} resizeMode="contain" style={{ width, height }} />
    </View>
  );
};
