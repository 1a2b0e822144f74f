/*
 * Draws one alert in the look of iOS or Android, which `os` can choose independently of the
 * device. Buttons, the cross and the modal's own close request all end in `close`, which tells the
 * store by `id` and then the owner. The content may be a string, set in the alert's text style, or
 * a node, placed as it is. Two measured heights decide whether the keyboard can stop at the
 * scrolled part.
 */
import { memo, useState } from 'react';
import { Image, ScrollView, Text, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { Device } from '@/services/Device';
import { alertAC } from '@/store/actionCreatorIndex';
import type { AlertButton, AlertPayload } from '@/store/alert/AlertPayload';
import texts from '@/texts/catalogue';
import { useIsEnlarged } from '../hooks';
import { imageSources, TImage } from '../images';
import { TouchableOpacity } from '../touchables';
import { IButtonType, VeltoButton } from '../VeltoButton';
import { VeltoModal } from '../VeltoModal';
import { androidAlertStyles, iosAlertStyles, sharedStyles } from './styles';

/**
 * Used only when `buttons` is left out. An empty array draws no buttons, which leaves the cross,
 * if shown, and the modal's close request as ways out.
 */
const CLOSE_ONLY: AlertButton[] = [{ title: texts.global.close, type: IButtonType.main }];

/** A dialog of the queue. A screen may also place one itself and hide it in `onRequestClose`. */
export const VeltoAlert = memo(function VeltoAlert({
  id,
  title = '',
  content,
  image,
  buttons = CLOSE_ONLY,
  isFullScreen,
  isTextCenter,
  footerContent,
  showCloseIcon,
  silent,
  os = Device.isIOS ? 'ios' : 'android',
  onRequestClose,
}: AlertPayload) {
  const dispatch = useDispatch();
  // Rounded up when measured, so a fraction of a point does not count as overflow: a view of 300.4
  // becomes 301, and content 300.4 high adds no stop for the Tab key. Both heights start at 0, so
  // there is none before the first layout either.
  const [scrollHeight, setScrollHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const isEnlarged = useIsEnlarged();
  // Has to stay below the hooks, because React needs the same hooks in the same order when
  // `silent` changes.
  if (silent) return null;

  const isIOSLook = os === 'ios';
  const styles = isIOSLook ? iosAlertStyles : androidAlertStyles;
  // Centres the text on request, and also when the Android look is drawn on an iOS device.
  // Otherwise it is false, which style lists ignore.
  const centered = (isTextCenter || (Device.isIOS && !isIOSLook)) && sharedStyles.centered;
  const close = () => {
    dispatch(alertAC.closeAlert(id));
    onRequestClose?.();
  };

  // The title is the key, so two buttons of one alert must not share it. `type` matters only in
  // the Android look; the iOS look gives all its buttons the same text style.
  const renderButton = ({ title: buttonTitle, type, onPress }: AlertButton, index: number) => {
    // The action runs first and the alert closes right after it, without waiting for a promise. An
    // action that throws leaves the alert open.
    const press = () => {
      onPress?.();
      close();
    };
    return isIOSLook ? (
      <TouchableOpacity
        key={buttonTitle}
        accessibilityRole="button"
        onPress={press}
        style={[iosAlertStyles.button, index > 0 && iosAlertStyles.nextButton]}
      >
        <Text numberOfLines={1} style={iosAlertStyles.buttonText}>
          {buttonTitle}
        </Text>
      </TouchableOpacity>
    ) : (
      <View key={buttonTitle} style={!isEnlarged && androidAlertStyles.button}>
        <VeltoButton title={buttonTitle} type={type as IButtonType} onPress={press} />
      </View>
    );
  };

  // The modal is visible as long as this component is drawn, so closing means that the store or
  // the owner stops drawing it. Without a title a string content names the dialog; a node without
  // a title leaves it unnamed.
  return (
    <VeltoModal
      visible
      label={title || (typeof content === 'string' ? content : undefined)}
      onRequestClose={close}
    >
      <View pointerEvents="box-none" style={sharedStyles.wrapper}>
        <View style={[styles.box, isFullScreen && sharedStyles.fullScreen]}>
          {showCloseIcon && (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={texts.global.close}
              onPress={close}
              style={sharedStyles.close}
            >
              <Image source={imageSources[TImage.ic_closed_grey]} style={sharedStyles.closeIcon} />
            </TouchableOpacity>
          )}
          <ScrollView
            bounces={false}
            // The keyboard scrolls only what it can reach.
            tabIndex={contentHeight > scrollHeight ? 0 : undefined}
            onLayout={({ nativeEvent }) => setScrollHeight(Math.ceil(nativeEvent.layout.height))}
            onContentSizeChange={(_width, height) => setContentHeight(height)}
            style={sharedStyles.scroll}
          >
            {image && (
              <View style={styles.imageArea}>
                <Image source={imageSources[image as TImage]} style={sharedStyles.image} />
              </View>
            )}
            <View style={styles.body}>
              {/* Without a title its line stays free only beside the cross. */}
              {(title || showCloseIcon) && (
                <Text accessibilityRole={title ? 'header' : undefined} style={[styles.title, centered]}>
                  {title}
                </Text>
              )}
              {typeof content !== 'string' && content}
              {typeof content === 'string' && content !== '' && (
                <Text style={[styles.text, centered]}>{content}</Text>
              )}
            </View>
          </ScrollView>
          {buttons.length > 0 && (
            <View style={[styles.buttons, isEnlarged && !isIOSLook && sharedStyles.stacked]}>
              {buttons.map(renderButton)}
            </View>
          )}
          {footerContent && <Text style={sharedStyles.footer}>{footerContent}</Text>}
        </View>
      </View>
    </VeltoModal>
  );
});
