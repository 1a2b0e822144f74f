/*
 * Draws one step of the first settings from its props alone: texts, tasks and up to two buttons. A
 * stretching spacer pushes the buttons to the bottom and also measures the free height, which
 * decides whether the finishing step has room for its picture. A failed account replaces the main
 * button with a retry and hides the skip button.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IButtonType, Page, Retry, VeltoButton, VeltoImage } from '@/components';
import { useFittingLine } from '@/components/hooks';
import { TImage } from '@/components/images';
import { EGeneralColors, ETextColors, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { ownColors } from '@/platform/drawing/ownColors';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

interface InitialConfigurationViewProps {
  title: string;
  description: string;
  infoBlock?: string;
  /**
   * The number is shown and also serves as the React key, so it must differ within the list.
   */
  toDoList: { number: number; done: boolean; title: string }[];
  primaryButtonText: string;
  isFinish: boolean;
  /** Nothing is known of the account. */
  hasFailed: boolean;
  onRetry: () => void;
  /**
   * Both disables the main button and shows it as loading. The skip button doesn't depend on it.
   */
  isLoading: boolean;
  onPrimary: () => void;
  /**
   * Without it no skip button is drawn.
   */
  onSkip?: () => void;
}

/** With the room around it. */
const PICTURE_HEIGHT = 40 + 148 + 48;

export function InitialConfigurationView(props: InitialConfigurationViewProps) {
  const { title, description, infoBlock, toDoList, primaryButtonText, isFinish } = props;
  const { hasFailed, onRetry, isLoading, onPrimary, onSkip } = props;
  const taskFit = useFittingLine();
  // Undefined until the first layout. The finishing step shows the low placeholder meanwhile, so
  // the measurement is taken without the picture.
  const [freeHeight, setFreeHeight] = useState<number>();
  // The picture needs 40 + 148 + 48 = 236: a measured 236 shows it, 235 keeps the placeholder. The
  // measured value is never replaced, otherwise the picture would shrink the spacer below the
  // limit and remove itself again.
  const hasPicture = isFinish && freeHeight !== undefined && freeHeight >= PICTURE_HEIGHT;

  return (
    <Page header={null} background={EViewColors.backgroundInitialConfiguration} contentStyle={styles.page}>
      <VeltoText accessibilityRole="header" aria-level={1} style={styles.title}>
        {title}
      </VeltoText>
      <VeltoText style={styles.description}>{description}</VeltoText>
      {infoBlock && (
        <View style={styles.info}>
          <View style={styles.bar} />
          <VeltoText style={styles.infoText}>{infoBlock}</VeltoText>
        </View>
      )}
      {isFinish &&
        (hasPicture ? (
          <VeltoImage name={TImage.success} style={styles.picture} />
        ) : (
          <View style={styles.noPicture} />
        ))}
      {toDoList.map(({ number, done, title: task }) => (
        <View key={number} style={styles.task}>
          <View style={[styles.number, done && styles.done]}>
            <VeltoText style={styles.numberText}>{` ${number}.`}</VeltoText>
          </View>
          <VeltoText numberOfLines={1} {...taskFit} style={styles.taskText}>
            {task}
          </VeltoText>
        </View>
      ))}
      <View
        style={styles.free}
        // Once: with the picture there is less.
        onLayout={({ nativeEvent }) => setFreeHeight((known) => known ?? nativeEvent.layout.height)}
      />
      {hasFailed ? (
        <Retry onPress={onRetry} />
      ) : (
        <VeltoButton
          type={IButtonType.main}
          title={primaryButtonText}
          isLoading={isLoading}
          disabled={isLoading}
          onPress={onPrimary}
          style={styles.button}
        />
      )}
      {onSkip && !hasFailed && (
        <VeltoButton
          type={IButtonType.empty}
          title={texts.initialConfiguration.buttons.skip}
          onPress={onSkip}
          style={[styles.button, styles.skip]}
        />
      )}
    </Page>
  );
}

/**
 * Read once when the module loads, so the sizes below stay fixed while the app runs.
 */
const { isSE, isTight } = Device;
/**
 * The info block also uses it as a negative right margin to reach the screen's edge, and adds it
 * back as padding for the text. Both must equal the page's padding.
 */
const INSET = isSE ? 16 : 24;
/**
 * Shared by the row and its number box, so the coloured box fills the row from top to bottom.
 */
const TASK_HEIGHT = isTight ? 38 : 48;

/**
 * A task takes 48 + 20 = 68 with its margin, or 38 + 10 = 48 on a tight device, so four tasks need
 * 272 or 192. What the fixed parts leave over goes to free, whose flex of 1 takes all the
 * remaining height.
 */
const styles = StyleSheet.create({
  page: { gap: 0, paddingTop: INSET, paddingHorizontal: INSET, paddingBottom: 16 },
  title: { ...textStyles.title, marginBottom: 4 },
  description: { marginBottom: 8, fontSize: 15, lineHeight: 27, color: ETextColors.dark },
  info: {
    flexDirection: 'row',
    marginRight: -INSET,
    marginBottom: isTight ? 20 : 40,
    paddingRight: INSET,
    borderTopLeftRadius: 3,
    borderBottomLeftRadius: 3,
    overflow: 'hidden',
    backgroundColor: EGeneralColors.white,
  },
  bar: { width: 4, backgroundColor: EGeneralColors.primary },
  infoText: {
    flex: 1,
    paddingVertical: 16,
    paddingLeft: isSE ? 10 : 12,
    fontSize: 13,
    lineHeight: 18,
    color: EGeneralColors.secondary,
  },
  picture: { alignSelf: 'center', marginTop: 40, marginBottom: 48 },
  noPicture: { height: 40 },
  task: {
    flexDirection: 'row',
    alignItems: 'center',
    height: TASK_HEIGHT,
    marginBottom: isTight ? 10 : 20,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: EGeneralColors.white,
  },
  number: {
    ...ownColors,
    alignItems: 'center',
    justifyContent: 'center',
    width: 43,
    height: TASK_HEIGHT,
    backgroundColor: EGeneralColors.secondary,
  },
  done: { backgroundColor: EGeneralColors.primary },
  numberText: { fontSize: 15, lineHeight: 27, color: EGeneralColors.white },
  taskText: { flex: 1, marginLeft: 16, fontSize: isSE ? 13 : 15, lineHeight: 27, color: ETextColors.dark },
  free: { flex: 1 },
  button: { height: isTight ? 40 : 48 },
  skip: { marginTop: isTight ? 8 : 12 },
});
