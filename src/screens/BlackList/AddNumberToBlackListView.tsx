/*
 * Draws the form for a black list entry, for phone numbers or SIP addresses, and for adding or
 * editing. The number, the comment and the error come in as props, and each change goes back
 * through a callback, so the only state kept here is whether the hint is open. A new entry puts
 * the cursor into the number field, both on opening and after a refusal. Removal is offered only
 * when an existing entry is edited.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  IButtonType,
  type InputRef,
  Page,
  TouchableOpacity,
  VeltoButton,
  VeltoHint,
  VeltoImage,
  VeltoTextInput,
} from '@/components';
import { useChange } from '@/components/hooks';
import { TImage } from '@/components/images';
import { EGeneralColors, ETextCategory, EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { spokenNames } from '@/texts/spoken';

/**
 * The owner holds the values; this component neither checks nor converts them.
 */
interface AddNumberToBlackListViewProps {
  isCreateForm: boolean;
  isPhoneForm: boolean;
  number: string;
  comment: string;
  /** What is wrong with the number. */
  errorText: string;
  isBusy: boolean;
  /**
   * Disables saving while an edited entry equals what was opened. An empty number disables it as
   * well.
   */
  isUnchanged: boolean;
  /**
   * Gets the raw text. What comes back as `number` may differ from it, for instance without the
   * spaces at its ends.
   */
  onChangeNumber: (typed: string) => void;
  onChangeComment: (typed: string) => void;
  onSubmit: () => void;
  onRemove: () => void;
}

const { addNew, deletePhoneNumber, deleteSipNumber } = texts.dashboard.settings.blackList;

/** Android opens no keyboard for a field that has the focus before its screen has come. */
const FOCUS_DELAY = 200;

export function AddNumberToBlackListView(props: AddNumberToBlackListViewProps) {
  const { isCreateForm, isPhoneForm, number, comment, errorText, isBusy, isUnchanged } = props;
  // Needed to give the number field the focus from code, in the two places below.
  const input = useRef<InputRef>(null);
  // The hint is placed by this button, so the ref has to stay on it.
  const infoButton = useRef<View>(null);
  const [isHintVisible, setIsHintVisible] = useState(false);
  // Serves both the button and the hint's own request to close. Working from the previous value
  // keeps two quick calls from setting the same state.
  const toggleHint = () => setIsHintVisible((isShown) => !isShown);

  useEffect(() => {
    // On iOS `autoFocus` on the field does this. An edited entry gets no focus on either platform,
    // so the keyboard doesn't cover it unasked.
    if (!isCreateForm || Device.isIOS) return;
    const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
    // Leaving the screen within the 200 ms must not focus a field that is gone.
    return () => clearTimeout(timer);
  }, [isCreateForm]);

  // The comment may have pushed the refused number out of sight.
  useChange(errorText, () => {
    // The error also changes when typing clears it to ''; that must not move the focus.
    if (errorText && isCreateForm) input.current?.focus();
  });

  return (
    <Page
      title={isCreateForm ? addNew.title : texts.global.edit}
      isBusy={isBusy}
      contentStyle={styles.content}
    >
      <VeltoTextInput
        ref={input}
        newStyle
        title={isPhoneForm ? texts.global.phone : texts.global.sip}
        leftIcon={isPhoneForm ? TImage.call : TImage.mail}
        value={number}
        onChangeText={props.onChangeNumber}
        maxLength={55}
        autoCapitalize="none"
        autoCorrect={false}
        autoFocus={isCreateForm && Device.isIOS}
        showError={Boolean(errorText)}
        errorText={errorText}
      />
      <View style={styles.description}>
        <VeltoText category={ETextCategory.caption} style={styles.text}>
          {isPhoneForm ? addNew.phoneDescription : addNew.sipDescription}
        </VeltoText>
        <TouchableOpacity
          ref={infoButton}
          accessibilityRole="button"
          accessibilityLabel={spokenNames.info}
          onPress={toggleHint}
          style={styles.info}
        >
          <VeltoImage name={TImage.info} tintColor={EGeneralColors.primary} style={styles.infoIcon} />
        </TouchableOpacity>
        <VeltoHint
          targetRef={infoButton}
          visible={isHintVisible}
          text={isPhoneForm ? addNew.phoneHint : addNew.sipHint}
          onRequestClose={toggleHint}
        />
      </View>
      <VeltoTextInput
        multiline
        newStyle
        accessibilityLabel={texts.global.comment}
        placeholder={`${texts.global.comment}...`}
        value={comment}
        onChangeText={props.onChangeComment}
        maxLength={255}
      />
      <View style={styles.room} />
      <VeltoButton
        type={IButtonType.main}
        title={isCreateForm ? texts.global.add : texts.global.saveChanges}
        disabled={!number || isUnchanged}
        onPress={props.onSubmit}
      />
      {!isCreateForm && (
        <VeltoButton
          type={IButtonType.link}
          title={isPhoneForm ? deletePhoneNumber : deleteSipNumber}
          textStyle={styles.remove}
          onPress={props.onRemove}
          style={styles.removeButton}
        />
      )}
    </Page>
  );
}

/**
 * `room` takes the free height between the comment and the buttons and never shrinks below 16. The
 * info button is 44 by 44 around an icon of 24, which leaves more to hit than what is seen.
 */
const styles = StyleSheet.create({
  content: { gap: 8 },
  description: { flexDirection: 'row', alignItems: 'center', marginBottom: 8, paddingLeft: 8 },
  text: { flex: 1, color: EViewColors.statusBarOnboardingAndroid },
  info: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  infoIcon: { width: 24, height: 24 },
  room: { flexGrow: 1, minHeight: 16 },
  removeButton: { marginTop: 4, height: 44 },
  remove: { color: EGeneralColors.error },
});
