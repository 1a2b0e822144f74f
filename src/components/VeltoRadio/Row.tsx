import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Device } from '@/services/Device';
import { MARK } from '@/texts/format';
import { useFittingLine, useHandler } from '../hooks';
import { drawMarks } from '../search';
import { EGeneralColors, ETextColors, EViewColors, StylesHelper } from '../theme';
import { TouchableOpacity } from '../touchables';
import { Dot } from './Dot';
import { boxDots, EDotType, rightDots } from './EDotType';

export interface VeltoRadioButtonProps {
  /** Search marks in a text are drawn as colour. */
  text?: ReactNode;
  description?: ReactNode;
  isSelected?: boolean;
  /** Receives the selection as it was before the press. */
  onPress?: (isSelected: boolean) => void;
  dotType?: EDotType;
  color?: string;
  size?: number;
  /** Most lines of the label; null means no limit. */
  lines?: number | null;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  textWrapper?: StyleProp<ViewStyle>;
  isLast?: boolean;
  useUnderLine?: boolean;
  /** The line below doesn't begin at the edge: 16 from it, or where the text does. */
  lineWidthMargin?: boolean | number;
  /** A selected row is dimmed and takes no presses. */
  fakeMultiCheck?: boolean;
  /** What a screen reader calls the row; by default the look of its dot decides. */
  accessibilityRole?: 'radio' | 'checkbox';
}

interface RowProps extends VeltoRadioButtonProps {
  /** Whom the row stands for, where rows are used again for others: another one draws it anew. */
  itemId?: unknown;
}

const doNothing = () => undefined;

const RowView = memo(
  function Row({
    text,
    description,
    isSelected = false,
    onPress = doNothing,
    dotType,
    color = EGeneralColors.primary,
    size = 24,
    lines = 1,
    style,
    textStyle,
    textWrapper,
    isLast,
    useUnderLine,
    lineWidthMargin,
    fakeMultiCheck,
    accessibilityRole = boxDots.includes(dotType) ? 'checkbox' : 'radio',
  }: RowProps) {
    const isDisabled = Boolean(fakeMultiCheck && isSelected);
    const isSpread = dotType === EDotType.dotRight || (dotType === EDotType.checkBox && Device.isAndroid);
    const isRight = rightDots.includes(dotType);
    const fit = useFittingLine();
    const dot = <Dot dotType={dotType} isSelected={isSelected} color={color} size={size} />;
    return (
      <TouchableOpacity
        accessibilityRole={accessibilityRole}
        accessibilityState={{ checked: isSelected, disabled: isDisabled }}
        aria-checked={isSelected}
        disabled={isDisabled}
        onPress={() => onPress(isSelected)}
        style={isDisabled && styles.disabled}
      >
        <View
          style={[
            styles.strip,
            isSpread && styles.spread,
            isSpread && useUnderLine && !isLast && styles.underlined,
            style,
          ]}
        >
          {!isRight && dot}
          {Boolean(text) && (
            <View
              style={[
                styles.label,
                (isRight || dotType === EDotType.checkBox) && styles.wideLabel,
                Device.isIOS && useUnderLine && styles.startLabel,
                textWrapper,
              ]}
            >
              <Text
                numberOfLines={lines ?? undefined}
                style={[styles.text, Boolean(description) && styles.textAboveDescription, textStyle]}
              >
                {typeof text === 'string' && text.includes(MARK) ? drawMarks(text) : text}
              </Text>
              {Boolean(description) && (
                <Text numberOfLines={1} {...fit} style={styles.description}>
                  {description}
                </Text>
              )}
            </View>
          )}
          {isRight && dot}
        </View>
        {!isLast && (
          <View
            style={[styles.separator, { marginLeft: lineWidthMargin === true ? 16 : lineWidthMargin || 0 }]}
          />
        )}
      </TouchableOpacity>
    );
  },
  (before, { isSelected, text, itemId, isLast }) =>
    before.isSelected === isSelected &&
    before.text === text &&
    before.itemId === itemId &&
    before.isLast === isLast,
);

/** A dot and a label in one pressable row. Memoised, yet a press always runs the newest handler. */
export function Row({ onPress = doNothing, ...props }: RowProps) {
  return <RowView {...props} onPress={useHandler(onPress)} />;
}

const styles = StyleSheet.create({
  disabled: { opacity: 0.5 },
  strip: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  spread: { justifyContent: 'space-between', marginRight: 16 },
  underlined: { borderBottomWidth: 1, borderColor: EViewColors.border },
  separator: { borderBottomWidth: StylesHelper.thinLine, borderColor: EViewColors.border },
  label: { flexShrink: 1 },
  wideLabel: { flex: 1 },
  startLabel: { alignItems: 'flex-start', justifyContent: 'center' },
  // In browsers a row lower than its two lines would squeeze them and cut their letters.
  text: { flexShrink: 0, marginVertical: 12, fontSize: 17, lineHeight: 22, color: ETextColors.dark },
  textAboveDescription: { marginVertical: 6 },
  description: { flexShrink: 0, marginBottom: 6, fontSize: 13, lineHeight: 18, color: ETextColors.hint },
});
