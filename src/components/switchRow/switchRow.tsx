/*
 * Draws one row of settings: a label with an optional description, an optional info button with
 * its bubble, and the switch. The row itself remembers only whether the bubble is open. The
 * switch's value and its change handler belong to the caller and pass through `switcher`
 * untouched.
 */
import { memo, type ReactNode, useRef, useState } from 'react';
import {
  Image,
  type StyleProp,
  StyleSheet,
  type SwitchProps,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { touchArea } from '@/platform/presses/touchArea';
import { spokenNames } from '@/texts/spoken';
import { imageSources, TImage } from '../images';
import { EGeneralColors, textStyles } from '../theme';
import { TouchableOpacity } from '../touchables';
import { VeltoHint } from '../VeltoHint';
import { VeltoSwitch } from '../VeltoSwitch';

interface SwitchRowProps {
  /**
   * Also the spoken name of the switch, unless `switcher` brings its own `accessibilityLabel`,
   * which is spread later and wins.
   */
  text: string;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  rowDescription?: string;
  /** A bubble that an info button beside the switch opens. */
  hintText?: ReactNode;
  switcher: SwitchProps;
}

/** A setting that is on or off. */
export const switchRow = memo(function SwitchRow({
  text,
  textStyle,
  style,
  rowDescription,
  hintText,
  switcher,
}: SwitchRowProps) {
  // Ties the bubble to its button: both are rendered under the same condition, and the hint gets
  // this ref as its target.
  const infoButton = useRef<View>(null);
  const [isHintShown, setIsHintShown] = useState(false);
  // Flips the flag, so one function serves the button and the hint's request to close; that
  // request has to come only while the bubble is open.
  const toggleHint = () => setIsHintShown((isShown) => !isShown);
  return (
    <View style={[styles.row, style]}>
      <View style={styles.label}>
        <Text style={[styles.text, textStyle]}>{text}</Text>
        {rowDescription && <Text style={styles.description}>{rowDescription}</Text>}
      </View>
      {hintText && (
        <>
          <TouchableOpacity
            ref={infoButton}
            accessibilityRole="button"
            accessibilityLabel={spokenNames.info}
            {...touchArea(12)}
            onPress={toggleHint}
            style={styles.info}
          >
            <Image source={imageSources[TImage.info]} style={styles.infoIcon} />
          </TouchableOpacity>
          <VeltoHint
            targetRef={infoButton}
            visible={isHintShown}
            text={hintText}
            cursorPositionLeftCorrection={32}
            onRequestClose={toggleHint}
          />
        </>
      )}
      <VeltoSwitch accessibilityLabel={text} {...switcher} />
    </View>
  );
});

/**
 * `label` takes all the free width and so pushes the switch to the edge. One line needs 12 + 20 +
 * 12 = 44 and gets the minimum of 52; a one-line description makes it 68.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52 },
  label: { flex: 1, marginRight: 12, paddingVertical: 12 },
  text: textStyles.row,
  description: {
    marginTop: 4,
    fontSize: 15,
    lineHeight: 20,
    color: EGeneralColors.secondary,
  },
  info: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 20,
    marginHorizontal: 10,
    marginVertical: 'auto',
  },
  infoIcon: { width: 17, height: 17 },
});

export { switchRow as SwitchRow };
