/*
 * Lays out a field from label, value, icons, suffix, description and error line, and decides which
 * of them can be pressed. Focus, together with the filled sources, settles whether the label is
 * raised, and that in turn settles whether the suffix shows. `editable` chooses between an input
 * and a read-only text, while `rightText` replaces the whole value row. One `input` ref is shared
 * by the caller's ref, the growing and caret hooks and the press that focuses the field.
 */
import { memo, useId, useImperativeHandle, useRef, useState } from 'react';
import { Text, type TextInput, useWindowDimensions, View } from 'react-native';
import { pressArea } from '@/platform/presses/pressArea';
import { hasRipple } from '@/platform/presses/ripple';
import { useCaretAtEnd } from '@/platform/typing/caret';
import { useGrowingField } from '@/platform/typing/growingField';
import { Device } from '@/services/Device';
import { useChange, useTabBarRoom } from '../hooks';
import { TouchableOpacity } from '../touchables';
import { EditableValue } from './EditableValue';
import { ErrorLine } from './ErrorLine';
import { LeftIcon, RightIcon } from './FieldIcons';
import { FloatingLabel } from './FloatingLabel';
import { ReadOnlyValue } from './ReadOnlyValue';
import { refusedProps } from './refusedProps';
import { styles } from './styles';
import type { VeltoTextInputProps } from './types';

/**
 * Room above the value for the raised label. It is multiplied by the system's font scale where it
 * is used: at 1.5 the value moves down by 27.
 */
const LABEL_HEIGHT = 18;

/**
 * Keeps the focus state and passes it on to the tab bar of `stackName`. The caller's `onFocus` and
 * `onBlur` run before either is updated.
 */
function useFocus({ editable = true, stackName, onFocus, onBlur }: VeltoTextInputProps) {
  const [hasFocus, setHasFocus] = useState(false);
  const setHasKeyboard = useTabBarRoom(stackName);

  const changeFocus = (isGained: boolean) => {
    setHasFocus(isGained);
    setHasKeyboard(isGained);
  };
  const focus = () => {
    onFocus?.();
    changeFocus(true);
  };
  const blur = () => {
    onBlur?.();
    changeFocus(false);
  };
  // A field that gives way to a read-only row tells nobody that its focus is gone.
  useChange(editable, () => hasFocus && blur());
  return { hasFocus, focus, blur };
}

/** The kit's text field. It also serves as a read-only row and as a row that opens something. */
export const VeltoTextInput = memo(function VeltoTextInput(props: VeltoTextInputProps) {
  const {
    ref,
    value,
    defaultValue,
    valueElement,
    placeholder,
    editable = true,
    disabled,
    isLoading,
    title,
    append,
    rightText,
    descriptionText,
    isTouchable,
    onTouchablePress,
    showError,
    newStyle,
    isFocused = false,
  } = props;
  const input = useRef<TextInput>(null);
  // Without a dependency list this runs after every render, so the caller's ref follows the input
  // when the field switches between editable and read-only.
  useImperativeHandle(ref, () => input.current as TextInput);
  useGrowingField(input, value);
  useCaretAtEnd(input, props.autoFocus);
  // Ties the input or the button to the error line that is rendered with the same id.
  const errorId = useId();
  const { fontScale } = useWindowDimensions();
  const { hasFocus, focus, blur } = useFocus(props);

  // A resting label would lie on whatever the field shows.
  const isFilled = Boolean(value || placeholder || (!editable && (defaultValue || valueElement)));
  const isRaised = hasFocus || isFocused || isFilled;
  // In an empty field at rest the suffix would stand beside the label, which then lies in the
  // value's place. Focus or a value such as "3" brings it out.
  const hasSuffix = Boolean(append) && isRaised;

  // A touchable row runs its own handler; an editable field takes the focus wherever its frame is
  // pressed. A touchable row without a handler leaves `press` undefined, which also disables its
  // button below.
  const canPress = !disabled && Boolean(isTouchable || editable);
  const press = isTouchable ? onTouchablePress : () => input.current?.focus();

  // An icon with a press of its own goes outside the body, since the body may be a button and
  // buttons must not be nested. Other icons stay inside and belong to the row's press.
  const isLeftIconPressable = Boolean(props.onLeftIconPress);
  const isRightIconPressable = Boolean(props.onRightIconPress || props.rightIconHint);
  const leftIcon = <LeftIcon {...props} />;
  const rightIcons = (
    <>
      <RightIcon {...props} />
      {props.rightIconComponent}
    </>
  );

  // With `rightText` neither the input nor the read-only value is rendered, and the label is
  // static because it has no value to make room for.
  const content = (
    <>
      {!isLeftIconPressable && leftIcon}
      <View style={rightText ? styles.fittedColumn : styles.column}>
        {title && (
          <FloatingLabel
            isRaised={isRaised}
            isStatic={Boolean(rightText)}
            duration={props.duration ?? 200}
            top={props.labelMainSize ?? (Device.isIOS ? 15 : 13)}
            numberOfLines={props.maxNumbersOfLine ?? 1}
            style={[hasFocus && editable && styles.focusedLabel, props.labelStyle, props.titleStyle]}
          >
            {title}
          </FloatingLabel>
        )}
        {!rightText && (
          <View style={[styles.valueRow, Boolean(title) && { marginTop: LABEL_HEIGHT * fontScale }]}>
            {editable ? (
              <EditableValue
                {...props}
                inputRef={input}
                errorId={errorId}
                isFitted={hasSuffix}
                onFocus={focus}
                onBlur={blur}
              />
            ) : (
              <ReadOnlyValue {...props} />
            )}
            {props.customLabel}
            {hasSuffix && <Text style={styles.append}>{append}</Text>}
          </View>
        )}
        {descriptionText && (
          <Text style={[styles.description, props.descriptionTextStyle]}>{descriptionText}</Text>
        )}
      </View>
      {rightText && (
        <Text numberOfLines={1} style={[styles.rightText, props.rightTextStyle]}>
          {rightText}
        </Text>
      )}
      {!isRightIconPressable && rightIcons}
    </>
  );

  // The order of styles matters: `frame` is repeated before the error border so that
  // `wrapperStyle` can't override the frame of a refused field. The veil comes last to lie over
  // the icons too, and the error line stays outside the frame and so isn't veiled.
  return (
    <>
      <View
        {...pressArea(canPress ? press : undefined)}
        style={[
          styles.frame,
          disabled && styles.flat,
          props.wrapperStyle,
          newStyle && showError && [styles.frame, styles.errorBorder],
        ]}
      >
        {isLeftIconPressable && leftIcon}
        {isTouchable ? (
          <TouchableOpacity
            accessibilityRole="button"
            {...(showError && refusedProps)}
            aria-describedby={showError && props.errorText ? errorId : undefined}
            activeOpacity={hasRipple ? 1 : undefined}
            disabled={disabled || !press}
            onPress={press}
            style={styles.body}
          >
            {content}
          </TouchableOpacity>
        ) : (
          <View style={styles.body}>{content}</View>
        )}
        {isRightIconPressable && rightIcons}
        {disabled && <View style={[styles.veil, isLoading && styles.loadingVeil]} />}
      </View>
      <ErrorLine {...props} id={errorId} />
    </>
  );
});
