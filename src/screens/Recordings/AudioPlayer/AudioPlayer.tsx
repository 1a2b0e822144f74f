/*
 * Draws a sheet at the bottom of the screen that stands at one of three heights: mini, full or
 * with the transcript. The index is the one source for the height, the player shown, the backdrop,
 * the focus and the back button; dragging and pressing both end in setIndex. The playback controls
 * come from usePlayerControls and are handed to whichever player is drawn. Closing means going
 * back to mini while the sound plays on; only the way to the offer also resets the track.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { usePlayerControls } from '@/blocks/Player';
import { Pressable } from '@/components';
import { useAndroidBackButton, useHandler, useIsInFront } from '@/components/hooks';
import { EGeneralColors, EViewColors } from '@/components/theme';
import { NavigationService } from '@/navigation/NavigationService';
import { useBottomInset } from '@/platform/device/safeArea';
import { useWindowSize } from '@/platform/device/windowSize';
import { holdFocus } from '@/platform/dialogs/dialogFocus';
import { followRow } from '@/platform/dialogs/panelFocus';
import { dragArea } from '@/platform/drawing/motion';
import { getSpeechToTextServiceLoader } from '@/server/loaders';
import { accountAC } from '@/store/actionCreatorIndex';
import { getProductId, getSpeechToTextService } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { PLAYER } from '@/texts/spoken';
import { FullPlayer } from './FullPlayer';
import { getHeights, MINI_HEIGHT, SheetIndex } from './heights';
import { MiniPlayer } from './MiniPlayer';
import type { PlayedRecord } from './types';
import { useSheetHeight } from './useSheetHeight';

/**
 * Height of the drag area once the sheet is open. While the mini player is pulled up, overMini
 * shifts the full player by this minus MINI_HEIGHT, so that it starts 36 below the sheet's top,
 * just where it will stand under the handle, and doesn't jump when the mini player gives way.
 */
const HANDLE_HEIGHT = 36;
/** What stays free above the sheet, to close it with a press. */
const TOP_ROOM = 8;

interface AudioPlayerProps {
  currentTack: PlayedRecord;
  /** Voice messages never get a transcript: for them none is sold. */
  isVoiceMail: boolean;
  /** Stops what plays, which removes the sheet. */
  handleResetTrack: () => void;
}

