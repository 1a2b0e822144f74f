import { memo } from 'react';
import { Image, type ImageProps } from 'react-native';
import { TCallIconType } from '@/texts/enums/callTypes';
import { callNames } from '@/texts/spoken';
import { imageSizes, imageSources, TImage } from '../images';
import { EGeneralColors } from '../theme';

const { primary, error } = EGeneralColors;

const icons: Record<TCallIconType, { image: TImage; tintColor: string }> = {
  [TCallIconType.green_up]: { image: TImage.outgoing, tintColor: primary },
  [TCallIconType.red_up]: { image: TImage.outgoing_missed, tintColor: error },
  [TCallIconType.green_down]: { image: TImage.incoming, tintColor: primary },
  [TCallIconType.red_down]: { image: TImage.missed, tintColor: error },
  [TCallIconType.conf]: { image: TImage.conf, tintColor: primary },
  [TCallIconType.green_group]: { image: TImage.group, tintColor: primary },
  [TCallIconType.red_group]: { image: TImage.group, tintColor: error },
};

interface CallIconProps extends Omit<ImageProps, 'source'> {
  /** What the server sent; a kind it may add later draws nothing. */
  type?: TCallIconType | null;
  /** The text beside it says so, too: a screen reader hears it once. */
  isDescribed?: boolean;
}

/** Shows which way a call went and whether it was answered. */
export const CallIcon = memo(function CallIcon({
  type,
  isDescribed = false,
  style,
  ...props
}: CallIconProps) {
  const icon = type && icons[type];
  if (!icon) return null;
  const { image, tintColor } = icon;
  return (
    <Image
      source={imageSources[image]}
      accessibilityLabel={isDescribed ? undefined : callNames[type]}
      {...props}
      style={[imageSizes[image], { tintColor }, style]}
    />
  );
});
