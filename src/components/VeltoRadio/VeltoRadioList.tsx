/*
 * Draws titled groups of selectable rows and works out which rows are selected. The selection
 * starts from the caller's marks and then lives in state, unless `refreshList` or
 * `controlSelectOutside` makes it follow `groupList`. One handler takes the presses of all groups:
 * it either calls the row's `onPress` at once, or stores that call and sets a new selection, and
 * the effect after the drawing makes the call. Selected ids are looked up by title, so groups with
 * the same title share them.
 */
import { Fragment, memo, useEffect, useMemo, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { useHandler } from '../hooks';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors } from '../theme';
import type { EDotType } from './EDotType';
import { RadioRows, type SharedRowProps } from './RadioRows';
import { getSelected, pressItem, type RadioListGroup, type RadioListItem } from './selection';

export interface VeltoRadioListProps {
  groupList: readonly RadioListGroup[];
  useMultiCheck?: boolean;
  /** Shows several rows selected, dimmed and out of reach. */
  fakeMultiCheck?: boolean;
  /** The caller's marks are shown, and a press only calls the row's `onPress`. */
  controlSelectOutside?: boolean;
  /** The caller's marks are taken over at every drawing. */
  refreshList?: boolean;
  dotType?: EDotType;
  useUnderLine?: boolean;
  lineWidthMargin?: boolean | number;
  /** The number of rows after each group's title. */
  useBadge?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  buttonTextStyle?: StyleProp<TextStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
}

/** Rows to choose from, in titled groups; it keeps the selection itself. */
export const VeltoRadioList = memo(function VeltoRadioList(props: VeltoRadioListProps) {
  const {
    groupList,
    useMultiCheck = false,
    fakeMultiCheck = false,
    controlSelectOutside,
    refreshList,
  } = props;
  const { dotType, useUnderLine, lineWidthMargin, buttonStyle, buttonTextStyle } = props;
  // `fakeMultiCheck` counts as multiple too, so all the caller's marks are kept and the rows get
  // the checkbox role.
  const isMultiple = useMultiCheck || fakeMultiCheck;

  // The initialiser runs for the first drawing only; marks that change later have no effect on
  // this state.
  const [ownSelection, setSelection] = useState(() => getSelected(groupList, isMultiple));
  const followsCaller = refreshList || controlSelectOutside;
  const selection = useMemo(
    () => (followsCaller ? getSelected(groupList, isMultiple) : ownSelection),
    [followsCaller, groupList, isMultiple, ownSelection],
  );

  // The caller hears of a press once the list shows it.
  const report = useRef<() => void>(undefined);
  // Without a dependency list it runs after every drawing. The stored call is removed before it is
  // run, so a handler that makes the list draw again isn't called twice.
  useEffect(() => {
    const run = report.current;
    report.current = undefined;
    run?.();
  });

  const press = useHandler((title: string, item: RadioListItem, isSelected: boolean) => {
    if (controlSelectOutside || item.notSelected) return item.onPress?.(isSelected);
    // The stored call is released only by a drawing, so the line that follows has to set a new
    // state value in every case.
    report.current = () => item.onPress?.(isSelected);
    const isOutOfReach = fakeMultiCheck && !useMultiCheck;
    // The copy has the same content but a new identity. With the old map React could skip the
    // drawing and the stored call would wait for a later one. `pressItem` returns a new map as
    // well, even for a row that is already the single choice.
    setSelection(isOutOfReach ? new Map(selection) : pressItem(selection, title, item.id, useMultiCheck));
  });

  // One object for the rows of all groups, rebuilt only when a setting changes. Styles are
  // compared by identity, so one written inline by the caller rebuilds it at each drawing.
  const rowProps = useMemo<SharedRowProps>(
    () => ({
      fakeMultiCheck,
      dotType,
      useUnderLine,
      lineWidthMargin,
      style: buttonStyle,
      textStyle: buttonTextStyle,
      accessibilityRole: isMultiple ? 'checkbox' : 'radio',
    }),
    [fakeMultiCheck, dotType, useUnderLine, lineWidthMargin, buttonStyle, buttonTextStyle, isMultiple],
  );

  // The fallback for a missing title must be the key that `getSelected` uses, or the lookup in
  // `selection` would find nothing.
  return (
    <View accessibilityRole={isMultiple ? undefined : 'radiogroup'} style={[styles.list, props.wrapperStyle]}>
      {groupList.map(({ title = '', list }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: titles may repeat, and a group is known by its place
        <Fragment key={index}>
          {groupList.length > 1 && title !== '' && (
            <Text
              accessibilityRole="header"
              style={[styles.title, useUnderLine && styles.framedTitle, props.titleStyle]}
            >
              {title}
              {props.useBadge && list.length > 0 && <Text style={styles.badge}> {list.length}</Text>}
            </Text>
          )}
          <RadioRows
            title={title}
            list={list}
            selectedIds={selection.get(title)}
            rowProps={rowProps}
            onPress={press}
          />
        </Fragment>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  list: { width: '100%' },
  title: {
    paddingVertical: 8,
    fontSize: 14,
    lineHeight: 21,
    fontWeight: EFontWeight.bold,
    color: EGeneralColors.secondary,
  },
  framedTitle: { borderWidth: 1, borderColor: EViewColors.border },
  badge: { fontSize: 15, fontWeight: '300', color: ETextColors.hint },
});
