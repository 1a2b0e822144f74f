import { Image, type ImageProps } from 'react-native';
import { imageSizes, imageSources, type TImage } from '../images';

interface VeltoImageProps extends Omit<ImageProps, 'source'> {
  /** One of the application's own pictures, at its own size unless the style gives another. */
  name?: TImage;
  /** The address of any other; the style gives its size. */
  uri?: string;
  tintColor?: string;
}

/** A picture on a screen. Without `accessibilityLabel` it is decoration to a screen reader. */
export const VeltoImage = ({ name, uri, tintColor, style, ...props }: VeltoImageProps) => (
  <Image
    // Safari doesn't paint a picture in its next colour.
    key={tintColor}
    source={name ? imageSources[name] : { uri }}
    {...props}
    style={[name && imageSizes[name], Boolean(tintColor) && { tintColor }, style]}
  />
);
