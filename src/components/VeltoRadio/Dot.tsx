/*
 * Draws the mark of a choice in two steps: getLook turns the dot type into a plain description,
 * and Dot renders that. The frame is drawn in both states, so a row keeps its layout when the
 * selection changes; the picture or disc appears only when selected. The given colour reaches the
 * rings and the discs, while pictures have a tint of their own or none.
 */
import { Image, type ImageStyle, StyleSheet, View, type ViewStyle } from 'react-native';
import { ownColors } from '@/platform/drawing/ownColors';
import { Device } from '@/services/Device';
import { imageSources, TImage } from '../images';
import { EGeneralColors, ETextColors, EViewColors } from '../theme';
import { EDotType } from './EDotType';

interface DotProps {
  dotType?: EDotType;
  isSelected: boolean;
  color: string;
  size: number;
}

interface Mark {
  image: TImage;
  size: number;
  tintColor?: string;
}

interface Look {
  frame: ViewStyle;
  selectedFrame?: ViewStyle;
  /** What a selected dot holds: a picture or a disc of this size. */
  mark?: Mark;
  disc?: number;
}

const { primary, white } = EGeneralColors;

const tickBox = (size: number, borderRadius: number, frame: ViewStyle): Look => ({
  frame: {
    width: size,
    height: size,
    borderRadius,
    borderWidth: 1,
    borderColor: EViewColors.border,
    backgroundColor: white,
    ...frame,
  },
  selectedFrame: { borderColor: primary, backgroundColor: primary },
  mark: { image: TImage.ic_checked, size: 14, tintColor: white },
});

/**
 * Has no border or background, so an unselected one is just empty space of the same size. A
 * separate markSize lets the picture be smaller than that space.
 */
const tick = (image: TImage, size: number, frame: ViewStyle, markSize = size, tintColor?: string): Look => ({
  frame: { width: size, height: size, ...frame },
  mark: { image, size: markSize, tintColor },
});

/**
 * The disc is half the ring: at size 24 the border leaves 20 inside, and a disc of 12 stands with
 * a gap of 4 all round.
 */
const ring = (size: number, color: string, frame: ViewStyle): Look => ({
  frame: {
    width: size,
    height: size,
    borderRadius: size / 2,
    borderWidth: 2,
    borderColor: ETextColors.hint,
    ...frame,
  },
  selectedFrame: { borderColor: color },
  disc: size / 2,
});

const getLook = (dotType: EDotType | undefined, size: number, color: string): Look => {
  // There is no default branch, so under strict null checks a new dot type without a case fails to
  // compile instead of drawing nothing.
  switch (dotType) {
    case EDotType.dot:
      return ring(size, color, { marginRight: 24 });
    case EDotType.dotRight:
      return ring(size, color, { marginLeft: 24 });
    case EDotType.check:
      return tick(TImage.dropdown, size, { marginRight: Device.isSE ? 8 : 24 });
    case EDotType.blackCheck:
      return tick(TImage.ic_black_checked, size, { marginRight: 16 });
    case EDotType.greenCheck:
      return tick(TImage.ic_black_checked, size, { marginRight: 16 }, size, primary);
    case EDotType.greenCheckRight:
      return tick(TImage.ic_checked, size, { marginLeft: 24, marginRight: 16 }, 22, primary);
    case EDotType.checkBox:
      // The box is 20 whatever size is passed. A radius of 10 makes it a circle on iOS; elsewhere
      // it is a square with slightly rounded corners.
      return tickBox(20, Device.isIOS ? 10 : 2, { marginRight: 24 });
    case EDotType.dotCheckRight:
      return tickBox(24, 12, { marginLeft: 24, marginRight: 16 });
    case EDotType.checkBoxGreen:
      // The picture brings its own box, so the frame's border and background vanish on selection.
      // The picture follows size: 24 gives 24 * 4 / 3 = 32, three quarters of which is 24 again.
      return {
        ...tickBox(20, 3, { marginRight: 8 }),
        selectedFrame: { borderWidth: 0, backgroundColor: EViewColors.transparent },
        // The box in the picture fills three quarters of it.
        mark: { image: TImage.ic_green_check, size: (size * 4) / 3 },
      };
    case EDotType.checkCircleGreen:
      // The explicit undefined values take away what tickBox supplies; otherwise the tick would be
      // drawn together with the disc.
      return { ...tickBox(20, 10, { marginRight: 24 }), selectedFrame: undefined, mark: undefined, disc: 14 };
    case undefined:
      return ring(size, color, {});
  }
};

/** The mark that tells whether a row is chosen. */
export function Dot({ dotType, isSelected, color, size }: DotProps) {
  const { frame, selectedFrame, mark, disc } = getLook(dotType, size, color);
  const markStyle: ImageStyle | undefined = mark && {
    width: mark.size,
    height: mark.size,
    tintColor: mark.tintColor,
  };
  // The selected frame comes later in the list, so its border and background replace the usual
  // ones.
  return (
    <View style={[styles.frame, frame, isSelected && [ownColors, selectedFrame]]}>
      {isSelected && mark && <Image source={imageSources[mark.image]} style={markStyle} />}
      {isSelected && disc && (
        <View style={{ width: disc, height: disc, borderRadius: disc / 2, backgroundColor: color }} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', flexShrink: 0 },
});
