/*
 * Draws the inside of a sheet for the stage it is given. In the full stage that is the full view
 * alone; otherwise it is the header, the content or its expanded replacement, and the controls
 * around them. Cancel and submit are built once and placed twice: in the header, which draws them
 * on iOS, and in a bar at the bottom on Android. It keeps no state: dragging and the cross are
 * handed in by the sheet.
 */
import { type GestureResponderHandlers, StyleSheet, View } from 'react-native';
import { useBottomInset } from '@/platform/device/safeArea';
import { dragArea } from '@/platform/drawing/motion';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { EGeneralColors } from '../theme';
import { CloseButton } from './closeButton';
import { SheetButton, SheetHeader } from './SheetHeader';
import type { SheetStage, VeltoBottomSheetProps } from './types';

interface SheetBodyProps extends VeltoBottomSheetProps {
  stage: SheetStage;
  dragHandlers?: GestureResponderHandlers;
  /**
   * Kept apart from `onBack`: the cross takes the sheet's own way of closing, the cancel button
   * calls the owner directly.
   */
  onCross: () => void;
}

/** What stands in the sheet: its header, its content and the buttons that belong to them. */
export function SheetBody(props: SheetBodyProps) {
  // A default replaces undefined but not null. That is why a missing `onSubmit` still gives a
  // button, while null leaves it out.
  const { title, onBack, onSubmit = () => undefined, isRequiresList, stage, dragHandlers } = props;
  const { isCloseButtonEnabled = Device.isAndroid, isSubmitEnabled = true } = props;
  const bottomInset = useBottomInset();

  // Neither header, cross nor drag handlers are drawn here, so the full view has to bring its own
  // way out.
  if (stage === 'full') {
    return (
      <>
        <View style={styles.statusStrip} />
        {props.fullView}
      </>
    );
  }

  // `onBack` is called without arguments, so nothing that a press hands over can be taken for its
  // `isClosing` flag.
  const renderCancel = (isStretched?: boolean) =>
    onBack && (
      <SheetButton
        text={props.cancelText || texts.global.cancel}
        onPress={() => onBack()}
        isStretched={isStretched}
      />
    );
  // Unlike the cancel text, an empty `submitText` is kept; only null or undefined gives way to the
  // common word.
  const renderSubmit = (isStretched?: boolean) =>
    onSubmit && (
      <SheetButton
        text={props.submitText ?? texts.global.choice}
        onPress={onSubmit}
        isEnabled={isSubmitEnabled}
        isStretched={isStretched}
      />
    );
  // Without this bar Android shows neither cancel nor submit, because the header draws them on iOS
  // only. The content's padding of 60 matches the bar's height, so the two must change together.
  const hasBar = Device.isAndroid && props.isExtendedButtons && !isRequiresList;

  // The order matters: the cross comes after the pull strip and so lies above it. With a title the
  // strip lets touches through to the header, which has the drag handlers too; without one it
  // takes them itself. The bar is positioned absolutely and ignores the body's padding, so it is
  // raised by the bottom inset.
  return (
    <>
      {title && (
        <View style={!isRequiresList && dragArea} {...(isRequiresList ? undefined : dragHandlers)}>
          <SheetHeader
            {...props}
            title={title}
            hasCross={isCloseButtonEnabled}
            left={renderCancel()}
            right={renderSubmit()}
          />
        </View>
      )}
      {props.header}
      <View style={[styles.content, hasBar && styles.aboveBar]}>
        {stage === 'expand' ? props.expandView : props.children}
      </View>
      {props.isPullButtonEnabled && !isRequiresList && (
        // It lies over the buttons of the header, which can be dragged by itself.
        <View pointerEvents={title ? 'none' : 'auto'} style={[styles.pull, dragArea]} {...dragHandlers}>
          <View style={styles.pullBar} />
        </View>
      )}
      {isCloseButtonEnabled && <CloseButton onPress={props.onCross} style={styles.close} />}
      {hasBar && (
        <View style={[styles.bar, { bottom: bottomInset }]}>
          {renderCancel(true)}
          {renderSubmit(true)}
        </View>
      )}
    </>
  );
}

/**
 * On iOS the cross of 24 has its middle at 20 + 12 = 32, half of the header's usual height of 64.
 */
const CLOSE_INSET = Device.isIOS ? 20 : 16;

const styles = StyleSheet.create({
  /** Keeps a full view clear of the status bar of iOS. */
  statusStrip: {
    height: Device.isIOS ? 20 : 0,
    backgroundColor: Device.isX ? EGeneralColors.white : EGeneralColors.secondary,
  },
  content: { flexShrink: 1 },
  aboveBar: { paddingBottom: 60 },
  pull: { position: 'absolute', top: 0, left: 0, right: 0, height: 30, alignItems: 'center', paddingTop: 12 },
  pullBar: { width: 36, height: 5, borderRadius: 3, backgroundColor: EGeneralColors.secondary },
  close: { position: 'absolute', top: CLOSE_INSET, right: CLOSE_INSET },
  bar: {
    position: 'absolute',
    left: 23,
    right: 23,
    flexDirection: 'row',
    alignItems: 'center',
    height: 60,
  },
});
