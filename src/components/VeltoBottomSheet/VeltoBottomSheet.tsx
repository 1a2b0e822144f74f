/*
 * Shows a sheet for as long as the store's queue holds its silent entry, and tells the owner when
 * it closes. The queue decides about visibility: a cross, a drag down or a press above only
 * reports to the owner, who has to remove the entry. These ways meet in one step, which drops
 * repeated reports of the same closing. The motion hook supplies the stage, the offset and the
 * drag handlers; the modal, the body and its content are drawn from them.
 */
import { memo, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { useBottomInset, useTopInset } from '@/platform/device/safeArea';
import { dragArea } from '@/platform/drawing/motion';
import { Device } from '@/services/Device';
import { alertAC } from '@/store/actionCreatorIndex';
import { getAlerts } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { useChange, useHandler } from '../hooks';
import { EGeneralColors, EViewColors } from '../theme';
import { VeltoModal } from '../VeltoModal';
import { SheetBody } from './SheetBody';
import type { VeltoBottomSheetHandle, VeltoBottomSheetProps } from './types';
import { useSheetMotion } from './useSheetMotion';

/** One closing reaches the owner once, whichever ways report it. */
const CLOSE_PAUSE = 200;

/** A drawing that waits while the body is on its way out with the content it had. */
const Frozen = memo(
  ({ children }: { children: ReactNode; isFrozen: boolean }) => children,
  (_, { isFrozen }) => isFrozen,
);

/** A sheet at the bottom edge; it shows while the queue holds a silent entry with its id. */
export function VeltoBottomSheet({
  ref,
  ...props
}: VeltoBottomSheetProps & { ref?: Ref<VeltoBottomSheetHandle> }) {
  const { bottomSheetId, title, onBack, onClose, isRequiresList } = props;
  const dispatch = useDispatch();
  const bottomInset = useBottomInset();
  const topInset = useTopInset();
  // Sheets with the same id would open together, and a sheet without an id answers to silent
  // entries that have none. `useSheetId` gives each sheet its own number.
  const visible = useSelector((state: RootState) =>
    getAlerts(state).some(({ id, silent }) => silent && id === bottomSheetId),
  );

  // 0 lies far enough back for the first closing to pass.
  const closedAt = useRef(0);
  // Tells the owner and leaves the queue alone. Without `onBack` or `onClose` nothing happens, and
  // the sheet stays until its entry is removed.
  const closeStep = useHandler(() => {
    // Say the cross reports at 5000 and the owner removes the entry, so that the change of
    // `visible` reports again at 5010: 10 is less than 200, and the second report is dropped.
    if (Date.now() - closedAt.current < CLOSE_PAUSE) return;
    // Set before the owner is called, because the owner may remove the entry at once and so bring
    // a second report while the first is still running.
    closedAt.current = Date.now();
    if (onBack) onBack(true, true);
    else onClose?.();
  });

  // Whatever empties the queue closes the sheet too, and the owner must hear of it.
  useChange(visible, () => {
    // A sheet that has just opened again can be closed at once.
    if (visible) closedAt.current = 0;
    else closeStep();
  });

  // `page` may be any value: a change of it swaps the content. The two flags tell which stages
  // there are to pull up to.
  const motion = useSheetMotion({
    visible,
    page: props.isSwipeChildren,
    canExpand: Boolean(props.expandView),
    canShowFull: Boolean(props.fullView),
    onDragDown: closeStep,
  });
  const { stage, dragHandlers } = motion;

  const showFullView = useHandler(motion.showFull);
  // Runs when the sheet opens with the flag set, and also when the flag is set on an open sheet.
  // `showFullView` is a dependency, so it has to stay the same function between drawings, or the
  // full view would be asked for again and again.
  useEffect(() => {
    if (visible && props.showFullView) showFullView();
  }, [visible, props.showFullView, showFullView]);
  // Without a list of dependencies the handle is renewed on each drawing and so uses the current
  // id. Hiding removes the entry, and the owner then hears of it through the change of `visible`.
  useImperativeHandle(ref, () => ({
    setVisible: (isVisible) => {
      dispatch(
        isVisible ? alertAC.addAlert({ id: bottomSheetId, silent: true }) : alertAC.closeAlert(bottomSheetId),
      );
    },
    showFullView,
  }));

  // A full sheet gives up the top inset, the area above it and its rounded corners.
  const isFull = stage === 'full';

  // The system's request to close calls `onBack` without flags, as the cancel button does. A press
  // that ends a drag on the area above must not count as a press, hence the question to
  // `wasDragged`. With `isRequiresList` that area is left out, so neither a press nor a drag there
  // can close the sheet.
  return (
    <VeltoModal
      visible={visible}
      label={title}
      isNativeModal
      animationIn="slideInUp"
      animationOut="slideOutDown"
      onRequestClose={onBack ? () => onBack() : closeStep}
      onDismiss={closeStep}
      stack={props.stack}
      statusBarStyle={props.statusBarStyle}
      statusBarPrevStyle={props.statusBarPrevStyle}
    >
      <Frozen isFrozen={motion.isSwapping}>
        {/* The keyboard pushes a high sheet up to the edge. */}
        <View
          pointerEvents="box-none"
          onLayout={motion.measureColumn}
          style={[styles.column, !isFull && { paddingTop: topInset }]}
        >
          {!isRequiresList && !isFull && (
            <View style={[styles.above, dragArea]} {...dragHandlers}>
              <Pressable
                accessible={false}
                aria-hidden
                tabIndex={-1}
                onPress={() => motion.wasDragged() || closeStep()}
                style={styles.above}
              />
            </View>
          )}
          <Animated.View
            onLayout={motion.measureBody}
            style={[isFull ? styles.above : styles.mover, { transform: [{ translateY: motion.offset }] }]}
          >
            <View
              style={[
                styles.body,
                { paddingBottom: bottomInset },
                props.isModalWithoutBackground && styles.grey,
                isFull && styles.full,
              ]}
            >
              <SheetBody {...props} stage={stage} dragHandlers={dragHandlers} onCross={closeStep} />
            </View>
            <View style={[styles.below, props.isModalWithoutBackground && styles.grey]} />
          </Animated.View>
        </View>
      </Frozen>
    </VeltoModal>
  );
}

/**
 * `body` clips its content to the rounded corners, so `below` has to be its neighbour and not its
 * child: it hangs under the body, moves with it and fills the gap when the sheet is pulled up.
 * Both take `grey` together, or the gap would show in another colour. `full` comes last to lift
 * the height limit, which otherwise leaves at least 60 free.
 */
const styles = StyleSheet.create({
  column: { flex: 1, justifyContent: 'flex-end' },
  above: { flex: 1 },
  mover: { flexShrink: 1 },
  /** Pulled up, the body must not part from the bottom edge. */
  below: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    height: Device.windowHeight,
    backgroundColor: EGeneralColors.white,
  },
  body: {
    flexShrink: 1,
    maxHeight: Device.windowHeightWithOutStatusBar - 60,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    overflow: 'hidden',
    backgroundColor: EGeneralColors.white,
  },
  grey: { backgroundColor: EViewColors.background },
  full: { flex: 1, maxHeight: '100%', borderTopLeftRadius: 0, borderTopRightRadius: 0 },
});