/** Rises over a list while one of its records plays: a line with the title, the whole player, or that with the transcript. */
export function AudioPlayer({ currentTack, isVoiceMail, handleResetTrack }: AudioPlayerProps) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const speech = useSelector(getSpeechToTextService);
  // Whoever has it isn't asked to buy it because it couldn't be read.
  const isMissing = speech && !speech.SPEECH_ANLT_TEXTS?.status && !speech.SPEECH_ANLT_DEMO;
  // While the service is still unread, speech is undefined and nothing counts as missing, so the
  // transcript is treated as available.
  const isAvailable = isVoiceMail || !isMissing;
  const controls = usePlayerControls();
  const bottomInset = useBottomInset();
  const [index, setIndex] = useState(SheetIndex.mini);
  // The bottom inset is taken off here and added to each height below, so that it is counted once.
  const room = useWindowSize().height - TOP_ROOM - bottomInset;
  const { panelHeight, heights: ownHeights } = getHeights(isAvailable, room);
  const heights = ownHeights.map((own) => own + bottomInset);
  const { height, isDragged, panHandlers } = useSheetHeight(heights, index, setIndex);
  const isMini = index === SheetIndex.mini;
  // The sheet is laid out at this height throughout and only moved down by what should be hidden.
  // With a tallest height of 600 and a current one of 200 it moves by 400, so dragging needs no
  // new layout.
  const tallest = heights[SheetIndex.transcript];

  const close = useHandler(() => setIndex(SheetIndex.mini));
  // The back button is taken over only while the sheet is open; from mini it keeps its usual
  // effect.
  useAndroidBackButton(close, !isMini);

  const sheet = useRef<View>(null);
  const isInFront = useIsInFront();
  // Once the sheet shrinks or another screen comes to the front, the effect is cleaned up through
  // what holdFocus returned.
  const holdsFocus = isInFront && !isMini;
  useEffect(
    () => (holdsFocus && sheet.current ? holdFocus(sheet.current, close) : undefined),
    [holdsFocus, close],
  );

  // The counterpart of holdsFocus: of the two, at most one is true, so the sheet never holds the
  // focus and follows a row at once.
  const isUnderList = isInFront && isMini;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each record was started by a row of its own
  useEffect(
    () => (isUnderList && sheet.current ? followRow(sheet.current) : undefined),
    [isUnderList, currentTack],
  );

  const resetRate = useHandler(() => controls.onRegularRate());
  // The handler is returned and not called, which makes it the cleanup: the regular speed comes
  // back when the player is removed.
  useEffect(() => resetRate, [resetRate]);

  // Does nothing once an answer is in the store. It runs at the start and again when the
  // transcript is toggled, so a first reading that brought nothing gets another try.
  const readServices = useHandler(() => {
    if (isVoiceMail || speech || !productId) return;
    dispatch(accountAC.getSpeechToTextServiceStart({ productId, loader: getSpeechToTextServiceLoader }));
  });
  useEffect(readServices, [readServices]);

  // The sheet is lowered and the track reset before the offer opens, so neither lies over the new
  // screen.
  const openOffer = () => {
    close();
    handleResetTrack();
    NavigationService.navigate(IScreensNames.CallTranscriptionUpSale);
  };
  // Without the service the button leads to the offer. Otherwise it opens the transcript from mini
  // or full, and from the transcript goes back to full, not to mini.
  const toggleTranscript = () => {
    if (!isAvailable) return openOffer();
    readServices();
    setIndex(index === SheetIndex.transcript ? SheetIndex.full : SheetIndex.transcript);
  };
  const shared = { record: currentTack, controls, isAvailable, onTranscript: toggleTranscript };

  // The outer view takes no presses itself, so the list stays usable around the mini player. When
  // the sheet is open, the backdrop catches them and closes it. During a pull from mini both
  // players are drawn, the mini one unseen.
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {!isMini && (
        <Pressable
          accessibilityLabel={texts.global.close}
          activeOpacity={1}
          onPress={close}
          style={styles.backdrop}
        />
      )}
      <Animated.View
        ref={sheet}
        role="region"
        aria-label={PLAYER}
        tabIndex={-1}
        style={[
          styles.sheet,
          !isMini && styles.open,
          { height: tallest, transform: [{ translateY: Animated.subtract(tallest, height) }] },
        ]}
      >
        <View style={dragArea} {...panHandlers}>
          {isMini ? (
            // A finger that pulls it up holds on to it until it lets go.
            <View style={isDragged && styles.unseen}>
              <MiniPlayer {...shared} onOpen={() => setIndex(SheetIndex.full)} />
            </View>
          ) : (
            <View style={styles.handleArea}>
              <View style={styles.handle} />
            </View>
          )}
        </View>
        {(!isMini || isDragged) && (
          <View style={isMini && styles.overMini}>
            <FullPlayer
              {...shared}
              isTranscriptOpen={index === SheetIndex.transcript}
              panelHeight={panelHeight}
              onOffer={openOffer}
            />
          </View>
        )}
      </Animated.View>
    </View>
  );
}

/**
 * The sheet can take the focus through its tabIndex; the outline width of 0 keeps a ring from
 * being drawn around it.
 */
const styles = StyleSheet.create({
  backdrop: {
    ...StyleSheet.absoluteFill,
    backgroundColor: EViewColors.backgroundModal,
  },
  sheet: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    backgroundColor: EGeneralColors.white,
    elevation: 8,
    shadowColor: EViewColors.shadow,
    shadowOffset: { width: 0, height: -2 },
    shadowOpacity: 0.2,
    shadowRadius: 8,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  open: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  unseen: { opacity: 0 },
  overMini: { marginTop: HANDLE_HEIGHT - MINI_HEIGHT },
  handleArea: { alignItems: 'center', height: HANDLE_HEIGHT, paddingTop: 12 },
  handle: { width: 36, height: 5, borderRadius: 3, backgroundColor: EGeneralColors.secondary },
});
